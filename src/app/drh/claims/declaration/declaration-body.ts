/*
 * Turns the values gathered by the steps into the object that DeclarationSinistreService
 * serialises as JSON. Calendar days pass through midnightUtc, so "2026-03-02" becomes
 * "2026-03-02T00:00:00.000Z", and null or an empty string becomes null. The kind of deductible
 * decides whether the typed periods are mapped or replaced by a blank one.
 */
import type { DeclarationSinistre, RenseignementMaintienSalaire } from './declaration-sinistre';

/** Days travel as midnight in Greenwich. */
export const midnightUtc = (day: string | null): string | null =>
  day ? `${day.slice(0, 10)}T00:00:00.000Z` : null;

/**
 * These names differ from the fields of RenseignementMaintienSalaire, so spreading them into a
 * paid period adds four nulls and overwrites none of its days.
 */
const noPayment = {
  paiementTauxPleinDebut: null,
  paiementTauxPleinFin: null,
  paiementTauxPartielDebut: null,
  paiementTauxPartielFin: null,
};

/**
 * A day that was not typed stays null, and so does a missing rate.
 */
const paidPeriod = (period: RenseignementMaintienSalaire) => ({
  ...noPayment,
  dateDebutPaiementTauxPartiel: midnightUtc(period.dateDebutPaiementTauxPartiel),
  dateFinPaiementTauxPartiel: midnightUtc(period.dateFinPaiementTauxPartiel),
  dateDebutPaiementTauxPlein: midnightUtc(period.dateDebutPaiementTauxPlein),
  dateFinPaiementTauxPlein: midnightUtc(period.dateFinPaiementTauxPlein),
  tauxPaiementPartiel: period.tauxPaiementPartiel,
});

/** The back office takes the periods from their list, and only wants to find these. */
const unusedPeriodFields = {
  dateDebutPaiementTauxPlein: null,
  dateFinPaiementTauxPlein: null,
  dateDebutPaiementTauxPartiel: null,
  dateFinPaiementTauxPartiel: null,
};
/**
 * Null rather than undefined, because JSON.stringify drops undefined properties and the keys would
 * not be sent.
 */
const unusedFieldsOfFixedDeductible = {
  dateDebutPaiementTauxPlein0: null,
  dateFinPaiementTauxPlein0: null,
  dateDebutPaiementTauxPartiel0: null,
  dateFinPaiementTauxPartiel0: null,
  tauxPaiementPartiel0: null,
};

/** The declaration as the back office reads it. */
export function declarationBody({ regime, ...values }: DeclarationSinistre) {
  // Used for type "R" alone, where an empty list stays empty.
  const periods = values.renseignementsMaintienSalaire;
  // The raw values come first, so that the converted days and the nulls below replace them.
  return {
    ...values,
    isDelegated: false,
    dateNaissance: midnightUtc(values.dateNaissance),
    dateEntreeEntreprise: midnightUtc(values.dateEntreeEntreprise),
    dateArretTravail: midnightUtc(values.dateArretTravail),
    dateReprise: midnightUtc(values.dateReprise),
    ...unusedPeriodFields,
    ...(values.produit.typeFranchise === 'R'
      ? { renseignementsMaintienSalaire: periods.map(paidPeriod) }
      : { renseignementsMaintienSalaire: [noPayment], ...unusedFieldsOfFixedDeductible }),
    regime: regime && {
      ...regime,
      ...(regime.dateDebutContrat && { dateDebutContrat: midnightUtc(regime.dateDebutContrat) }),
    },
    totalSalaires: values.totalSalaires ?? {},
    modificationTotalSalaire: values.modificationTotalSalaire ?? {},
  };
}
