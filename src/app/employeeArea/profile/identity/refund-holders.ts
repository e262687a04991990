import { AppConstants } from '@app/core/reference/app-constants';
import type { UserStoreEntry } from '@app/records/member/member-user';

const {
  BENEFICIARY_BANK_INSURED: insured,
  BENEFICIARY_BANK_PARTNER: partner,
  BENEFICIARY_BANK_MIXTE: joint,
  BENEFICIARY_BANK_OTHER: other,
} = AppConstants;

export interface BankHolderOption {
  value: string;
  /** A translation key. */
  label: string;
  /** An empty or missing one is typed. */
  fullname?: string;
}

/** Who may hold the account that refunds are paid to. */
export function refundHolders({ user, beneficiaryList }: UserStoreEntry): BankHolderOption[] {
  const spouse = beneficiaryList.find(({ type }) => type === AppConstants.BENEFICIARY_TYPE_PARTNER);
  return [
    {
      value: insured,
      label: 'membership.stepBank.form.holderFullname.me',
      fullname: fullname(user),
    },
    ...(spouse
      ? [
          {
            value: partner,
            label: 'employeeArea.account.bank.holderFullname.male.partner',
            fullname: fullname(spouse),
          },
          {
            value: joint,
            label: 'employeeArea.account.bank.holderFullname.jointAccount',
            fullname: '',
          },
        ]
      : []),
    { value: other, label: 'employeeArea.account.bank.form.holderFullname.other' },
  ];
}

/** Empty for holders whose name is typed. */
export function holderName(type: string, member: UserStoreEntry): string {
  return refundHolders(member).find(({ value }) => value === type)?.fullname ?? '';
}

/** The one of them whose name the account bears. */
export function holderOf(member: UserStoreEntry): string {
  const name = member.user.bank.refund.accountFullname || '';
  return refundHolders(member).findLast(({ fullname }) => fullname === name)?.value ?? other;
}

function fullname({ civility }: { civility: { firstname: string; lastname: string } }): string {
  return `${civility.firstname} ${civility.lastname}`;
}
