import { toBase64Json } from '@app/core/reference/base64-json';

/** A claim as the back office lists it. It travels whole in the address of its sheet. */
export interface SinisterRecord {
  /** Digits, with leading zeros. */
  numSinistre: string;
  // Not every old claim has day and names.
  /** "DD/MM/YYYY" */
  dateSinistre?: string;
  nomAssure?: string;
  prenomAssure?: string;
  /** Social-security number. */
  inseeAssure: string;
  typeSinistre?: string;
  etat?: string;
  /** "O" while documents are awaited. */
  topPiece?: string;
  /** What the export calls "Matricule". */
  clastArgt?: string;
  idFirme: string;
  nomFirme: string;
  /** The company in whose list it stood; other addresses of a sheet lack it. */
  idHierarchie?: string;
}

/** French labels are the keys of their translations too; a code without one shows as it is. */
const statusLabels: Record<string, string> = {
  CLOS: 'Clos',
  OUVERT: 'Ouvert',
  SSUITE: 'Sans suite',
};
const typeLabels: Record<string, string> = {
  INVAL: 'Invalidité',
  INCA: 'Incapacité',
  DC: 'Décès',
  COLL: 'Collectif',
};

export const getStatusSinister = (code = ''): string => statusLabels[code] ?? code;
export const getTypeSinister = (code = ''): string => typeLabels[code] ?? code;

/** Closed for good: no document is awaited any more. */
export const isClosed = ({ etat }: SinisterRecord): boolean => etat === 'CLOS' || etat === 'SSUITE';

/** A claim as the list shows it. */
export interface SinisterListRow {
  nom: string;
  prenom: string;
  /** An old claim may have none. */
  numeroSinistre: number | null;
  /** "DD/MM/YYYY" */
  dateOuverture: string;
  matricule: string;
  numeroInsee: string;
  nature: string;
  statut: string;
  justificatifEnAttente: boolean;
  /** The firm. */
  idSweb: string;
  nomHierarchy: string;
  /** The claim in the address of its sheet. */
  hash: string;
}

export const sinisterRow = (record: SinisterRecord): SinisterListRow => ({
  nom: record.nomAssure ?? '',
  prenom: record.prenomAssure ?? '',
  numeroSinistre: parseInt(record.numSinistre, 10) || null,
  dateOuverture: record.dateSinistre ?? '',
  // Some of the back office's lists write such numbers without quotes.
  matricule: String(record.clastArgt || '-'),
  numeroInsee: String(record.inseeAssure ?? ''),
  nature: getTypeSinister(record.typeSinistre),
  statut: getStatusSinister(record.etat),
  justificatifEnAttente: record.topPiece === 'O' && !isClosed(record),
  idSweb: record.idFirme,
  nomHierarchy: record.nomFirme,
  hash: toBase64Json(record),
});
