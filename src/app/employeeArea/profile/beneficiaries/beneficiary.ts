/*
 * Hands its template the member, the edition and the link to the request for a change of contract.
 * It loads and changes nothing itself.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { selectMember } from '@app/records/store/user-slice';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { Page } from '@app/ui/page/page';
import { TeletransmissionStatus } from '../teletransmission-status';

/** Who else is covered by the member's contract. */
@Component({
  selector: 'quorvane-beneficiary',
  imports: [FoldingBlock, Page, RouterLink, TeletransmissionStatus, TranslatePipe],
  templateUrl: './beneficiary.html',
  styleUrl: './beneficiary.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class Beneficiary {
  /**
   * The signal is kept, not its value, so the page follows the store when the member's record
   * changes. The edition below is read just once.
   */
  protected readonly member = inject(Store).selectSignal(selectMember);
  protected readonly isBenefits = inject(PlatformService).isBenefits();
  /**
   * The leading slash makes the path absolute, so the link leads to the same request wherever this
   * component stands in the routes.
   */
  protected readonly contractRequest = ['/mon-espace/mes-demandes', EDIT_PROFILE_SLUG];
}
