import { NgTemplateOutlet } from '@angular/common';
import {
  type AfterContentChecked,
  type AfterViewChecked,
  ChangeDetectionStrategy,
  Component,
  DOCUMENT,
  DestroyRef,
  ElementRef,
  computed,
  contentChild,
  inject,
  input,
  signal,
  untracked,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { type AbstractControl, NgControl, Validators } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import { EMPTY, switchMap } from 'rxjs';
import { toPlainLetters } from '@app/core/reference/texts';
import { ErrorMessageTable } from '../errors-messages/error-message-table';
import { ErrorsMessages, changeMessageType } from '../errors-messages/errors-messages';
import { InfoBulle } from '../info-bulle/info-bulle';
import { Press } from './press';
import { refusesLetters } from './refuses-letters';

let count = 0;

/**
 * A form field: its label, the control written inside, and once the control was touched what is
 * wrong with it. Finds the control by itself, also inside a `field-box`, and links it to its texts.
 *
 *     <quorvane-field label="form.bank.bic"><input formControlName="bic" /></quorvane-field>
 *
 * With `help`, a bubble beside the control tells both what is wanted and what is wrong.
 *
 * Around radio buttons it is their group. A checkbox that has to be ticked stands in one as well, with
 * its own label, so that words say what is missing.
 */
@Component({
  selector: 'quorvane-field',
  imports: [ErrorsMessages, InfoBulle, NgTemplateOutlet, TranslatePipe],
  templateUrl: './field.html',
  styleUrl: './field.scss',
  host: {
    class: 'field',
    '[attr.role]': 'isGroup() ? "radiogroup" : null',
    '[attr.aria-labelledby]': 'isGroup() ? id + "-label" : null',
    '(focusout)': 'leave($event)',
    // A field that the browser fills in never had the focus.
    '(change)': 'tidy()',
    // Sends the form without leaving the field.
    '(keydown.enter)': 'tidy()',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Field implements AfterContentChecked, AfterViewChecked {
  /** Texts are translation keys. */
  readonly label = input('');
  readonly hint = input('');
  /** A question beside the label that opens its answer, which may hold HTML. */
  readonly question = input('');
  readonly answer = input('');
  /** Stands in a bubble beside the control, which closes once something is typed or chosen. */
  readonly help = input('');
  /** Whether the bubble is open at first. */
  readonly isHelpOpen = input(false);
  /** Id of a text elsewhere on the page that says what is wanted. */
  readonly describedBy = input('');
  /** Shown in place of what the control itself reports. */
  readonly errorText = input('');
  /** Shows the failure of an untouched control too, once somebody tried to send the form. */
  readonly submitted = input(false);

  private readonly document = inject(DOCUMENT);
  private readonly press = inject(Press);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly directive = contentChild(NgControl);
  private readonly element = contentChild<NgControl, ElementRef<HTMLElement>>(NgControl, {
    read: ElementRef,
  });
  private readonly control = signal<AbstractControl | null>(null);

  protected readonly id = `field-${++count}`;
  protected readonly controlId = signal('');
  protected readonly isGroup = signal(false);
  protected readonly isRequired = signal(false);
  protected readonly isAnswerOpen = signal(false);
  protected readonly failure = signal('');
  /** How long the text may or has to be, where that is what is wrong. */
  protected readonly limit = signal<number | undefined>(undefined);
  protected readonly isPristine = signal(true);
  /** What the bubble says of a refused control; of an empty one its help says enough. */
  protected readonly refusal = computed(() => {
    const ownText = this.failure() === 'required' ? '' : ErrorMessageTable[this.failure()];
    return this.failure() && (this.errorText() || ownText);
  });

  constructor() {
    // Most changes come with an event of the page; those that don't are told by the control.
    toObservable(this.control)
      .pipe(
        switchMap((control) => control?.events ?? EMPTY),
        takeUntilDestroyed(),
      )
      // An effect that writes to a control must not come to depend on what is read here.
      .subscribe(() => untracked(() => this.followControl()));

    // Rules written on the control leave with it, but what they last said would stay.
    inject(DestroyRef).onDestroy(() =>
      this.control()?.updateValueAndValidity({ emitEvent: false }),
    );
  }

  ngAfterContentChecked(): void {
    this.followControl();
  }

  protected leave({ relatedTarget }: FocusEvent): void {
    const control = this.directive()?.control;
    if (!control) return;
    // A popup or the field's own calendar took the focus, a press beside it, or a button that asks for
    // something else, such as the language or a new password: nobody has passed it over yet.
    const next = relatedTarget as Element | null;
    const form = this.host.closest('form');
    const isElsewhere =
      next &&
      !this.host.contains(next) &&
      !next.matches('a, button[type=button]') &&
      (!form || form.contains(next));
    const isPassedOver = isElsewhere || form?.matches('.ng-submitted');
    if (!isPassedOver && control.pristine && !control.value) control.markAsUntouched();
    this.tidy();
  }

  /** Leaves what was typed as the rules want it, where that is only a matter of writing. */
  protected tidy(): void {
    const control = this.directive()?.control;
    if (!control) return;
    const { value, dirty } = control;
    const text: unknown = typeof value === 'string' ? value.trim() : value;
    // Blanks alone would pass for an answer, and phone keyboards leave one behind a word.
    if (text !== value && (!text || (dirty && this.isOfWords()))) control.setValue(text);
    if (this.hasOtherLetters(control)) control.setValue(toPlainLetters(control.value));
  }

  /** On one line, and no password, in which every sign counts. */
  private isOfWords(): boolean {
    const element = this.element()?.nativeElement;
    return !!element?.matches('input') && !element.closest('quorvane-password-input');
  }

  /** People write names with their accents. Where a rule refuses these, the plain letters do. */
  private hasOtherLetters({ errors, value }: AbstractControl): boolean {
    // An e-mail address in other letters would be somebody else's.
    const isEmail = this.element()?.nativeElement.matches('[type=email]');
    return !isEmail && refusesLetters(errors) && toPlainLetters(value) !== value;
  }

  /** Without a name, the arrow keys go on into the next question of the form, and answer it. */
  ngAfterViewChecked(): void {
    if (!this.isGroup()) return;
    for (const radio of this.host.querySelectorAll<HTMLInputElement>('input[type=radio]')) {
      radio.name ||= this.id;
    }
  }

  private followControl(): void {
    const control = this.directive()?.control;
    const element = this.element()?.nativeElement;
    if (!control || !element) return;

    const isBeingTyped = element === this.document.activeElement && this.hasOtherLetters(control);
    const isRefused = control.invalid && !isBeingTyped && (control.touched || this.submitted());
    this.control.set(control);
    this.isGroup.set(element.matches('[type=radio]'));
    this.isRequired.set(
      control.hasValidator(Validators.required) ||
        control.hasValidator(Validators.requiredTrue) ||
        element.hasAttribute('required'),
    );
    // A line that appears now would move what is being pressed away from under the pointer.
    if (isRefused && !this.failure() && this.press.isUnderWay()) {
      this.document.addEventListener('pointerup', () => this.followControl(), { once: true });
      return;
    }
    this.failure.set(isRefused ? failureName(control) : '');
    this.limit.set(control.errors?.[this.failure()]?.requiredLength);
    this.isPristine.set(control.pristine);

    element.id ||= this.id;
    this.controlId.set(element.id);
    const described = this.isGroup() ? this.host : element;
    const texts = [
      this.hint() && `${this.id}-hint`,
      this.describedBy(),
      (isRefused || this.help()) && `${this.id}-error`,
    ];
    described.setAttribute('aria-describedby', texts.filter(Boolean).join(' '));
    described.setAttribute('aria-invalid', String(isRefused));
    // Not every control may carry a "no".
    if (this.isRequired()) described.setAttribute('aria-required', 'true');
    else described.removeAttribute('aria-required');
  }
}

function failureName({ errors }: AbstractControl): string {
  // It has no value, but is not empty.
  if (errors?.['amount']) return 'amount';
  // Of an empty field, no other rule has anything to say.
  if (errors?.['required']) return 'required';
  return changeMessageType(errors);
}
