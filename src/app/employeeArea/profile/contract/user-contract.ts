/*
 * Brings together what the contract card shows: the member from the store, the regime, which is
 * loaded when the card is used, and a warning derived from the state of the member's
 * teletransmission. The store and the load are independent of each other, so the template may have
 * one before the other.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe } from '@ngx-translate/core';
import { screenLoad } from '@app/core/load/screen-load';
import { PlatformService } from '@app/core/platform/platform-service';
import { EmployeeAreaUserService } from '@app/records/member/employee-area-user-service';
import { selectMember } from '@app/records/store/user-slice';
import { ListState } from '@app/ui/list-state/list-state';
import { TeletransmissionService } from '../teletransmission-service';
import { TeletransmissionStatus } from '../teletransmission-status';
import { LinkLivretGarantie } from './link-livret-garantie';

/** Who holds the contract, and which plan it is. */
@Component({
  selector: 'quorvane-user-contract',
  imports: [LinkLivretGarantie, ListState, RouterLink, TeletransmissionStatus, TranslatePipe],
  templateUrl: './user-contract.html',
  styleUrl: './user-contract.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UserContract {
  /** Stands in the termination of the contract, where members check who they are. */
  readonly isCancelContract = input(false);

  private readonly users = inject(EmployeeAreaUserService);
  private readonly teletransmission = inject(TeletransmissionService);

  protected readonly isBenefits = inject(PlatformService).isBenefits();
  /**
   * There may be no member to read: mayOverlap goes through `?.` and then asks the service about
   * undefined instead of failing.
   */
  protected readonly member = inject(Store).selectSignal(selectMember);
  /**
   * The key is a constant and reads no signal, so nothing in it can change while the card lives,
   * unlike the language that the documents page loads by.
   */
  protected readonly regime = screenLoad(
    () => 'mine',
    () => this.users.getRegime(),
    { spinner: false },
  );
  /** Without a working link, another insurer may hold it. */
  protected readonly mayOverlap = computed(
    () => !this.teletransmission.isActive(this.member()?.user.teletransmission),
  );
}
