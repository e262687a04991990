import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { ModalButton } from './modal-props';

@Component({
  selector: 'quorvane-modal',
  template: '{{ modalTitle() }}',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Modal {
  readonly modalId = input('');
  readonly modalClass = input('');
  readonly modalTitle = input('');
  readonly modalContent = input('');
  readonly modalBtns = input<ModalButton[]>();
}
