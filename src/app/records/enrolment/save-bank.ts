/*
 * Builds the body of the bank step from the record and the refund and levy forms. Each beneficiary
 * gets a line in `infosBancaires`, blank for those who have no account of their own, and the levy
 * block depends on the sender, the edition and the price. Holder names are settled first, then the
 * accounts are written, with the IBANs brought into one notation.
 */
import { stripSpaces } from '@app/core/reference/strip-spaces';
import type { MembershipRecord } from './membership-record';
import { endStep } from './membership-steps';
import type { SavingAccount } from './save-identity';

export interface AccountForm {
  accountFullname: string;
  bankNumber: string;
  bic?: string | null;
  /** The rest in the expatriate edition. */
  institution?: string;
  codeIbanCountry?: string;
  currency?: string;
}

export interface BankForm {
  refund: AccountForm & {
    /** "INSURED", "PARTNER", "MIXTE" or "OTHER" */
    accountType: string;
    country?: string;
    /** By the type of the person. */
    beneficiaryList?: Record<string, AccountForm & { hasSpecificContact: boolean }>;
  };
  /** Absent when HR enrols the employee. */
  levy?: AccountForm & { accountType: string };
  /** The levy uses the refund account. */
  sameBankContact: boolean;
}

/** Names by holder type. */
export type Holders = Record<string, { fullname: string }>;

/** What the bank step sends. */
export function saveBank(
  { beneficiaires, misc }: MembershipRecord,
  form: BankForm,
  levyHolders: Holders,
  refundHolders: Holders,
  { isHr, isBenefits }: SavingAccount,
) {
  const { refund, levy } = form;
  const refundHolder = holderName(refund, refundHolders);
  // An account in the list counts only while its flag is set: a number that was typed and then
  // deselected is not sent.
  const own = (type: string) => {
    const account = refund.beneficiaryList?.[type];
    return account?.hasSpecificContact ? account : undefined;
  };
  // Whoever has an account gets the country of the refund account. The map is built anew from
  // these pairs, and readForeignBank looks it up by the type of the person.
  const countries = beneficiaires
    .filter(({ type }) => type === 'A' || own(type))
    .map(({ type }) => [type, refund.country ?? '']);
  // The levy fields start out empty and are overwritten only when all conditions hold. A false
  // condition, or a price of 0, spreads nothing, so the blanks remain.
  return {
    misc: {
      ...misc,
      state: endStep(4, misc),
      bank: {
        refundAccount: refund.accountType,
        ...(!isHr && levy && { levyAccount: levy.accountType }),
      },
      ...(isBenefits && { vip: { beneficiaryBankInfos: Object.fromEntries(countries) } }),
    },
    infosBancaires: beneficiaires.map(({ type }) => ({
      type,
      ...writeAccount(type === 'A' ? { ...refund, accountFullname: refundHolder } : own(type)),
    })),
    infosBancairesCotisation: {
      cpteTypCodCotis: isHr ? '' : 'B',
      codBicCot: '',
      ibanPrelevement: '',
      titulairePrelevement: '',
      // Only who pays has a levy.
      ...(!isHr &&
        !isBenefits &&
        misc?.product?.price &&
        writeLevy(
          form.sameBankContact || !levy
            ? { ...refund, accountFullname: refundHolder }
            : { ...levy, accountFullname: holderName(levy, levyHolders) },
        )),
    },
  };
}

function holderName(
  { accountType, accountFullname }: AccountForm & { accountType: string },
  holders: Holders,
): string {
  // For these two types the form's own name counts. For the others the name is looked up, and an
  // unknown type gives an empty one.
  const isTyped = accountType === 'OTHER' || accountType === 'MIXTE';
  return isTyped ? accountFullname : (holders[accountType]?.fullname ?? '');
}

/**
 * "fr76 1234" becomes "FR761234"; a missing account gives an empty string.
 */
const writeNumber = (iban = '') => stripSpaces(iban).toUpperCase();

/** All empty for somebody without an account of their own. */
function writeAccount(account?: AccountForm) {
  return {
    iban: writeNumber(account?.bankNumber),
    titulaire: account?.accountFullname ?? '',
    codeBic: account?.bic ?? '',
    domiciliationBancaire: account?.institution?.trim() ?? '',
    codePays: account?.codeIbanCountry ?? '',
    monnaie: account?.currency ?? '',
  };
}

function writeLevy({ accountFullname, bankNumber, bic = '' }: AccountForm) {
  // `cpteTypCodCotis` is left out on purpose of the spread: the caller has set it, and it stays
  // the same with or without a levy.
  return {
    codBicCot: bic,
    ibanPrelevement: writeNumber(bankNumber),
    titulairePrelevement: accountFullname,
  };
}
