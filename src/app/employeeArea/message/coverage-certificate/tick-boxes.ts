import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { type ControlValueAccessor, NgControl, type ValidatorFn } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';

/** Names of boxes that were touched, the first one first, and whether they are ticked. */
export type Ticks = Record<string, boolean>;

/** Boxes that nobody touched may stay empty; whoever unticks the last one is asked for another. */
export const ticksRule: ValidatorFn = ({ value }) => {
  const ticks = Object.values(value as Ticks);
  return ticks.length && !ticks.includes(true) ? { required: true } : null;
};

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
            [attr.aria-invalid]="control.invalid"
            (change)="toggle(box.id)"
          />
          {{ box.name | translate }}
        </label>
      }
      <div role="alert">
        @if (control.invalid) {
          <p class="field-error">{{ errorText() | translate }}</p>
        }
      </div>
    </fieldset>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TickBoxes implements ControlValueAccessor {
  readonly label = input.required<string>();
  readonly boxes = input.required<{ id: string; name: string }[]>();
  readonly errorText = input.required<string>();

  protected readonly control = inject(NgControl, { self: true });
  protected readonly ticks = signal<Ticks>({});
  private tell: (ticks: Ticks) => void = () => undefined;

  constructor() {
    this.control.valueAccessor = this;
  }

  writeValue(ticks: Ticks): void {
    this.ticks.set(ticks);
  }

  registerOnChange(tell: (ticks: Ticks) => void): void {
    this.tell = tell;
  }

  registerOnTouched(): void {
    // What is wrong shows at once.
  }

  protected toggle(id: string): void {
    this.ticks.update((ticks) => ({ ...ticks, [id]: !ticks[id] }));
    this.tell(this.ticks());
  }
}
