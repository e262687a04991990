import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { Overlays } from '../popup/overlays';
import { SharedPopups } from '../popup/shared-popups';
import { removeHtml } from '../reference/texts';
import type { ModalProps } from './modal-props';

@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly overlays = inject(Overlays);
  private readonly shared = inject(SharedPopups);
  private readonly translate = inject(TranslateService);

  /** Opens a popup that only its buttons close; a second one stacks above the first. */
  showModal(props: ModalProps): Promise<void> {
    const { modalTitle = '', modalContent, modalBtns } = props;
    return this.shared.show(
      [modalTitle, modalContent, modalBtns?.map(({ text }) => text)],
      { buttons: modalBtns?.map(({ func }) => func) ?? [] },
      async (effects) => {
        const [{ Modal }, { modals }] = await Promise.all([
          import('./modal'),
          this.overlays.load(),
        ]);
        const buttons = modalBtns?.map((button, place) => ({ ...button, func: effects[place] }));
        return modals.create({
          component: Modal,
          componentProps: { ...props, modalBtns: buttons },
          backdropDismiss: false,
          id: 'modal-controller',
          htmlAttributes: {
            'aria-label': removeHtml(modalTitle && this.translate.instant(modalTitle)),
            tabIndex: 0,
          },
        });
      },
    );
  }
}
