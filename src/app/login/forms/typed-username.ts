import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LoginPage } from '../page/login-page';

/** The login of the step before; the field behind it pairs it with the password for the browser. */
@Component({
  selector: 'quorvane-typed-username',
  template: `
    <p><span class="im-compte" aria-hidden="true"></span>{{ page.username() }}</p>
    <input name="login" autocomplete="username" hidden readonly [value]="page.username()" />
  `,
  styles: `
    p {
      display: flex;
      align-items: center;
      gap: 10px;
      margin: 0 0 20px;
      overflow-wrap: anywhere;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TypedUsername {
  protected readonly page = inject(LoginPage);
}
