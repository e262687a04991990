import { FormBuilder } from '@angular/forms';
import type { Country } from '@app/core/address/country';
import { AppConstants } from '@app/core/reference/app-constants';
import type {
  MembershipBeneficiary,
  MembershipUser,
  MembershipUserPayload,
  PersonBank,
} from '@app/records/enrolment/membership-user';
import type { BankForm } from '@app/records/enrolment/save-bank';
import { shownAnswers } from '@app/ui/forms/ask';
import type { BankHolder } from './bank-holders';

const build = new FormBuilder().nonNullable;

/** `quorvane-bank` brings the rules of the fields that it shows. */
export function bankFields(
  { user: { bank }, beneficiaryList }: MembershipUserPayload,
  holders: BankHolder[],
) {
  // The account of a partner who has left the family since stays in that person's name.
  const holderType = (saved: string) => {
    const type = saved || AppConstants.BENEFICIARY_BANK_INSURED;
    return holders.some(({ value }) => value === type) ? type : AppConstants.BENEFICIARY_BANK_OTHER;
  };
  // HR gives one account alone: the contribution is taken from it, too, until the employee says otherwise.
  const { accountFullname, bankNumber } = bank.levy ?? bank;
  return build.group({
    refund: build.group({
      accountType: holderType(bank.refundAccount),
      ...accountValues(bank),
      beneficiaryList: build.record(
        Object.fromEntries(
          beneficiaryList.map((person) => [person.type, beneficiaryFields(person, bank)]),
        ),
      ),
    }),
    levy: build.group({
      // One account has one holder.
      accountType: holderType(
        bankNumber === bank.bankNumber ? bank.refundAccount : bank.levyAccount,
      ),
      accountFullname,
      bankNumber,
    }),
    /** The levy uses the refund account, and follows when that is corrected. */
    sameBankContact:
      !!bankNumber && bankNumber === bank.bankNumber && accountFullname === bank.accountFullname,
  });
}

export type BankFields = ReturnType<typeof bankFields>;
export type RefundFields = BankFields['controls']['refund'];
export type LevyFields = BankFields['controls']['levy'];

const noAccount = {
  accountFullname: '',
  bankNumber: '',
  bic: '',
  country: '',
  institution: '',
  currency: '',
};

function accountValues(bank: PersonBank): typeof noAccount {
  const { accountFullname, bankNumber, bic, country, institution, currency } = bank;
  return { accountFullname, bankNumber, bic, country, institution, currency };
}

function beneficiaryFields({ bank }: MembershipBeneficiary, insured: PersonBank) {
  const hasSpecificContact = !!bank.bankNumber && bank.bankNumber !== insured.bankNumber;
  return build.group({
    hasSpecificContact,
    ...(hasSpecificContact ? accountValues(bank) : noAccount),
  });
}

/** What the step sends. `countries` are needed in the expatriate edition alone. */
export function readBank(
  form: BankFields,
  { bank }: MembershipUser,
  isBenefits: boolean,
  countries: readonly Country[],
): BankForm {
  const { refund, levy, sameBankContact } = shownAnswers(form);
  if (isBenefits) {
    const country = countries.find(({ code }) => code === refund.country);
    const codeIbanCountry = country?.codeIban ?? 'AUTRE';
    const beneficiaryList = mapValues(refund.beneficiaryList, (account) => ({
      ...account,
      codeIbanCountry,
    }));
    return { refund: { ...refund, codeIbanCountry, beneficiaryList }, levy, sameBankContact };
  }
  // Nobody is asked for a BIC here: the one that came with a number goes with it.
  const bicOf = (saved: { bankNumber: string; bic: string }, number: string) =>
    (number === saved.bankNumber && saved.bic) || null;
  return {
    refund: {
      ...refund,
      bic: bicOf(bank, refund.bankNumber),
      beneficiaryList: mapValues(refund.beneficiaryList, (account) => ({ ...account, bic: '' })),
    },
    levy: { ...levy, bic: bicOf(bank.levy ?? bank, levy.bankNumber) },
    sameBankContact,
  };
}

const mapValues = <Value, Changed>(
  values: Record<string, Value>,
  change: (value: Value) => Changed,
): Record<string, Changed> =>
  Object.fromEntries(Object.entries(values).map(([key, value]) => [key, change(value)]));
