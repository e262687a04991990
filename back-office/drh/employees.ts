import type { RecordAddress } from '../../src/app/records/enrolment/membership-record.ts';
import { members } from '../employeeArea/sample-people.ts';
import { enrolments } from '../membership/enrolments.ts';
import { invitedEmployees } from '../membership/sample-people.ts';
import { type Person, person } from '../people.ts';
import { daysFromNow } from '../tools/calendar.ts';
import { kept } from '../tools/kept.ts';
import { plainName } from '../tools/plain-name.ts';
import { seededRandom } from '../tools/random.ts';
import { companies, employer, pensionOnlyCompany } from './companies.ts';
import { type Level, firmsOf } from './structure.ts';

/** Where somebody stands with the company's health cover. Everybody is in one of these. */
export type Situation =
  | 'notStarted'
  | 'underWay'
  | 'refused'
  | 'toValidate'
  | 'finalized'
  | 'baseContract'
  | 'covered'
  | 'exemptionUnderWay'
  | 'exempted'
  | 'portability'
  | 'left';

/** An employee as HR managers meet them: every figure, list and sheet of the HR space is made of these. */
export interface Employee {
  companyId: string;
  firmId: string;
  /** The level of the company's structure that they belong to, at or below the firm. */
  levelId: string;
  person: Person;
  memberNumber: string;
  /** Their number at the company. */
  internalNumber: string;
  /** Of their online enrolment. */
  requestId: string;
  situation: Situation;
  /** Last step of the enrolment that was saved, from 0 to 5. */
  savedStep: number;
  /** Days as "YYYY-MM-DD". */
  invitedOn: string;
  joinedOn: string;
  since: string;
  coverStart: string;
  coverEnd?: string;
  /** HR reminds somebody once a day at most. */
  remindedOn?: string;
  /** What HR has asked to change, and when. */
  change?: { text: string; day: string };
  /** Not everybody has one. */
  email: string;
  address: RecordAddress;
  addressAbroad?: RecordAddress;
}

const firstNames: [string, 'M' | 'F'][] = [
  ['Camille', 'F'],
  ['Hélène', 'F'],
  ['Aïcha', 'F'],
  ['Margaux', 'F'],
  ['Chloé', 'F'],
  ['Solène', 'F'],
  ['Jean-Marc', 'M'],
  ['Rémi', 'M'],
  ['Yanis', 'M'],
  ['Loïc', 'M'],
  ['François', 'M'],
  ['Mathieu', 'M'],
];
const lastNames = [
  'Abadie',
  'Bertin',
  'Chevalier',
  'Da Silva',
  'Dubois',
  'Étienne',
  'Fournier',
  'Girard',
  'Hamel',
  'Jacquet',
  'Kaya',
  'Lefèvre',
  'Le Goff',
  'Mercier',
  'N’Diaye',
  'Ollivier',
  'Perrin',
  'Quéré',
  'Renard',
  'Schmitt',
  'Tessier',
  'Vasseur',
  'Weber',
  'Zeller',
];

/** How many of the generated employees of a company are in each situation. */
const crowds: Record<string, Partial<Record<Situation, number>>> = {
  [employer.id]: {
    notStarted: 31,
    underWay: 52,
    refused: 6,
    toValidate: 9,
    finalized: 74,
    baseContract: 9,
    covered: 290,
    exemptionUnderWay: 3,
    exempted: 18,
    portability: 10,
    left: 14,
  },
  [companies[1].id]: { underWay: 4, finalized: 11, covered: 38, exempted: 2, left: 1 },
  [companies[2].id]: { notStarted: 2, underWay: 3, finalized: 5, covered: 16, toValidate: 1 },
  [pensionOnlyCompany.id]: { covered: 24 },
};

const home = {
  voie: '12 RUE DES LILAS',
  codePostale: '59000',
  bureauDistributeur: 'LILLE',
  pays: 'FRANCE',
};
const homeAbroad = {
  voie: 'CALLE MAYOR 8',
  codePostale: '28013',
  bureauDistributeur: 'MADRID',
  pays: 'ESPAGNE',
};

const changes = ['Ajout d’un enfant', 'Ajout d’un conjoint', 'Changement de formule'];

const stepsDone: Partial<Record<Situation, (random: () => number) => number>> = {
  notStarted: () => 0,
  exemptionUnderWay: () => 1,
  underWay: (random) => 1 + Math.floor(random() * 4),
};

function crowdOf(companyId: string): Employee[] {
  const random = seededRandom(Number(companyId));
  const pick = <T>(list: readonly T[]) => list[Math.floor(random() * list.length)];
  const firms = firmsOf(companyId);
  return Object.entries(crowds[companyId])
    .flatMap(([situation, count]) => Array<Situation>(count).fill(situation as Situation))
    .map((situation, index) => {
      const [firstname, sex] = pick(firstNames);
      const year = 1961 + Math.floor(random() * 42);
      const month = String(1 + Math.floor(random() * 12)).padStart(2, '0');
      const someone = {
        ...person('', sex, `${year}-${month}-1${index % 10}`, '59350', '000'),
        firstname,
        lastname: pick(lastNames),
      };
      // The rank makes each number the only one of its kind.
      const rank = String(100 + index).padStart(6, '0');
      someone.inseeNumber = `${someone.inseeNumber.slice(0, 5)}59${rank}`;
      const savedStep = stepsDone[situation]?.(random) ?? 5;
      return employee(companyId, pick(firms), someone, situation, index, savedStep);
    });
}

function employee(
  companyId: string,
  firm: Level,
  someone: Person,
  situation: Situation,
  index: number,
  savedStep = 5,
): Employee {
  const age = (index * 7) % 90;
  const isCovered = ['covered', 'portability', 'left'].includes(situation);
  const hasEnd = ['portability', 'left'].includes(situation);
  const requestId = Number(companyId) * 10_000 + index;
  const invitedOn = daysFromNow(-age - 20 - (isCovered ? 400 : 0));
  const since = daysFromNow(-age);
  const email = `${plainName(someone.firstname)}.${plainName(someone.lastname)}@exemple.fr`;
  return {
    companyId,
    firmId: firm.idStructure,
    levelId: (firm.children[index % (firm.children.length || 1)] ?? firm).idStructure,
    person: someone,
    memberNumber: String(700_000_000 + Number(companyId) * 1000 + index),
    internalNumber: String(2000 + index),
    requestId: String(requestId),
    situation,
    savedStep,
    invitedOn,
    joinedOn: invitedOn,
    since,
    coverStart: daysFromNow(isCovered ? -age - 380 : 10 - age),
    ...(hasEnd && { coverEnd: since }),
    ...(situation === 'covered' &&
      requestId % 12 === 0 && {
        change: { text: changes[(requestId / 12) % changes.length], day: since },
      }),
    email: isCovered && requestId % 9 === 4 ? '' : email.toLowerCase(),
    address: home,
    ...(requestId % 10 === 3 && { addressAbroad: homeAbroad }),
  };
}

/** Somebody whom HR has just registered: nothing is known of them but what HR has typed. */
export function newEmployee(
  companyId: string,
  someone: Person,
  levelId: string | undefined,
  typed: Pick<Employee, 'joinedOn' | 'coverStart' | 'internalNumber' | 'email' | 'address'>,
): Employee {
  const firms = firmsOf(companyId);
  const firm = firms.find(({ idStructure }) => levelId?.startsWith(idStructure)) ?? firms[0];
  const created = employee(companyId, firm, someone, 'notStarted', employees.now.length, 0);
  const today = daysFromNow(0);
  return {
    ...created,
    levelId: levelId ?? created.levelId,
    // Whoever has no member number yet is found by that of their company.
    memberNumber: typed.internalNumber || created.memberNumber,
    invitedOn: today,
    since: today,
    addressAbroad: undefined,
    ...typed,
  };
}

/** People who can sign in themselves, as their employer sees them. */
function knownPeople(): Employee[] {
  const [firm] = firmsOf(employer.id);
  const covered = members.map(({ family }, index) => {
    const situation = family.struckOff ? 'left' : family.inPortability ? 'portability' : 'covered';
    return employee(employer.id, firm, family.people[0], situation, 900 + index);
  });
  const invited = invitedEmployees.flatMap(({ enrolment }, index) => {
    if (!enrolment) return [];
    const { companyId = employer.id, people, savedStep } = enrolment;
    const [itsFirm] = firmsOf(companyId);
    if (!itsFirm) return [];
    const situation = savedStep ? 'underWay' : 'notStarted';
    return employee(companyId, itsFirm, people[0], situation, 950 + index, savedStep);
  });
  return [...covered, ...invited];
}

export const employees = kept(() => [...knownPeople(), ...Object.keys(crowds).flatMap(crowdOf)]);

/** Whoever fills in an enrolment, HR included, brings its employee further. */
function followEnrolment(employee: Employee): void {
  const savedStep = enrolments.now.get(employee.person.inseeNumber)?.misc?.state;
  if (savedStep && employee.situation === 'notStarted') employee.situation = 'underWay';
  if (savedStep && employee.situation === 'underWay') employee.savedStep = Number(savedStep);
}

/** The employees of a company, or of one of its firms. */
export function employeesOf(companyId: string, firmId = ''): Employee[] {
  employees.now.forEach(followEnrolment);
  return employees.now.filter(
    (someone) =>
      Number(someone.companyId) === Number(companyId) && (!firmId || someone.firmId === firmId),
  );
}
