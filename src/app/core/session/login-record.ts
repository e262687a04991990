export type AccountType = 'employee' | 'drh' | 'membership';

/** The session record. Each field appears with the first writer that knows it. */
export interface LoginRecord {
  /** Whose session it is: the login with which it began. */
  id?: string;
  access_token?: string;
  refresh_token?: string;
  /** Milliseconds since 1970, a minute before the server's own expiry. */
  expiration_date?: number;
  login?: string;
  /** The gateway asks for it again when the member signs out. */
  password?: string;
  isBenefitsUser?: boolean;
  idUweb?: string;
  /** The company that the back office answers for, where an HR manager's call names none. */
  toldCompany?: string;
  loginN9?: string;
  partnerId?: string;
  alertSms?: boolean;
  alertDecompteMail?: boolean;
  inseeNumber?: string;
  idAdherent?: string;
  cleReconciliationUtilisateur?: string;
}
