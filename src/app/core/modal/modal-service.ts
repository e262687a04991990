import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { Overlays } from '../popup/overlays';
import { removeHtml } from '../reference/texts';
import type { ModalProps } from './modal-props';

@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly overlays = inject(Overlays);
  private readonly translate = inject(TranslateService);

  /** Opens a popup that only its buttons close; a second one stacks above the first. */
  async showModal(props: ModalProps): Promise<void> {
    const [{ Modal }, { modals }] = await Promise.all([import('./modal'), this.overlays.load()]);
    const title: string = props.modalTitle ? this.translate.instant(props.modalTitle) : '';
    const overlay = await modals.create({
      component: Modal,
      componentProps: { ...props },
      backdropDismiss: false,
      id: 'modal-controller',
      htmlAttributes: { 'aria-label': removeHtml(title), tabIndex: 0 },
    });
    void overlay.present();
  }
}
