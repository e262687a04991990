/*
 * Shows the closing message of the user's hierarchy, or hands the user to `stepRedirection` when
 * there is none. User and message are both read once, at creation, and the constructor then
 * decides from them.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { ClosedHierarchiesService } from '@app/records/enrolment/closed-hierarchies-service';
import { MembershipAuthentificationService } from '@app/records/enrolment/membership-authentification-service';
import { selectEnrolment } from '@app/records/enrolment/select-enrolment';

/** Says why a company's employees cannot enrol at the moment. All others go on to their step. */
@Component({
  selector: 'quorvane-membership-closed-hierarchies',
  imports: [TranslatePipe],
  template: `
    <h1 id="page-title" class="visually-hidden">{{ "Formulaire d'adhésion" | translate }}</h1>
    <section class="card">
      <img src="/assets/images/maintenance.png" alt="" height="160" />
      <div [innerHTML]="message"></div>
    </section>
  `,
  styleUrl: './end-card.scss',
  host: { class: 'page-width' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MembershipClosedHierarchies {
  /**
   * The signal is read on the spot, so later changes in the store do not reach this page.
   * `message` below depends on this field, which must therefore stay first.
   */
  private readonly user = inject(Store).selectSignal(selectEnrolment)()?.user;
  protected readonly message =
    this.user && inject(ClosedHierarchiesService).getClosedMessage(this.user.contract.idHierarchy);

  constructor() {
    const isHr = inject(PlatformService).isDrhPlatform();
    const steps = inject(MembershipAuthentificationService);
    // Null means that the hierarchy has no message. Without an enrolment there is no user either,
    // and nobody is redirected.
    if (this.user && this.message === null) void steps.stepRedirection(this.user, isHr);
  }
}
