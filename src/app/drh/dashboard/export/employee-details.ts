import { convertDate, convertInDateObject } from '@app/core/reference/dates';
import { formatSecuNumber } from '@app/core/reference/social-security-number';

/** What the back office knows of one employee. Any field may be missing; days are "YYYY-MM-DD". */
export interface EmployeeDetailsRecord {
  /** 15 characters; some back offices write them as a number. */
  numSS?: string | number;
  firstName?: string;
  lastName?: string;
  /** Their number at the company. */
  numMatricule?: string;
  birthDate?: string;
  societyEntryDate?: string;
  endingWarrantyDate?: string;
  dateEffetContrat?: string;
  actualStatus?: string;
  localAddress?: EmployeeAddress;
  remoteAddress?: EmployeeAddress;
  codPays?: string;
  societyName?: string;
  warranty?: string;
  teletransmission?: number | string | null;
  beneficiaries?: string;
  /** Of the online enrolment, for the decisions on it. */
  idDemandeWeb?: string | number;
  adh?: boolean;
  askForSurvalidation?: boolean;
  askForMembershipRequestReminder?: boolean;
  onGoingAdh?: boolean;
  historic?: EmployeeHistory | null;
}

export interface EmployeeAddress {
  voie?: string;
  codePostale?: string;
  bureauDistributeur?: string;
  pays?: string;
}

interface EmployeeHistory {
  date?: string;
  dateLastRelance?: string;
  nbRelances?: number;
  preAdhType?: string;
  /** Movements by day. */
  mouvements?: Record<string, string[]>;
  portDateDeb?: string;
  portDateFin?: string;
  portEffectiveTime?: string;
  portTheoricTime?: string;
  dispenseAdhCouvPeriod?: string;
  dispenseAdhDateDeb?: string;
  dispenseAdhMotif?: string;
  /** Reason and end of the current exemption. */
  dispAdhModif?: string;
  dispAdhCouvPeriod?: string;
}

export interface TimelineEntry {
  label: string;
  value: string | number;
}

/** Only lists with an entry are there. */
export interface EmployeeTimeline {
  globalInfosList?: TimelineEntry[];
  mouvementList?: TimelineEntry[];
  portabiliteList?: TimelineEntry[];
  dispenseList?: TimelineEntry[];
}

export interface EmployeeDetails extends EmployeeDetailsRecord {
  numSSFormatted?: string;
  birthDateFormatted?: string;
  societyEntryDateFormatted?: string;
  endingWarrantyDateFormatted?: string;
  timeline: EmployeeTimeline;
}

/** "DD/MM/YYYY" of a day that a time may follow; nothing for any other text. */
export const shownDay = (day: string): string =>
  convertDate(convertInDateObject(day), 'DD-MM-YYYY', '/');

/** Adds what the employee's sheet shows; `translate` gives the labels of the history. */
export function employeeDetails(
  record: EmployeeDetailsRecord,
  translate: (key: string) => string,
): EmployeeDetails {
  const { numSS, birthDate, societyEntryDate, endingWarrantyDate, historic } = record;
  return {
    ...record,
    ...(numSS && { numSSFormatted: formatSecuNumber(String(numSS)) }),
    ...(birthDate && { birthDateFormatted: shownDay(birthDate) }),
    ...(societyEntryDate && { societyEntryDateFormatted: shownDay(societyEntryDate) }),
    ...(endingWarrantyDate && { endingWarrantyDateFormatted: shownDay(endingWarrantyDate) }),
    timeline: historic ? timelineOf(historic, translate) : {},
  };
}

type HistoryField = Exclude<keyof EmployeeHistory, 'mouvements'>;

const days: HistoryField[] = [
  'date',
  'dateLastRelance',
  'portDateDeb',
  'portDateFin',
  'dispenseAdhDateDeb',
];

function timelineOf(
  history: EmployeeHistory,
  translate: (key: string) => string,
): EmployeeTimeline {
  const entries = (...fields: HistoryField[]) =>
    fields.flatMap((field) => {
      const value = history[field];
      if (!value) return [];
      const label = translate(`drh.employeeSheet.historic.${field}`);
      return { label, value: days.includes(field) ? shownDay(String(value)) : value };
    });
  const lists: Required<EmployeeTimeline> = {
    globalInfosList: entries('date', 'dateLastRelance', 'nbRelances', 'preAdhType'),
    mouvementList: Object.entries(history.mouvements ?? {}).flatMap(([day, movements]) =>
      movements.map((label) => ({ label, value: shownDay(day) })),
    ),
    portabiliteList: entries('portDateDeb', 'portDateFin', 'portEffectiveTime', 'portTheoricTime'),
    dispenseList: entries('dispenseAdhCouvPeriod', 'dispenseAdhDateDeb', 'dispenseAdhMotif'),
  };
  return Object.fromEntries(Object.entries(lists).filter(([, list]) => list.length));
}
