/** What a kind of change asks for. A field that shows is required; the documents may be optional. */
export interface EditProfileRules {
  hasObject: boolean;
  hasPerson: boolean;
  hasDescription: boolean;
  /** The bank account stands in place of everything else, documents included. */
  hasBankForm: boolean;
  filesIsRequired: boolean;
}

const usual: EditProfileRules = {
  hasObject: true,
  hasPerson: false,
  hasDescription: true,
  hasBankForm: false,
  filesIsRequired: true,
};

/** Rules for a change of contract or beneficiaries, by its code. */
export function editProfileRules(type: string, isBenefits: boolean): EditProfileRules {
  const exceptions: Record<string, Partial<EditProfileRules>> = {
    RADIATION_ENFANT_CHARGE: { filesIsRequired: false },
    MODIFICATION_CONTRAT: { filesIsRequired: !isBenefits },
    RADIATION_BENEFICIAIRE: { filesIsRequired: !isBenefits, hasPerson: true },
    TELETRANSMISSION_ACTIVER: { hasPerson: true },
    TELETRANSMISSION_DESACTIVER: { filesIsRequired: false, hasObject: false, hasPerson: true },
    MODIFICATION_IBAN: {
      filesIsRequired: false,
      hasObject: false,
      hasDescription: false,
      hasBankForm: true,
    },
  };
  return { ...usual, ...exceptions[type] };
}
