/*
 * Turns a family's reimbursements into monthly statements, first as a list of names and then as
 * the document behind one name. Nothing is stored: the month is written into the file name and
 * read back from it, so the name built by statementsOf and the pattern in statementPdf must stay
 * in step.
 */
import type { Family } from '../../people.ts';
import { frenchDate } from '../../tools/calendar.ts';
import { pdf } from '../../tools/pdf.ts';
import { type Reimbursement, reimbursementsOf } from './reimbursements.ts';

const monthOf = ({ paidOn }: Reimbursement) => paidOn.slice(0, 7);

/** One statement for each month in which something was paid, dated from its last payment. */
export function statementsOf(family: Family) {
  const lastPayments = new Map<string, string>();
  // The lines come newest first, so the first one seen of a month holds its last payment, and the
  // statements come out newest first too.
  for (const line of reimbursementsOf(family)) {
    if (!lastPayments.has(monthOf(line))) lastPayments.set(monthOf(line), line.paidOn);
  }
  return Array.from(lastPayments, ([month, dateDecompte]) => ({
    dateDecompte,
    nomPDF: `Décompte ${month}.pdf`,
  }));
}

/**
 * Ten characters wide, to stand under the headings in table: 3000 becomes 30,00 after five spaces.
 */
const euros = (cents: number) => (cents / 100).toFixed(2).replace('.', ',').padStart(10);

/**
 * Cutting the act at 26 characters keeps two spaces before the amounts. A name over 10 characters
 * is not cut and shifts the rest.
 */
const row = (date: string, name: string, what: string, amounts: string) =>
  `${date.padEnd(12)}${name.padEnd(10)}${what.slice(0, 26).padEnd(28)}${amounts}`;

function table(title: string, lines: Reimbursement[]): string[] {
  const sum = (part: 'cost' | 'social' | 'plan') =>
    lines.reduce((total, line) => total + line[part], 0);
  return [
    title,
    '',
    row('Soin du', 'Pour', 'Acte', '   Dépense Séc. soc.  Quorvane'),
    ...lines.map((line) =>
      row(
        frenchDate(line.careDate),
        line.person.firstname,
        line.label,
        euros(line.cost) + euros(line.social) + euros(line.plan),
      ),
    ),
    row('Total', '', '', euros(sum('cost')) + euros(sum('social')) + euros(sum('plan'))),
    '',
  ];
}

/** The statement's PDF in Base64, or nothing when there is none of that name. */
export function statementPdf(family: Family, nomPDF: string): string | undefined {
  const month = /^Décompte (\d{4}-\d{2})\.pdf$/.exec(nomPDF)?.[1];
  // A name that does not match leaves month undefined, which equals no line's month.
  const lines = reimbursementsOf(family).filter((line) => monthOf(line) === month);
  if (!month || !lines.length) return undefined;

  const [member] = family.people;
  const toThirdParty = ({ payment }: Reimbursement) => payment === 'third party';
  return pdf(`Décompte de ${month.split('-').reverse().join('/')}`, [
    `${member.firstname} ${member.lastname}, contrat ${family.idAdherent}`,
    '',
    ...table(
      'Versé sur votre compte ou par chèque',
      lines.filter((line) => !toThirdParty(line)),
    ),
    ...table('Versé aux professionnels de santé', lines.filter(toThirdParty)),
  ]);
}
