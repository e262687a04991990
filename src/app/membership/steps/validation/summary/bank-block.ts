/*
 * Gathers the bank accounts for the summary: the insured's record, and the beneficiaries who have
 * an account of their own. Before display, shownAccount brings an account's country to the code
 * used by the country table.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CountryTable } from '@app/core/address/country-table';
import type {
  MembershipBeneficiary,
  MembershipUser,
  PersonBank,
} from '@app/records/enrolment/membership-user';
import { BankReadOnly } from '@app/ui/bank/bank-read-only';
import { FoldingBlock } from '@app/ui/folding-block/folding-block';
import { readerWords } from '../../../step/reader-words';
import { relation } from './beneficiary-sections';
import { SummaryCard } from './summary-card';
import { gender } from './summary-lines';

/** The accounts: the insured's, and those that others have for themselves. */
@Component({
  selector: 'quorvane-bank-block',
  imports: [BankReadOnly, SummaryCard, FoldingBlock, TranslatePipe],
  templateUrl: './bank-block.html',
  styleUrl: './bank-block.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BankBlock {
  readonly user = input.required<MembershipUser>();
  readonly beneficiaryList = input.required<MembershipBeneficiary[]>();
  readonly employeeId = input.required<string>();

  protected readonly relation = relation;
  protected readonly gender = gender;
  protected readonly words = readerWords();
  /**
   * A beneficiary whose bank has no number is left out.
   */
  protected readonly holders = computed(() =>
    this.beneficiaryList().filter(({ bank }) => bank.bankNumber),
  );
  protected readonly shownAccount = shownAccount;
}

/** Some records name the bank's country by the letters of its IBANs. */
export function shownAccount(bank: PersonBank): PersonBank {
  const { country } = bank;
  // The table's own codes are tried first, so a country that is already right is never read as
  // IBAN letters. With a row of code A1 and codeIban B1, A1 stays, B1 becomes A1, and a country
  // found in neither column is kept. The account is copied, so the record stays unchanged.
  if (CountryTable.some(({ code }) => code === country)) return bank;
  const row = CountryTable.find(({ codeIban }) => codeIban === country);
  return { ...bank, country: row?.code ?? country };
}
