import type { RegimePrevoyance } from '@app/records/company/prevoyance-service';

/** The steps of the declaration, in their order. */
export const FormSteps = {
  SOCIETE: 1,
  COLLABORATEUR: 2,
  ARRET_TRAVAIL: 3,
  SALAIRES: 4,
  VALIDATION: 5,
} as const;

/** Whether the back office knows the employee, or HR has entered the data by hand. */
export type Scenario = 'NONE' | 'FOUND' | 'NOTFOUND';

/** What each step hands over. Days are "YYYY-MM-DD" throughout. */
export interface SocieteValues {
  nomFirmeRh: string;
  idFirmeRh: string;
  gestionnaireRh: string;
  emailRh: string;
  telephoneRh: string;
  /** Empty unless the claim is delegated to the payroll manager. */
  gestionnairePaie: string;
  emailGestionnairePaie: string;
  telephoneGestionnairePaie: string;
}

export interface CollaborateurValues {
  scenario: Scenario;
  /** "M" or "MME" */
  civilite: string;
  nom: string;
  /** Name at birth. */
  nomPatronymique: string;
  prenom: string;
  dateNaissance: string;
  /** Social-security number: 13 characters without blanks. */
  matricule: string;
  /** The back office's label of the country. */
  pays: string;
  codePostal: string;
  ville: string;
  voie: string;
  residence: string;
  complementAdresse: string;
  situationFamiliale: string;
  nombreEnfantsEnCharge: number;
  /** The firm's own number of the employee. */
  matriculeInterne: string;
  dateEntreeEntreprise: string;
  categorieSocioProfessionnelle: string;
}

/** The lowest level of the firm's structure: what the employee is insured by. */
export interface ProduitPrevoyance {
  idProduit: string;
  nomProduit: string;
  /** "F" a fixed deductible, "R" one that follows the salary which the firm goes on paying. */
  typeFranchise: string;
  /** Months of salary that count: a code of `salaryPeriods`. */
  periodeSalaire: string;
}

/** A period in which the firm went on paying the salary, in full or in part. */
export interface RenseignementMaintienSalaire {
  dateDebutPaiementTauxPartiel: string | null;
  dateFinPaiementTauxPartiel: string | null;
  dateDebutPaiementTauxPlein: string | null;
  dateFinPaiementTauxPlein: string | null;
  /** Euros a day. */
  tauxPaiementPartiel: number | null;
}

export interface ArretTravailValues {
  idFirme: string;
  firmeName: string;
  produit: ProduitPrevoyance;
  dateArretTravail: string;
  origineArret: string;
  typeReprise: string;
  dateReprise: string | null;
  /** Empty with a fixed deductible. */
  renseignementsMaintienSalaire: RenseignementMaintienSalaire[];
}

export interface SalaireMensuel {
  /** The month, or what the total is. */
  libelle: string;
  salaireFixeHorsVariableBrut: number;
  salaireFixeHorsVariabletNet: number;
  variableBrut: number;
  variableNet: number;
  /** Whether the month's fixed salary counts, and so can be typed. */
  isEditable: boolean;
}

export type ModeDeclarationSalaires = 'TABLEAU' | 'ENVOI_AVIS_ARRET_TRAVAIL' | 'REPORTER';

export interface SalairesValues {
  modeDeclarationSalaires: ModeDeclarationSalaires;
  commentaire: string;
  confirmationExactitudeInformations: boolean;
  /** Newest month first; empty when no table was made. */
  salaires: SalaireMensuel[];
  totalSalaires: SalaireMensuel | null;
  modificationTotalSalaire: SalaireMensuel | null;
}

/** All that is declared. */
export interface DeclarationSinistre
  extends SocieteValues, CollaborateurValues, ArretTravailValues, SalairesValues {
  /** Nothing for an employee whom the back office does not know. */
  regime: RegimePrevoyance | null;
  /** When the declaration was begun: an instant in ISO form. */
  dateDeclarationSinistre: string;
}
