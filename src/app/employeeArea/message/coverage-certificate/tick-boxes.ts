/*
 * Joins a group of checkboxes into one form control whose value is a record of ids and booleans.
 * The form writes its value in through writeValue; a click changes the local signal and reports
 * the new record back. The error shows once the control is both invalid and touched, which is
 * followed through the control's events.
 */
import {
  type AfterContentInit,
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  inject,
  input,
  signal,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { type ControlValueAccessor, NgControl, type ValidatorFn } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';

/** Names of boxes that were touched, the first one first, and whether they are ticked. */
export type Ticks = Record<string, boolean>;

/** At least one box has to be ticked. */
export const ticksRule: ValidatorFn = ({ value }) =>
  Object.values(value as Ticks).includes(true) ? null : { required: true };

/** Boxes of which any number can be ticked, as one control. */
@Component({
  selector: 'quorvane-tick-boxes',
  imports: [TranslatePipe],
  template: `
    <fieldset class="field">
      <legend class="field-label">{{ label() | translate }}</legend>
      @for (box of boxes(); track box) {
        <label class="choice">
          <input
            type="checkbox"
            [checked]="ticks()[box.id]"
            [attr.aria-invalid]="isRefused()"
            (change)="toggle(box.id)"
          />
          {{ box.name | translate }}
        </label>
      }
      <div role="alert">
        @if (isRefused()) {
          <p class="field-error">{{ errorText() | translate }}</p>
        }
      </div>
    </fieldset>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TickBoxes implements ControlValueAccessor, AfterContentInit {
  readonly label = input.required<string>();
  readonly boxes = input.required<{ id: string; name: string }[]>();
  readonly errorText = input.required<string>();

  /**
   * Injected so that the component can register itself as accessor. Providing NG_VALUE_ACCESSOR as
   * well would make the two depend on each other in a circle.
   */
  private readonly directive = inject(NgControl, { self: true });
  private readonly destroyRef = inject(DestroyRef);
  protected readonly ticks = signal<Ticks>({});
  protected readonly isRefused = signal(false);
  /**
   * Does nothing until the form registers its own callback, so an early click cannot fail.
   */
  private tell: (ticks: Ticks) => void = () => undefined;
  private tellTouched: () => void = () => undefined;

  constructor() {
    this.directive.valueAccessor = this;
  }

  /**
   * The directive receives its control with its inputs, after the constructor has run, so
   * subscribing there would find none.
   */
  ngAfterContentInit(): void {
    const control = this.directive.control!;
    // This stream also reports that a control was touched, which valueChanges and statusChanges do
    // not.
    control.events
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.isRefused.set(control.invalid && control.touched));
  }

  writeValue(ticks: Ticks): void {
    this.ticks.set(ticks);
  }

  registerOnChange(tell: (ticks: Ticks) => void): void {
    this.tell = tell;
  }

  registerOnTouched(tell: () => void): void {
    this.tellTouched = tell;
  }

  protected toggle(id: string): void {
    // Copies the record, so the previous value stays unchanged and the signal notices the new one.
    // From {}, a first click on "a" gives {a: true}, a second {a: false}: the key stays.
    this.ticks.update((ticks) => ({ ...ticks, [id]: !ticks[id] }));
    this.tell(this.ticks());
    // Comes after the value, so the control already judges the new ticks when it becomes touched.
    this.tellTouched();
  }
}
