/** Civility of the member or of a beneficiary; from storage, the date comes back as ISO text. */
export interface MemberCivility {
  type?: string;
  firstname: string;
  lastname: string;
  birthdate: Date | string | false;
  /** "DD/MM/YYYY" */
  birthdateFormatted: string;
  /** Family situation code of the back office. */
  situation?: string;
}

export interface MemberContact {
  email: string;
  mobile: string;
  phone: string;
  alertSms?: boolean;
  alertDecompteMail?: boolean;
}

export interface PostalAddress {
  number: string;
  street: string;
  street2: string;
  label: string;
  city: string;
  zipcode: string;
  /** Back-office label of the country ("FRANCE"), not an ISO code. */
  country: string;
}

export interface MemberBankLevy {
  bankNumber: string;
  accountFullname: string;
}

export interface MemberBankRefund {
  bankNumber: string;
  accountFullname: string;
  country: string;
  institution: string;
  bic: string;
  currency: string;
}

export interface MemberUser {
  loginN9: string;
  login: string;
  /** Partner health network: "1", "2", "3", or empty. */
  partnerId: string;
  dateDebutContrat: Date | false;
  /** Social-security number without its key. */
  inseeNumber: string;
  /** The insured person of the contract, who alone may edit it. */
  isInsured: boolean;
  type: string;
  /** Translation key of the person's place in the contract. */
  label: string;
  civility: MemberCivility;
  address: PostalAddress;
  secondAddress: PostalAddress;
  contact: MemberContact;
  socialSecurity: { number: string; numberFormatted: string };
  bank: { levy: MemberBankLevy; refund: MemberBankRefund };
  teletransmission?: string;
  /** True hides the third-party-payment card. */
  isAlmerys?: boolean;
  isIsante?: boolean;
}

export interface MemberBeneficiary {
  type: string;
  civility: MemberCivility;
  isAttached: boolean;
  teletransmission?: string;
  inseeNumber?: string;
  /** Translation key. */
  labelType?: string;
  isIsante?: boolean;
}

/** Value of the store's `user` slice in the member area. */
export interface UserStoreEntry {
  success: true;
  user: MemberUser;
  beneficiaryList: MemberBeneficiary[];
}
