/*
 * Offers shortcuts whose visibility follows the member and the booklet in the store, and fetches
 * documents through EmployeeAreaService. The store is read through signals, so the view follows
 * later changes, while the platform check is made just once, at creation.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { oneAtATime } from '@app/core/load/one-at-a-time';
import { PlatformService } from '@app/core/platform/platform-service';
import { selectLivret } from '@app/records/store/slices';
import { selectMember } from '@app/records/store/user-slice';
import { EmployeeAreaService } from '../../documents/employee-area-service';

/** What members come for most often. */
@Component({
  selector: 'quorvane-raccourcis',
  imports: [NgTemplateOutlet, RouterLink, TranslatePipe],
  templateUrl: './raccourcis.html',
  styleUrl: './raccourcis.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Raccourcis {
  private readonly service = inject(EmployeeAreaService);
  private readonly member = inject(Store).selectSignal(selectMember);
  private readonly booklet = inject(Store).selectSignal(selectLivret);

  protected readonly isBenefitsUser = inject(PlatformService).isBenefits();
  /** Null until it is known. */
  protected readonly livret = computed(() => this.booklet().livret);
  /**
   * False until the member is there. A member with isAlmerys set gets the card only if
   * isBenefitsUser is true; without that flag the platform makes no difference.
   */
  protected readonly hasCard = computed(() => {
    const member = this.member()?.user;
    return !!member && (this.isBenefitsUser || !member.isAlmerys);
  });

  /**
   * Wrapped like the cards below, each with its own guard, so that repeated presses don't start
   * the same request side by side.
   */
  protected readonly getWelcomeDoc = oneAtATime(() => this.service.getWelcomeDoc());
  protected readonly getMemberCards = oneAtATime(() => this.service.getMemberCards());
}
