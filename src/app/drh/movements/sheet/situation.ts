/*
 * Turns an employee's record into the labelled lines of the sheet, in the order of the array. One
 * helper keeps a row and puts a dash for a missing value, the other gives `false` so that the row
 * is dropped at the end. Addresses are split into lines of their own.
 */
import {
  type EmployeeAddress,
  type EmployeeDetails,
  shownDay,
} from '@app/drh/dashboard/export/employee-details';

export interface SheetRow {
  /** Translation key. */
  label: string;
  lines: string[];
}

interface Surroundings {
  isBenefits: boolean;
  /** Name of the country that the employee was sent to. */
  country?: string;
  translate: (key: string) => string;
}

/** Where the employee stands today, line by line. What is unknown has a dash, or no line at all. */
export function situationRows(
  employee: EmployeeDetails,
  { isBenefits, country, translate }: Surroundings,
): SheetRow[] {
  const { historic, localAddress, remoteAddress } = employee;
  // The `&&` keeps `shownDay` from being called without a date; the empty result then drops the
  // row.
  const endOfExemption = historic?.dispAdhCouvPeriod && shownDay(historic.dispAdhCouvPeriod);
  // `false` marks a row to leave out. The address row stays even with no lines, while the one
  // abroad needs a `remoteAddress`.
  const rows: (SheetRow | false)[] = [
    always('N° Sécurité sociale', employee.numSSFormatted),
    always("Identifiant du salarié dans l'entreprise", employee.numMatricule),
    always('Date de naissance', employee.birthDateFormatted),
    always("Date d'entrée dans l'entreprise", employee.societyEntryDateFormatted),
    always('Statut actuel', employee.actualStatus),
    ifKnown('Motif de dispense', historic?.dispAdhModif),
    ifKnown('Date de fin de garantie', employee.endingWarrantyDateFormatted),
    ifKnown('Date de fin de dispense', endOfExemption),
    { label: 'Adresse', lines: addressLines(localAddress) },
    !!remoteAddress && { label: "Adresse à l'étranger", lines: addressLines(remoteAddress) },
    ifKnown("Pays d'expatriation", country),
    always('Société', employee.societyName),
    always('Garanties', employee.warranty),
    !isBenefits &&
      always('Télétransmission pour le salarié', translate(teletransmission(employee))),
    always('Bénéficiaires', employee.beneficiaries),
  ];
  return rows.filter((row) => !!row);
}

/**
 * `||` gives an empty string the dash as well, not only undefined.
 */
const always = (label: string, value?: string): SheetRow => ({ label, lines: [value || '-'] });
const ifKnown = (label: string, value?: string) => !!value && always(label, value);

function addressLines(address?: EmployeeAddress | null): string[] {
  const { voie, codePostale, bureauDistributeur, pays } = address ?? {};
  // Filtering before the join avoids a stray space when the postcode or town is missing. With
  // '59000' and 'LILLE' the line is '59000 LILLE'; with neither it is empty and is dropped below.
  const lines = [voie, [codePostale, bureauDistributeur].filter(Boolean).join(' '), pays];
  return lines.filter((line) => !!line) as string[];
}

/** Translation key. While the enrolment is under way, nobody knows it yet. */
function teletransmission({ teletransmission, actualStatus }: EmployeeDetails): string {
  // The value may come as 1 or '1', so it is compared as text. Null and undefined become an empty
  // string and end in the default.
  switch (String(teletransmission ?? '')) {
    case '1':
      return actualStatus === 'Adhésion en cours.' ? 'drh.frais.employee.sheet' : 'active';
    case '0':
      return 'inactive';
    default:
      return '-';
  }
}
