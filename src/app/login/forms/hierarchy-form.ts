import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { TranslatePipe } from '@ngx-translate/core';
import type { DrhHierarchy } from '@app/records/company/drh-hierarchy';
import { LoginPage } from '../page/login-page';
import { SignIn } from '../page/sign-in';
import { StepForm } from './step-form';
import { StepMessage } from './step-message';

/** An HR manager of several companies chooses the one to open: each of them sends the form. */
@Component({
  selector: 'quorvane-hierarchy-form',
  imports: [ReactiveFormsModule, StepForm, StepMessage, TranslatePipe],
  template: `
    <form
      quorvane-step-form
      [formGroup]="form"
      heading="login.drh.select.hierarchy"
      [quorvaneSend]="send"
    >
      @if (page.companies().length) {
        <ul>
          @for (choice of page.companies(); track choice.id) {
            <li>
              <button
                [attr.aria-disabled]="page.hideSubmitBtn()"
                (click)="company.setValue(choice)"
              >
                {{ choice.nom }}
              </button>
            </li>
          }
        </ul>
      } @else {
        <p>{{ 'error.nohierarchies' | translate }}</p>
      }
      <quorvane-step-message />
    </form>
  `,
  styleUrl: './hierarchy-form.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class HierarchyForm {
  protected readonly page = inject(LoginPage);
  private readonly signIn = inject(SignIn);
  protected readonly company = new FormControl<DrhHierarchy | null>(null);
  protected readonly form = new FormGroup({ company: this.company });
  protected readonly send = this.page.sending(async () => {
    const { value } = this.company;
    if (value) await this.signIn.selectHierarchyDrh(value);
  });
}
