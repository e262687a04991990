import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterOutlet } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { currentAddress, pathOf } from '@app/shell/current-address';
import { BreadcrumbMembership } from '../frame/breadcrumb-membership';
import { stepOf } from '../session/membership-steps';

/** The steps of the enrolment inside the HR space, where a manager enrols an employee. */
@Component({
  selector: 'quorvane-adhesion',
  imports: [BreadcrumbMembership, RouterOutlet, TranslatePipe],
  template: `
    <h1 class="page-width">{{ "Formulaire d'adhésion" | translate }}</h1>
    @if (step(); as step) {
      <quorvane-breadcrumb-membership [employeeId]="adherentLogin()" [step]="step" />
    }
    <router-outlet />
  `,
  styles: 'h1 { padding-top: 32px; }',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Adhesion {
  /** The login of the employee. */
  readonly adherentLogin = input.required<string>();

  private readonly address = currentAddress();
  protected readonly step = computed(() => stepOf(pathOf(this.address())));
}
