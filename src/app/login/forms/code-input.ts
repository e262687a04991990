import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  input,
  viewChild,
} from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { stripSpaces } from '@app/core/reference/strip-spaces';
import { StepMessage } from './step-message';

/** The field of a one-time code: six digits, typed or pasted; and why it was refused. */
@Component({
  selector: 'quorvane-code-input',
  imports: [ReactiveFormsModule, StepMessage, TranslatePipe],
  template: `
    <div class="field">
      <label class="field-label" for="passwordMFA">{{ 'login.form.mfa' | translate }}</label>
      <div class="code">
        <img src="/assets/icons/mfa.png" alt="" width="44" height="44" />
        <input
          #field
          id="passwordMFA"
          name="passwordMFA"
          inputmode="numeric"
          autocomplete="off"
          [attr.maxlength]="6"
          [attr.pattern]="'[0-9]*'"
          [readonly]="waits()"
          [formControl]="control()"
          (keypress)="keyPressNumbers($event)"
          (paste)="onPaste($event)"
        />
      </div>
      <quorvane-step-message />
    </div>
  `,
  styles: `
    .code {
      display: flex;
      gap: 8px;
    }

    input {
      font: 600 20px/1.4 var(--title-font);
      letter-spacing: 0.3em;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CodeInput {
  readonly control = input.required<FormControl<string>>();
  /** Another code has been asked for. */
  readonly waits = input(false);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  select(): void {
    this.field().nativeElement.select();
  }

  protected keyPressNumbers(event: KeyboardEvent): void {
    if (event.key.length === 1 && !/\d/.test(event.key)) event.preventDefault();
  }

  /** Codes copied from a message bring blanks along, between the digits too. */
  protected onPaste(event: ClipboardEvent): void {
    if (this.waits()) return;
    event.preventDefault();
    this.control().setValue(stripSpaces(event.clipboardData?.getData('text')));
  }
}
