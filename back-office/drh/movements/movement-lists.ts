/*
 * Defines how an employee's situation becomes a label, a set of flags and a row in each HR list.
 * Every entry of movementLists pairs a filter, a row builder and the spreadsheet columns; the
 * routes apply the filter before the builder. The label and flag helpers are shared with the
 * employee's detail view, so a change to them shows in both. The lists overlap: one employee can
 * stand in several at once.
 */
import type { Employee, Situation } from '../employees.ts';

/** Situations as people read them. */
export const statuses: Record<Situation, string> = {
  notStarted: 'Non démarrée',
  underWay: 'En cours',
  refused: 'Signature refusée',
  toValidate: 'À valider RH',
  finalized: 'Finalisée',
  baseContract: 'Contrat de base',
  covered: 'Affilié',
  exemptionUnderWay: 'Dispense en cours',
  exempted: 'Dispensé',
  portability: 'En portabilité',
  left: 'Radié',
};

/**
 * Builds a test from a set of situations. It reads nothing but the situation, so the result can go
 * straight to filter.
 */
const isOneOf =
  (...situations: Situation[]) =>
  ({ situation }: Employee) =>
    situations.includes(situation);

/**
 * Three situations count as covered. flagsOf derives adh from this test, and currentStatus shows
 * all three under the label of 'covered'.
 */
export const isCovered = isOneOf('finalized', 'baseContract', 'covered');

/** Where somebody stands today, however they came there. */
export const currentStatus = (employee: Employee): string =>
  statuses[isCovered(employee) ? 'covered' : employee.situation];

/** What HR may do about somebody. */
export const flagsOf = (employee: Employee) => ({
  adh: isCovered(employee),
  askForSurvalidation: isOneOf('toValidate')(employee),
  askForMembershipRequestReminder: isOneOf('notStarted', 'underWay')(employee),
  onGoingAdh: isOneOf('notStarted', 'underWay')(employee),
});

/**
 * Lowers the whole name first, then raises each letter at the start or after a space or hyphen:
 * "JEAN-PIERRE" becomes "Jean-Pierre". The u flag is needed for \p{L}, which takes in accented
 * letters.
 */
const titleCase = (name: string) =>
  name.toLowerCase().replace(/(^|[ -])\p{L}/gu, (start) => start.toUpperCase());

export const namesOf = ({ person }: Employee) => ({
  nomFamille: person.lastname.toUpperCase(),
  prenom: titleCase(person.firstname),
});

/**
 * The fields that every list starts with. numSS is the number without its key, and a savedStep of
 * 3 gives the numAction "A03".
 */
const common = (employee: Employee) => ({
  ...namesOf(employee),
  numSS: employee.person.inseeNumber,
  idFirme: employee.firmId,
  numAdherent: employee.memberNumber,
  numAction: `A0${employee.savedStep}`,
});

/**
 * Each key of columns must also be a key of what row returns, since the export looks cells up by
 * that key and leaves an empty cell where it finds none.
 */
interface MovementList {
  holds: (employee: Employee) => boolean;
  /** Field names as in the back office's lists. */
  row: (employee: Employee) => Record<string, string | boolean | null>;
  /** The columns of its spreadsheet. */
  columns: Record<string, string>;
}

/**
 * Column sets shared by several lists. Their order is the order of the columns in the spreadsheet.
 */
const names = { nomFamille: 'Nom', prenom: 'Prénom', numSS: 'Numéro de Sécurité sociale' };
const status = { statut: 'Statut', dateStatut: 'Date de statut' };

/** By the last part of their address. */
export const movementLists: Record<string, MovementList> = {
  adhesions: {
    holds: isOneOf('notStarted', 'underWay', 'refused', 'toValidate'),
    row: (employee) => ({
      ...common(employee),
      statut: statuses[employee.situation],
      dateStatut: employee.since,
      // Nothing takes effect without a signature.
      dateEffetContrat: employee.situation === 'refused' ? null : employee.coverStart,
      datePreAdhesion: employee.invitedOn,
      etatDemande: 'EN_COURS',
      idDemandeWeb: employee.requestId,
      ...flagsOf(employee),
    }),
    columns: { ...names, ...status, dateEffetContrat: "Date d'effet du contrat" },
  },
  finalized: {
    holds: isOneOf('finalized', 'baseContract'),
    // Both situations are listed, but askForRadiation is true for 'finalized' alone and false for
    // 'baseContract'.
    row: (employee) => ({
      ...common(employee),
      statut: statuses[employee.situation],
      datePreAdhesion: employee.invitedOn,
      dateEffetContrat: employee.coverStart,
      etatDemande: 'FINALISEE',
      askForRadiation: employee.situation === 'finalized',
    }),
    columns: { ...names, statut: 'Statut', dateEffetContrat: "Date d'effet du contrat" },
  },
  dispenses: {
    holds: isOneOf('exemptionUnderWay', 'exempted'),
    row: (employee) => ({
      ...common(employee),
      statut: statuses[employee.situation],
      dateStatut: employee.since,
      datePreAdhesion: employee.invitedOn,
      etatDemande: 'FINALISEE',
      askForRadiation: employee.situation === 'exempted',
    }),
    columns: { ...names, ...status },
  },
  modifications: {
    // Depends on a recorded change and not on the situation, so the same employee also stays in
    // the list of their situation.
    holds: ({ change }) => !!change,
    row: (employee) => ({
      ...common(employee),
      dateCreation: employee.change?.day ?? null,
      modification: employee.change?.text ?? '',
      etatDemande: 'EN_COURS',
    }),
    columns: { ...names, dateCreation: 'Date de modification', modification: 'Modification' },
  },
  radiations: {
    holds: isOneOf('left', 'portability'),
    // Portability counts as leaving here: such employees appear in this list with "O" and in
    // portabilites as well.
    row: (employee) => ({
      ...common(employee),
      dateFinRegime: employee.coverEnd ?? null,
      topPortabilite: employee.situation === 'portability' ? 'O' : 'N',
      radiation: 'Fin de contrat de travail',
      etatDemande: 'FINALISEE',
    }),
    columns: { ...names, dateFinRegime: 'Date de fin de garantie', topPortabilite: 'Portabilité' },
  },
  portabilites: {
    holds: isOneOf('portability'),
    // Portability starts on the day the cover ends, and a coverEnd of "2024-06-30" gives
    // "2025-06-30" as its end. portabilityEnd is declared further down, which works because rows
    // are built after the module has loaded.
    row: (employee) => ({
      ...common(employee),
      dateDebPortabilite: employee.coverEnd ?? null,
      dateFinPortabilite: portabilityEnd(employee),
      dateFinRegime: employee.coverEnd ?? null,
    }),
    columns: {
      ...names,
      dateDebPortabilite: 'Date de début de portabilité',
      dateFinPortabilite: 'Date de fin de portabilité',
    },
  },
  tous: {
    holds: () => true,
    // Uses currentStatus where the other lists use the exact label, so a 'finalized' employee
    // reads "Affilié" here and "Finalisée" in the finalized list.
    row: (employee) => ({
      ...common(employee),
      status: currentStatus(employee),
      dateFinRegime: employee.coverEnd ?? null,
      topPortabilite: employee.situation === 'portability' ? 'O' : 'N',
      idDemandeWeb: employee.requestId,
      finalizedDisp: employee.situation === 'exempted',
      ...flagsOf(employee),
    }),
    columns: { ...names, status: 'Statut', dateFinRegime: 'Date de fin de garantie' },
  },
};

/** A year after the cover's end. */
export const portabilityEnd = ({ coverEnd }: Employee): string | null =>
  coverEnd ? `${Number(coverEnd.slice(0, 4)) + 1}${coverEnd.slice(4)}` : null;
