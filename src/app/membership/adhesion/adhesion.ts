import {
  ChangeDetectionStrategy,
  Component,
  computed,
  inject,
  input,
  untracked,
} from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { currentAddress } from '@app/core/platform/current-address';
import { pathOf } from '@app/core/platform/path-of';
import { OtherCompany } from '@app/frame/other-company/other-company';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { stepOf } from '@app/records/enrolment/membership-steps';
import { selectEnrolment } from '@app/records/enrolment/select-enrolment';
import { Page } from '@app/ui/page/page';
import { BreadcrumbMembership } from '../frame/breadcrumb-membership';

/** The steps of the enrolment inside the HR space, where a manager enrols an employee. */
@Component({
  selector: 'quorvane-adhesion',
  imports: [BreadcrumbMembership, OtherCompany, Page, RouterOutlet, TranslatePipe],
  template: `
    @if (otherCompany(); as id) {
      <quorvane-page>
        <quorvane-other-company [id]="id" />
      </quorvane-page>
    } @else {
      <header class="page-width">
        <h1 id="page-title">{{ "Formulaire d'adhésion" | translate }}</h1>
        @if (step() && enrolment()?.user?.civility; as employee) {
          <p class="soft">{{ employee.firstname }} {{ employee.lastname }}</p>
        }
      </header>
      @if (step(); as step) {
        <quorvane-breadcrumb-membership [employeeId]="adherentLogin()" [step]="step" />
      }
      <router-outlet />
    }
  `,
  styles: `
    header {
      padding-top: 32px;
    }

    h1,
    p {
      margin-bottom: 4px;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Adhesion {
  /** The login of the employee. */
  readonly adherentLogin = input.required<string>();

  private readonly address = currentAddress();
  /** Nobody should be taken for somebody else, whose enrolment is open in another tab. */
  protected readonly enrolment = inject(Store).selectSignal(selectEnrolment);
  protected readonly step = computed(() => stepOf(pathOf(this.address())));
  private readonly hierarchies = inject(DrhHierarchyService);
  /** Steps ask what the open company asks for, and hand over to its employees. */
  protected readonly otherCompany = computed(() => {
    this.adherentLogin();
    // At the sign-out the enrolment goes first: no step should open in place of the notice then.
    const id = this.step() && untracked(this.enrolment)?.user.contract.idHierarchy;
    return id && this.hierarchies.isOfOtherCompany(id) ? id : '';
  });
}
