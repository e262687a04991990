import { addDays, daysFromNow, frenchDate, isoDate } from '../../tools/calendar.ts';
import { kept } from '../../tools/kept.ts';
import { companies, employer, pensionOnlyCompany } from '../companies.ts';
import { type Employee, employeesOf } from '../employees.ts';
import { findLevel } from '../structure.ts';

/** A disability or death claim of an employee. */
export interface Claim {
  employee: Employee;
  /** Digits, some with leading zeros. */
  number: string;
  /** First day of the stoppage, "YYYY-MM-DD". */
  day: string;
  /** "INCA" unable to work, "INVAL" disabled, "DC" dead, "COLL" collective. */
  type: string;
  /** "OUVERT", "CLOS" or "SSUITE". */
  state: string;
  /** Names of the documents that are awaited. */
  documents: string[];
  payments: number;
}

const certificate = "Avis d'arrêt de travail";
const medicalCertificate = 'A m c Attestation médicale confidentielle';

/** Days back, type, state, awaited documents and payments of each claim. */
const claimsByCompany: [string, [number, string, string, string[], number][]][] = [
  [
    employer.id,
    [
      [34, 'INCA', 'OUVERT', [certificate, 'Bulletins de salaire'], 0],
      [61, 'INCA', 'OUVERT', [medicalCertificate], 1],
      [75, 'DC', 'OUVERT', ['Acte de décès'], 0],
      [118, 'INCA', 'OUVERT', [], 3],
      [140, 'COLL', 'OUVERT', [], 0],
      [201, 'INVAL', 'OUVERT', [], 6],
      [233, 'INCA', 'CLOS', [], 4],
      [260, 'INCA', 'SSUITE', ['Bulletins de salaire'], 0],
      [312, 'INCA', 'CLOS', [], 8],
      [377, 'INVAL', 'CLOS', [], 12],
      [404, 'INCA', 'CLOS', [certificate], 2],
      [520, 'DC', 'CLOS', [], 1],
      [655, 'INCA', 'CLOS', [], 5],
    ],
  ],
  [
    companies[1].id,
    [
      [20, 'INCA', 'OUVERT', [certificate], 0],
      [48, 'INCA', 'OUVERT', [], 1],
      [190, 'INVAL', 'OUVERT', [], 5],
      [290, 'INCA', 'CLOS', [], 3],
    ],
  ],
  [
    pensionOnlyCompany.id,
    [
      [12, 'INCA', 'OUVERT', [certificate], 0],
      [88, 'DC', 'OUVERT', [], 1],
    ],
  ],
];

/** Who can have a claim. The first of them are kept for declarations. */
const insuredOf = (companyId: string) =>
  employeesOf(companyId).filter(({ situation }) => situation === 'covered');

/** Employees of the first company whose declaration goes each its own way. */
export const declared = () => {
  const [withoutClaim, withClaim, withLaterPlan, withClosedPlan] = insuredOf(employer.id);
  return { withoutClaim, withClaim, withLaterPlan, withClosedPlan };
};
/** The day for which `withClaim` has a claim already. */
export const claimedDay = '2026-03-02';

export const claims = kept((): Claim[] => [
  {
    employee: declared().withClaim,
    number: '0000700',
    day: claimedDay,
    type: 'INCA',
    state: 'OUVERT',
    documents: [],
    payments: 2,
  },
  ...claimsByCompany.flatMap(([companyId, rows]) =>
    rows.map(([age, type, state, documents, payments], index) => ({
      employee: insuredOf(companyId)[4 + index * 2],
      number: String(Number(companyId) * 100 + index).padStart(7, '0'),
      day: daysFromNow(-age),
      type,
      state,
      documents,
      payments,
    })),
  ),
]);

/** The claims of a company, or of a level of its structure and what is below it. */
export const claimsOf = (companyId: string, levelId = ''): Claim[] =>
  claims.now.filter(
    ({ employee }) => employee.companyId === companyId && employee.levelId.startsWith(levelId),
  );

export const awaitsDocuments = ({ state, documents }: Claim): boolean =>
  state === 'OUVERT' && documents.length > 0;

/** Field names as in the back office's list. */
export function claimRecord(claim: Claim) {
  const { employee, number, day, type, state, documents } = claim;
  const { person, companyId, firmId, internalNumber } = employee;
  return {
    numSinistre: number,
    dateSinistre: frenchDate(day),
    nomAssure: person.lastname.toUpperCase(),
    prenomAssure: person.firstname.toUpperCase(),
    inseeAssure: person.inseeNumber,
    typeSinistre: type,
    etat: state,
    topPiece: documents.length ? 'O' : 'N',
    // The oldest claims were filed without.
    ...(Number(number) % 10 !== 4 && { clastArgt: internalNumber }),
    idFirme: firmId,
    nomFirme: findLevel(companyId, firmId)?.libelleStructure ?? '',
  };
}

/** Field names as in the gateway's answer. */
export function claimDetails(claim: Claim) {
  const { employee, day, state, documents, payments } = claim;
  const opened = new Date(`${day}T12:00:00`);
  const later = (days: number) => isoDate(addDays(opened, days));
  const isPaid = payments > 0;
  return {
    dateDeclaration: frenchDate(later(6)),
    ...(claim.type === 'INVAL' && { dateInvalidite: frenchDate(day) }),
    ...(isPaid && {
      datePriseEnCharge: later(30),
      salaireBrut: 31200,
      montantIndemJournaliereSecuSociale: 42.74,
      montantPrestationCompagnie: 25.65,
    }),
    ...(state !== 'OUVERT' && { dateCloture: frenchDate(later(30 * (payments + 1))) }),
    dateNaissanceAssure: frenchDate(employee.person.birthdate),
    numInseeAssure: employee.person.inseeNumber,
    codeSociete: '01',
    pieces: documents.map((nomPiece) => ({ dateDemande: frenchDate(later(8)), nomPiece })),
    EltsFinIJ: Array.from({ length: payments }, (_, month) => ({
      periode: `${frenchDate(later(30 * month))} - ${frenchDate(later(30 * month + 29))}`,
      prestation: 769.5,
      dateRGLT: frenchDate(later(30 * month + 33)),
      typeRGLT: 'Virement',
    })),
  };
}
