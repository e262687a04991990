import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { LoginPage } from '../page/login-page';
import { SignIn } from '../page/sign-in';
import { StepForm } from './step-form';
import { StepMessage } from './step-message';

/** An HR manager of several companies chooses the one to open. */
@Component({
  selector: 'quorvane-hierarchy-form',
  imports: [StepForm, StepMessage],
  template: `
    <form quorvane-step-form heading="login.drh.select.hierarchy">
      <ul>
        @for (company of page.companies(); track company.id) {
          <li>
            <button
              type="button"
              [attr.aria-disabled]="page.hideSubmitBtn()"
              (click)="signIn.selectHierarchyDrh(company)"
            >
              {{ company.nom }}
            </button>
          </li>
        }
      </ul>
      <quorvane-step-message />
    </form>
  `,
  styleUrl: './hierarchy-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HierarchyForm {
  protected readonly page = inject(LoginPage);
  protected readonly signIn = inject(SignIn);
}
