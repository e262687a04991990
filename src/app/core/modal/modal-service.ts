import { Injectable, inject } from '@angular/core';
import { ModalController } from '@ionic/angular';
import type { ModalProps } from './modal-props';

@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly modalController = inject(ModalController);

  /** Opens a popup that only its buttons close; a second one stacks above the first. */
  async showModal(props: ModalProps): Promise<void> {
    const { Modal } = await import('./modal');
    const overlay = await this.modalController.create({
      component: Modal,
      componentProps: { ...props },
      backdropDismiss: false,
      id: 'modal-controller',
    });
    void overlay.present();
  }
}
