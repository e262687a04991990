/*
 * Builds the choices of account holder for the bank step from the insured and, if there is one,
 * the partner in the family. The values come from AppConstants, the labels are translation keys,
 * and the partner's civility decides which key names them.
 */
import { AppConstants } from '@app/core/reference/app-constants';
import type { MembershipUserPayload } from '@app/records/enrolment/membership-user';

export interface BankHolder {
  value: string;
  /** Translation key. */
  label: string;
  /** Empty where the name is typed. */
  fullname: string;
}

/** Who may hold the account for refunds, or the one for the levy. */
export function bankHolders(
  { user, beneficiaryList }: MembershipUserPayload,
  isHr: boolean,
): BankHolder[] {
  const partner = beneficiaryList.find(({ type }) => type === 'C')?.civility;
  // Without a partner this falls to 'male', which has no effect because the value is used in the
  // partner's label alone.
  const gender = partner?.type === AppConstants.CIVILITY_TYPE_FEMALE ? 'female' : 'male';
  const holders: BankHolder[] = [
    {
      value: AppConstants.BENEFICIARY_BANK_INSURED,
      label: `${isHr ? 'drh' : 'membership'}.stepBank.form.holderFullname.me`,
      fullname: user.civility.fullname,
    },
    {
      value: AppConstants.BENEFICIARY_BANK_OTHER,
      label: 'membership.stepBank.form.holderFullname.other',
      fullname: '',
    },
  ];
  // With a partner the order is partner, joint account, insured, other; without one, just insured
  // and other.
  if (partner) {
    holders.unshift(
      {
        value: AppConstants.BENEFICIARY_BANK_PARTNER,
        label: `membership.stepBank.holderFullname.${gender}.partner`,
        fullname: partner.fullname,
      },
      {
        value: AppConstants.BENEFICIARY_BANK_MIXTE,
        label: 'membership.stepBank.holderFullname.jointAccount',
        fullname: '',
      },
    );
  }
  return holders;
}
