/** The enrolment record as the back office keeps it; what is not named here travels along. */
export interface MembershipRecord {
  beneficiaires?: unknown[];
  demande?: { idHierarchie?: string; niveau?: string; produit?: string };
  misc?: {
    /** Last step saved, from 1. */
    state?: number;
    isDispense?: boolean;
  };
}

/** The enrolling employee, as far as sign-in has to know. */
export interface MembershipUser {
  /** The login. */
  employeeId: string;
  /** Last step saved; absent before the first. */
  step?: number;
  /** Asked for the exemption instead of enrolling. */
  isDispense: boolean;
  contract: { idHierarchy: string; contractId: string; company: string };
}

/** Value of the store's `user` slice in the enrolment and exemption areas. */
export interface MembershipUserPayload {
  success: true;
  user: MembershipUser;
  idHierarchie: string;
  niveau: string;
}
