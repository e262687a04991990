import type { LoginRecord } from '@app/core/session/login-record';
import type {
  MemberBeneficiary,
  MemberCivility,
  MemberContact,
  PostalAddress,
} from './member-user';

/** The session record of a member, once the member has been loaded. */
export interface MemberSession extends LoginRecord {
  civility?: MemberCivility;
  contact?: MemberContact;
  address?: PostalAddress;
  beneficiaryList?: MemberBeneficiary[];
}
