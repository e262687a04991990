import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  inject,
  input,
} from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { focusInView } from '../page/focus-in-view';

/**
 * Says in place of a form that its request has arrived. What can be done next may stand inside.
 *
 *     <quorvane-form-sent text="employeeArea.message.formSaved" />
 */
@Component({
  selector: 'quorvane-form-sent',
  imports: [TranslatePipe],
  template: `
    <span class="im-check"></span>
    <p>{{ text() | translate: params() }}</p>
    <ng-content />
  `,
  styleUrl: './form-sent.scss',
  host: { class: 'card card-body', tabindex: '-1' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FormSent {
  /** A translation key. */
  readonly text = input.required<string>();
  /** What the text names. */
  readonly params = input<object>();

  constructor() {
    // The button that had the focus is gone with the form.
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    afterNextRender({ read: () => focusInView(host) });
  }
}
