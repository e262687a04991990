/*
 * Builds a placeholder screen around the account type held in local storage. The type is read
 * once, when the component is created, and decides the start address, whether somebody counts as
 * signed in, and which logout runs. The start address is then compared with the current one, so
 * the way back does not lead to the screen it stands on.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { TranslatePipe } from '@ngx-translate/core';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { HeaderOffline } from '@app/shell/header-offline/header-offline';

/** Stands at the addresses outside the member area whose screen is still to come. */
@Component({
  selector: 'quorvane-not-available',
  imports: [HeaderOffline, RouterLink, TranslatePipe],
  templateUrl: './not-available.html',
  styleUrl: './not-available.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotAvailable {
  private readonly authentification = inject(AuthentificationService);
  private readonly accountType = inject(LocalStorageService).getData('accountType');
  /**
   * The router's address includes query and fragment, so the comparison in wayBack matches only a
   * bare start address.
   */
  private readonly url = inject(Router).url;

  /** Where each kind of account starts from. The login page would end a session. */
  private readonly start = {
    employee: '/mon-espace/tableau-de-bord',
    drh: '/mon-espace-drh/tableau-de-bord',
    membership: '',
    '': '/login',
  }[this.accountType];
  /**
   * An employee already at the employee dashboard gets an empty string here, and one at another
   * address gets the dashboard. For a membership it is empty from the start.
   */
  protected readonly wayBack = this.start === this.url ? '' : this.start;
  protected readonly isSignedIn = !!this.accountType;
  protected readonly isLeaving = signal(false);

  protected logout(): void {
    // Goes up before the session call begins, and nothing in this class lowers it again.
    this.isLeaving.set(true);
    if (this.accountType === 'employee') void this.authentification.logoutEmployeeArea();
    else if (this.accountType === 'membership') void this.authentification.logoutMembership();
    else this.authentification.clearSession();
  }
}
