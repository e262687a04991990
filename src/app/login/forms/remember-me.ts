import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { LoginPage } from '../page/login-page';

@Component({
  selector: 'quorvane-remember-me',
  imports: [TranslatePipe],
  template: `
    <label class="choice">
      <input
        type="checkbox"
        role="switch"
        [checked]="page.rememberMe()"
        (change)="page.rememberMe.set(!page.rememberMe())"
      />
      {{ 'login.form.rememberMe' | translate }}
    </label>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RememberMe {
  protected readonly page = inject(LoginPage);
}
