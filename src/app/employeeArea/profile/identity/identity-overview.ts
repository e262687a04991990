/*
 * Shows the member's identity, addresses and bank accounts for reading, with route commands to the
 * edit form and to a request for a profile change. The member comes straight from the store as a
 * signal, so the display follows each update of it. Postal addresses are turned into printable
 * lines here, with the street split by the same helper module that the form uses.
 */
import { LowerCasePipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { Store } from '@ngrx/store';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { countryName } from '@app/core/address/country-table';
import { PlatformService } from '@app/core/platform/platform-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { shownInternationalNumber } from '@app/core/reference/international-number';
import type { PostalAddress } from '@app/records/member/member-user';
import { selectMember } from '@app/records/store/user-slice';
import { BankReadOnly } from '@app/ui/bank/bank-read-only';
import { TeletransmissionStatus } from '../teletransmission-status';
import { splitStreet } from './identity-fields';
import { LevyAccount } from './levy-account';

/** What the back office knows of the member, and the ways to change it. */
@Component({
  selector: 'quorvane-identity-overview',
  imports: [
    BankReadOnly,
    LevyAccount,
    LowerCasePipe,
    RouterLink,
    TeletransmissionStatus,
    TranslatePipe,
  ],
  templateUrl: './identity-overview.html',
  styleUrl: './identity-overview.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class IdentityOverview {
  /**
   * Kept as a signal, whereas `IdentityForm` takes the value once.
   */
  protected readonly member = inject(Store).selectSignal(selectMember);
  protected readonly isBenefits = inject(PlatformService).isBenefits();
  protected readonly editForm = ['/mon-espace/edit-identite'];
  protected readonly editRequest = ['/mon-espace/mes-demandes', EDIT_PROFILE_SLUG];
  /**
   * Called on each run of `lines` instead of being read once, so the country is named in the
   * language current at that time.
   */
  private readonly language = inject(TranslateService).currentLang;
  protected readonly shownNumber = shownInternationalNumber;

  /** An address as it stands on a letter. */
  protected lines(address: PostalAddress): string[] {
    // Number "12" and street "rue Haute" give "12, rue Haute"; without a number the comma goes
    // too. Empty `street2` and `label` leave no blank line, but the last line holds fixed
    // punctuation and so stays even for an empty address.
    const { number, street } = splitStreet(address);
    const { street2, label, zipcode, city } = address;
    return [
      [number, street].filter(Boolean).join(', '),
      street2,
      label,
      `${zipcode} ${city}, ${countryName(address.country, this.language())}`,
    ].filter(Boolean);
  }
}
