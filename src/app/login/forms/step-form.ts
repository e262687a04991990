import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterNextRender,
  inject,
  input,
} from '@angular/core';
import { FormGroupDirective } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { SendForm } from '@app/ui/forms/send-form';
import { LoginPage } from '../page/login-page';

/**
 * What the forms of the login page have in common: the way back, the heading, the button that is
 * away while a request runs. The form's own fields are written inside:
 *
 *     <form quorvane-step-form [formGroup]="form" heading="…" submit="…" [quorvaneSend]="send">
 */
@Component({
  // The form itself is the host, so that the fields inside find their group.
  // eslint-disable-next-line @angular-eslint/component-selector
  selector: 'form[quorvane-step-form]',
  imports: [TranslatePipe],
  templateUrl: './step-form.html',
  styleUrl: './step-form.scss',
  hostDirectives: [{ directive: SendForm, inputs: ['quorvaneSend'] }],
  host: { '(submit)': 'pressed()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class StepForm {
  readonly heading = input.required<string>();
  readonly intro = input('');
  /** Label of the submit button; none takes the button away. */
  readonly submit = input('');
  readonly hasWayBack = input(true);
  /** False while the step does what cannot be undone, and its outcome has to be read. */
  readonly canLeave = input(true);

  protected readonly page = inject(LoginPage);
  private readonly group = inject(FormGroupDirective);
  private readonly form = inject<ElementRef<HTMLFormElement>>(ElementRef).nativeElement;

  constructor() {
    afterNextRender(() => this.focusFirstField());
  }

  protected pressed(): void {
    // The fields say what is wrong now, in place of the last answer.
    if (this.group.invalid) this.page.message.set(null);
    else if (this.submit()) this.keepFocus();
  }

  /** For a pressed button that leaves: the focus must not leave with it. */
  keepFocus(): void {
    this.focusFirstField({ preventScroll: true });
  }

  private focusFirstField(options?: FocusOptions): void {
    this.focus('input:enabled:not([hidden]), li button', options);
  }

  private focus(selector: string, options?: FocusOptions): void {
    this.form.querySelector<HTMLElement>(selector)?.focus(options);
  }
}
