/**
 * Fixed list of hospitals, searched by `numeroFiness` or by postcode and town; towns are written
 * in capitals because the search puts the requested town into capitals before it compares.
 */
const hospital = (numeroFiness: string, nom: string, codePostal: string, bureauDist: string) => ({
  numeroFiness,
  nom,
  codePostal,
  bureauDist,
});

/** One establishment in Nantes, several in Lyon and Paris, none elsewhere. */
export const hospitals = [
  hospital('440000289', 'CLINIQUE DES TANNEURS', '44000', 'NANTES'),
  hospital('690000245', 'HOPITAL DU QUAI', '69002', 'LYON'),
  hospital('690000351', 'CLINIQUE SAINT ANTOINE', '69002', 'LYON'),
  hospital('750000184', 'HOPITAL DES LILAS', '75012', 'PARIS'),
  hospital('750000291', 'MATERNITE DE REUILLY', '75012', 'PARIS'),
  hospital('750000408', 'CLINIQUE DAUMESNIL', '75012', 'PARIS'),
];
