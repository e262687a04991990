export interface PostalAddress {
  street: string;
  /** A postal box. */
  street2?: string;
  codezip: string;
  city: string;
}

/** An address as it stands on an envelope. */
export function addressLines({ street, street2, codezip, city }: PostalAddress): string[] {
  return [street, ...(street2 ? [street2] : []), `${codezip} ${city}`];
}

/** The company behind the brand, as contact pages and legal texts name it. */
export interface Company {
  name: string;
  legalForm: Record<'fr' | 'en', string>;
  /** In euros. */
  capital: number;
  /** Its numbers at the trade register of `town`. */
  registration: { town: string; siren: string; siret: string; activityCode: string };
  /** Its number in the register of insurance intermediaries. */
  intermediaryNumber: string;
  headOffice: PostalAddress;
  /** Its public site, not the member space. */
  site: string;
  phone: string;
  dataProtectionEmail: string;
  /** Where insured people ask; letters go to the head office. */
  customerService: { department?: string; phone: string; email: string };
  /** Where people ask about the contract for those who leave their company. */
  individualContract: { phone: string; email: string };
}

/** The public site as people type it. */
export const siteName = ({ site }: Company): string => new URL(site).host;

/** The entity that manages the expatriates' contracts. */
export interface BenefitsEntity {
  name: string;
  address: PostalAddress;
  email: string;
  /** Each line has a second number. */
  refundPhones: [string, string];
  enrolmentPhones: [string, string];
}
