import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  contentChild,
  effect,
  input,
  model,
} from '@angular/core';
import { NgControl } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';

/**
 * A password field with a button that shows what was typed. The field itself is written inside:
 *
 *     <quorvane-password-input><input formControlName="password" /></quorvane-password-input>
 */
@Component({
  selector: 'quorvane-password-input',
  imports: [TranslatePipe],
  template: `
    <ng-content />
    @if (canShow()) {
      <button
        type="button"
        class="btn btn-icon"
        [attr.aria-label]="'form.password.show' | translate"
        [attr.aria-pressed]="visible()"
        (click)="visible.set(!visible())"
      >
        <span [class]="visible() ? 'im-cacher' : 'im-voir'"></span>
      </button>
    }
  `,
  host: { class: 'field-box' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PasswordInput {
  readonly visible = model(false);
  /** Without the button it is a plain field. */
  readonly canShow = input(true);
  private readonly field = contentChild.required<NgControl, ElementRef<HTMLInputElement>>(
    NgControl,
    { read: ElementRef },
  );

  constructor() {
    effect(() => (this.field().nativeElement.type = this.visible() ? 'text' : 'password'));
  }
}
