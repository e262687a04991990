/*
 * Puts the enrolment pages in their common frame and picks the parts around them from the current
 * address. `step` and `showMention` are both computed from its path, so the trail and the footer
 * follow each navigation without being told by the pages.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { currentAddress } from '@app/core/platform/current-address';
import { pathOf } from '@app/core/platform/path-of';
import { PlatformService } from '@app/core/platform/platform-service';
import { Frame } from '@app/frame/frame/frame';
import { stepOf } from '@app/records/enrolment/membership-steps';
import { BreadcrumbFooter } from './frame/breadcrumb-footer';
import { BreadcrumbMembership } from './frame/breadcrumb-membership';
import { FooterMembership } from './frame/footer-membership';
import { HeaderMembership } from './frame/header-membership';

/** These ask for nothing that would have to be explained. */
const pagesWithoutMention = /\/(closed-hierarchy|yousign)$/;

/** The frame of the enrolment. The trail of steps shows around the steps alone. */
@Component({
  selector: 'quorvane-membership-area',
  imports: [BreadcrumbFooter, BreadcrumbMembership, FooterMembership, Frame, HeaderMembership],
  template: `
    <quorvane-frame>
      <quorvane-header-membership header />
      @if (step(); as step) {
        <quorvane-breadcrumb-membership header [step]="step" />
      }
      @if (step(); as step) {
        <quorvane-breadcrumb-footer [step]="step" />
      }
      @if (!isAppMobile) {
        <quorvane-footer-membership [showMention]="showMention()" />
      }
    </quorvane-frame>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MembershipArea {
  private readonly address = currentAddress();
  protected readonly isAppMobile = inject(PlatformService).isAppMobile();
  /**
   * Without a step for the path, both breadcrumbs are left out; they require one as input.
   */
  protected readonly step = computed(() => stepOf(pathOf(this.address())));
  /**
   * The pattern is tied to the end of the path: one that ends in /yousign drops the mention, while
   * /yousign/x would keep it. In the mobile app this has no effect, as the footer is not shown
   * there.
   */
  protected readonly showMention = computed(
    () => !pagesWithoutMention.test(pathOf(this.address())),
  );
}
