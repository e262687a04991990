import {
  ChangeDetectionStrategy,
  Component,
  type ElementRef,
  computed,
  inject,
  input,
  viewChild,
} from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { Field } from '@app/ui/field/field';
import { LoginPage } from '../page/login-page';
import { StepMessage } from './step-message';

/** A social-security number without its key. */
const longestNumber = 13;

/** The login that somebody types, and why it was refused. */
@Component({
  selector: 'quorvane-username-input',
  imports: [Field, ReactiveFormsModule, StepMessage, TranslatePipe],
  templateUrl: './username-input.html',
  styles: '.refused { border-color: var(--danger) }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UsernameInput {
  readonly control = input.required<FormControl<string>>();
  readonly label = input.required<string>();

  protected readonly page = inject(LoginPage);
  protected readonly isRefused = computed(() =>
    ['usernameNotFound', 'emailForEnrolment'].includes(this.page.message() ?? ''),
  );

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  readonly focus = () => this.field().nativeElement.focus();

  protected clear(): void {
    this.control().setValue('');
    this.page.message.set(null);
    this.focus();
  }

  /** Members type at most the digits of a number; logins with other characters have no limit. */
  protected limit(event: Event): void {
    if (this.page.isDrhPlatform) return;
    const { inputType, data } = event as InputEvent;
    const { value, selectionStart, selectionEnd } = event.target as HTMLInputElement;
    const isFull = value.length >= longestNumber && /^\d+$/.test(value);
    if (inputType === 'insertText' && data && isFull && selectionStart === selectionEnd) {
      event.preventDefault();
    }
  }

  protected limitPasted(event: ClipboardEvent): void {
    const pasted = event.clipboardData?.getData('text').trim() ?? '';
    if (this.page.isDrhPlatform || pasted.length <= longestNumber || !/^\d+$/.test(pasted)) return;
    event.preventDefault();
    this.control().setValue(pasted.slice(0, longestNumber));
  }
}
