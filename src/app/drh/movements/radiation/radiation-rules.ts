import { NgbDate, type NgbCalendar } from '@ng-bootstrap/ng-bootstrap/datepicker';
import { type PickedDay, formatDate, pickedDay } from '@app/core/reference/dates';
import { parseDateValue } from '@app/ui/validators/parse-date-value';
import type { FoundEmployee } from '../lookup/found-employee';

/** Reasons to end a cover, with their translation keys, in the order of the list. */
export const radiationReasons = {
  autre: 'Autre',
  conge_parental_education: "Congé parental d'éducation",
  conge_sabbatique: 'Congé sabbatique',
  conge_sans_solde: 'Congé sans solde',
  deces: 'Décès',
  demission: 'Démission',
  demission_legitime: 'Démission légitime',
  licenciement: 'Licenciement',
  licenciement_inaptitude_avec_invalidite:
    'Licenciement suite à une inaptitude au travail avec invalidité',
  licenciement_inaptitude_sans_invalidite:
    'Licenciement suite à une inaptitude au travail sans invalidité',
  mutation: 'Mutation inter-groupe',
  retraite: 'Retraite',
  rupture_conventionnelle: 'Rupture conventionnelle',
};

export type RadiationReason = keyof typeof radiationReasons;

const endOfContract = 'Date de rupture du contrat de travail';
const dateLabels: Partial<Record<RadiationReason, string>> = {
  mutation: 'Date de la mutation',
  deces: 'Date du décès',
  rupture_conventionnelle: endOfContract,
  retraite: endOfContract,
  licenciement_inaptitude_sans_invalidite: endOfContract,
  licenciement_inaptitude_avec_invalidite: endOfContract,
  demission: endOfContract,
  licenciement: endOfContract,
  conge_parental_education: 'Date de suspension du contrat de travail',
};

export const dateLabelOf = (reason: RadiationReason | ''): string =>
  (reason && dateLabels[reason]) || "Date d'effet";

const withoutPortability = [
  'deces',
  'mutation',
  'demission',
  'conge_sabbatique',
  'conge_parental_education',
];

interface Circumstances {
  reason: RadiationReason | '';
  goPortability: string | null;
  isBenefits: boolean;
  isSandrel: boolean;
  /** The employee is exempted from the plan. */
  dispense: boolean;
}

/** Which questions the reason calls for, beside those that are always asked. */
export function radiationQuestions(asked: Circumstances) {
  const { reason, isBenefits, isSandrel, dispense } = asked;
  const leavesAlive = reason !== 'deces' && reason !== 'mutation';
  const goPortability = !withoutPortability.includes(reason) && !isBenefits && !dispense;
  return {
    mutationSociety: reason === 'mutation',
    reasonOther: reason === 'autre',
    radiationCertificate: leavesAlive,
    keepWarranty: leavesAlive && !isSandrel && !isBenefits,
    goPortability,
    portabilityDuration: goPortability && asked.goPortability === '1',
  };
}

export interface RadiationPeriod {
  /** First and last day on which the cover can end. */
  min: PickedDay;
  max: PickedDay;
  /** Exempted employees cannot leave the plan before they enter it: the day, ready to show. */
  planEntry?: string;
  /** They enter it too late for a request today. */
  isImpossible?: boolean;
}

/** Three months on either side of today, unless an exempted employee enters the plan in these days. */
export function radiationPeriod(
  calendar: NgbCalendar,
  { dispense, entreeDateRegime }: Pick<FoundEmployee, 'dispense' | 'entreeDateRegime'>,
): RadiationPeriod {
  const today = calendar.getToday();
  const period = { min: calendar.getPrev(today, 'm', 3), max: calendar.getNext(today, 'm', 3) };
  const entry = dispense ? parseDateValue(entreeDateRegime) : null;
  const entryDay = entry && NgbDate.from(pickedDay(entry));
  if (!entry || !entryDay || entryDay.before(calendar.getPrev(today, 'd', 91))) return period;
  const isImpossible = entryDay.after(calendar.getNext(today, 'd', 91));
  return { ...period, min: entryDay, planEntry: formatDate(entry), isImpossible };
}
