import { Injectable, inject } from '@angular/core';
import { ModalController } from '@ionic/angular';
import { TranslateService } from '@ngx-translate/core';
import type { ModalProps } from './modal-props';

@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly modalController = inject(ModalController);
  private readonly translate = inject(TranslateService);

  /** Opens a popup that only its buttons close; a second one stacks above the first. */
  async showModal(props: ModalProps): Promise<void> {
    const { Modal } = await import('./modal');
    const overlay = await this.modalController.create({
      component: Modal,
      componentProps: { ...props },
      backdropDismiss: false,
      id: 'modal-controller',
      htmlAttributes: { 'aria-label': this.spokenTitle(props.modalTitle) },
    });
    void overlay.present();
  }

  private spokenTitle(key?: string): string {
    const title: string = key ? this.translate.instant(key) : '';
    return new DOMParser().parseFromString(title, 'text/html').body.textContent ?? '';
  }
}
