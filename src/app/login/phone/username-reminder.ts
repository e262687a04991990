import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { LoginPage } from '../page/login-page';

/** The login of the step before, a tap away from being changed. */
@Component({
  selector: 'quorvane-username-reminder',
  imports: [TranslatePipe],
  template: `
    <button type="button" class="btn btn-link" (click)="page.goBack()">
      <span class="im-compte" aria-hidden="true"></span>
      <span class="visually-hidden">{{ 'login.label.username' | translate }} :</span>
      {{ page.username() }}
    </button>
    <input name="login" autocomplete="username" hidden readonly [value]="page.username()" />
  `,
  styles: `
    button {
      margin-bottom: 12px;
      overflow-wrap: anywhere;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UsernameReminder {
  protected readonly page = inject(LoginPage);
}
