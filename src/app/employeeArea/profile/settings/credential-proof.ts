/*
 * Renders the current password, the captcha and the message of the last failed try, as the common
 * end of the credential forms. It keeps no state: field and message belong to the
 * `CredentialChange` it injects. The alert container stays in the page even when empty, so that
 * screen readers notice a message put into it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { CaptchaOfForm } from '@app/frame/captcha/captcha-of-form';
import { Field } from '@app/ui/field/field';
import { PasswordInput } from '@app/ui/field/password-input';
import { CredentialChange } from './credential-change';

/** The end of a form that changes how the member signs in: who asks, and why the last try failed. */
@Component({
  selector: 'quorvane-credential-proof',
  imports: [CaptchaOfForm, Field, PasswordInput, ReactiveFormsModule],
  template: `
    <quorvane-field label="employeeArea.account.settings.oldPassword">
      <quorvane-password-input [canShow]="change.canShowPassword">
        <input type="password" autocomplete="current-password" [formControl]="change.oldPassword" />
      </quorvane-password-input>
    </quorvane-field>
    <quorvane-captcha-of-form />
    <div role="alert">
      @if (change.message()) {
        <p class="notice notice-danger">{{ change.message() }}</p>
      }
    </div>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CredentialProof {
  /**
   * Not provided here, and `CredentialChange` is not registered in root, so a surrounding
   * component has to provide it; its form and this part then share one instance.
   */
  protected readonly change = inject(CredentialChange);
}
