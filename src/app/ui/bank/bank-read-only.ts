import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { CountryTable } from '@app/core/address/country-table';
import { currentAddress } from '@app/core/platform/current-address';
import { PlatformService } from '@app/core/platform/platform-service';
import { EDIT_PROFILE_SLUG } from '@app/core/reference/app-constants';
import { IbanPipe } from './iban-pipe';

/** A bank account to read. The fields beyond these two show in the benefits edition. */
export interface ShownAccount {
  accountFullname: string;
  bankNumber: string;
  country?: string;
  institution?: string;
  bic?: string;
  currency?: string;
}

/** Shows a bank account; in the benefits edition also the way to where it is changed. */
@Component({
  selector: 'quorvane-bank-read-only',
  imports: [IbanPipe, RouterLink, TranslatePipe],
  templateUrl: './bank-read-only.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BankReadOnly {
  readonly bank = input.required<ShownAccount>();

  private readonly language = inject(TranslateService).currentLang;
  private readonly address = currentAddress();
  protected readonly isBenefits = inject(PlatformService).isBenefits();

  protected readonly country = computed(() => {
    const row = CountryTable.findLast(({ code }) => code === this.bank().country);
    return row?.name[this.language() === 'en' ? 'en' : 'fr'] ?? '';
  });

  protected readonly editLink = computed(() => {
    // HR managers change it from the summary around this block.
    if (!this.isBenefits || this.address().startsWith('/mon-espace-drh')) return null;
    return this.address().includes('validation')
      ? ['/espace-adhesion/etape/mes-coordonnees-bancaires']
      : ['/mon-espace/mes-demandes', EDIT_PROFILE_SLUG];
  });
}
