/** The member's rights as the gateway sends them: "O" is yes. */
export interface UserRightsAnswer {
  portabilite?: string;
  consentement?: string;
  connexionPoleEmploi?: string;
  loginPoleEmploi?: string;
  passwordPoleEmploi?: string;
  hasTeleconsultation?: string;
  /** Code of the insurer. */
  compagnie?: string;
  isCfe?: string;
}

/** The rights with what they mean for a member who has left the employer. */
export interface UserRightsResponse extends UserRightsAnswer {
  isPortability: boolean;
  isEmptyIdentifiantsPoleEmploi: boolean;
  hasConsentementPoleEmploi: boolean;
  aniAuto: boolean;
}

/** An empty answer means no rights. The expatriate-benefits edition knows no such members. */
export function readUserRights(
  answer: UserRightsAnswer | null,
  isBenefits: boolean,
): UserRightsResponse {
  const rights = answer ?? {};
  return {
    ...rights,
    isPortability: !isBenefits && rights.portabilite === 'O',
    isEmptyIdentifiantsPoleEmploi:
      !isBenefits && !rights.loginPoleEmploi && !rights.passwordPoleEmploi,
    hasConsentementPoleEmploi: !isBenefits && rights.consentement === 'O',
    aniAuto: !isBenefits && rights.connexionPoleEmploi === 'O',
  };
}
