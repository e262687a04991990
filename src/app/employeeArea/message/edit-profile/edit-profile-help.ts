/**
 * Supplies lines of help for each kind of change, looked up by its code; a code without an entry
 * gives undefined. The lines are of two sorts: dotted keys for translated texts, and finished
 * French sentences. AJOUT_BENEFICIAIRE has three keys, ending in 1, 2 and 3.
 */
const wedding = "Joindre une copie de l'acte de mariage ou du livret de famille.";
/**
 * A whole sentence, not a key, so its wording is changed here.
 */
const partnership =
  'Joindre une copie du certificat de PACS ou une attestation de concubinage (avec facture aux deux noms).';
const divorce =
  "Joindre une copie de l'acte de divorce afin de procéder à la radiation du conjoint.";
const death = "Joindre un acte de décès afin de procéder à la radiation de l'ayant droit décédé.";

/** What people should know or attach, by kind of change. Some kinds are only named by addresses. */
export const editProfileHelp: Record<string, string[] | undefined> = {
  MODIFICATION_CONTRAT: ['editprofile.type.modification_contrat'],
  AJOUT_BENEFICIAIRE: [1, 2, 3].map((line) => `editprofile.type.ajout_beneficiaire_${line}`),
  MODIFICATION_BENEFICIAIRE: ['editprofile.type.modification_beneficiaire'],
  RADIATION_BENEFICIAIRE: ['editprofile.type.radiation_beneficiaire'],
  TELETRANSMISSION_ACTIVER: ['editprofile.type.teletransmission_activer'],
  AJOUT_CONJOINT: [wedding],
  AJOUT_PARTENAIRE: [partnership],
  AJOUT_ENFANT: ['Joindre un acte de naissance.'],
  RADIATION_CONJOINT: [divorce],
  RADIATION_PARTENAIRE: [death],
  RADIATION_ENFANT: ["Ce formulaire permet de demander la radiation d'un enfant."],
};
