/*
 * Hands its template the texts and buttons that the parent passes in, and one handler for a
 * pressed button. That handler starts closing the open popups and runs the button's own function
 * at once, without waiting for them.
 */
import { ChangeDetectionStrategy, Component, DOCUMENT, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '../platform/platform-service';
import type { ModalButton } from './modal-props';

@Component({
  selector: 'quorvane-modal',
  imports: [TranslatePipe],
  templateUrl: './modal.html',
  styleUrl: './modal.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Modal {
  readonly modalId = input('');
  readonly modalClass = input('');
  readonly modalTitle = input('');
  readonly modalContent = input('');
  readonly modalBtns = input<ModalButton[]>();

  private readonly document = inject(DOCUMENT);
  protected readonly currentBrand = inject(PlatformService).getBrandName();

  protected choose(button: ModalButton): void {
    // The open popups are listed before the first wait inside, so a popup that `func` opens is not
    // among them. With these two lines swapped it would be closed too.
    void this.hideModalController();
    button.func();
  }

  /** Closes every popup open by now, the top one first; one that the button opens stays. */
  async hideModalController(): Promise<void> {
    const open = this.document.querySelectorAll<HTMLIonModalElement>('#modal-controller');
    for (const popup of [...open].reverse()) await popup.dismiss();
  }
}
