import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  forwardRef,
  inject,
  signal,
} from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * One of two sentences; each press puts the other in its place. It looks like a switch and is heard as a button that
 * tells the present answer: "Je refuse d'être averti, off" would say the opposite of what is chosen. Where the text stays the same, a
 * checkbox with `role="switch"` is right.
 *
 *     <button quorvaneEitherOr formControlName="alertSms">{{ isOn ? "J'accepte" : 'Je refuse' }}</button>
 */
@Component({
  // eslint-disable-next-line @angular-eslint/component-selector
  selector: 'button[quorvaneEitherOr]',
  imports: [TranslatePipe],
  template: `
    <span class="switch" [class.on]="isOn()"></span>
    <span>
      <span class="visually-hidden">{{ 'form.eitherOr.answer' | translate }}</span>
      <ng-content />
      <span class="visually-hidden">{{ 'form.eitherOr.press' | translate }}</span>
    </span>
  `,
  styles: `
    :host {
      border: 0;
      background: none;
      text-align: left;
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => EitherOr), multi: true }],
  host: {
    type: 'button',
    class: 'choice',
    '[disabled]': 'isDisabled()',
    '(click)': 'turn()',
    '(blur)': 'tellTouched()',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EitherOr implements ControlValueAccessor {
  private readonly button = inject<ElementRef<HTMLButtonElement>>(ElementRef).nativeElement;
  protected readonly isOn = signal(false);
  protected readonly isDisabled = signal(false);
  private tellValue: (isOn: boolean) => void = () => undefined;
  protected tellTouched: () => void = () => undefined;

  writeValue(isOn: boolean): void {
    this.isOn.set(isOn);
  }

  registerOnChange(tell: (isOn: boolean) => void): void {
    this.tellValue = tell;
  }

  registerOnTouched(tell: () => void): void {
    this.tellTouched = tell;
  }

  setDisabledState(isDisabled: boolean): void {
    this.isDisabled.set(isDisabled);
  }

  protected turn(): void {
    this.isOn.update((isOn) => !isOn);
    this.tellValue(this.isOn());
    // As from any field: what stands around it may follow.
    this.button.dispatchEvent(new Event('change', { bubbles: true }));
  }
}
