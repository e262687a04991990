/*
 * Confirms the enrolment in one of two wordings, chosen by `isSurvalidation` of the stored
 * enrolment. `texts` gives only the start of a translation key, to which the template adds the
 * title, subtitle and description endings.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { selectEnrolment } from '@app/records/enrolment/select-enrolment';

/** The enrolment is signed. HR may still have to approve it. */
@Component({
  selector: 'quorvane-membership-success',
  imports: [TranslatePipe],
  template: `
    <section class="card">
      <span class="im-check"></span>
      <h1 id="page-title">{{ texts() + '.title' | translate }}</h1>
      <h2>{{ texts() + '.subtitle' | translate }}</h2>
      <p>{{ texts() + '.description' | translate }}</p>
    </section>
  `,
  styleUrl: './end-card.scss',
  host: { class: 'page-width' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MembershipSuccess {
  private readonly enrolment = inject(Store).selectSignal(selectEnrolment);
  /**
   * Without an enrolment the plain wording is used. With the flag set, the title's key is
   * membership.success.survalidation.title.
   */
  protected readonly texts = computed(() =>
    this.enrolment()?.user.isSurvalidation
      ? 'membership.success.survalidation'
      : 'membership.success',
  );
}
