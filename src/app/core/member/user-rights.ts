/** The member's rights as the gateway sends them ("O" is yes), and the flags derived from them. */
export interface UserRightsResponse {
  portabilite?: string;
  consentement?: string;
  connexionPoleEmploi?: string;
  loginPoleEmploi?: string;
  passwordPoleEmploi?: string;
  hasTeleconsultation?: string;
  /** Code of the insurer. */
  compagnie?: string;
  isCfe?: string;
  isPortability: boolean;
  isEmptyIdentifiantsPoleEmploi: boolean;
  hasConsentementPoleEmploi: boolean;
  aniAuto: boolean;
}
