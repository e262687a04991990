/*
 * Registers one GET route for each entry of movementLists, plus one POST route that exports any of
 * those lists as a spreadsheet. Both kinds settle the company from the request, filter its
 * employees with the list's own test and map them to rows. The export then narrows the rows by the
 * search and lays them out by the list's columns.
 */
import type { FastifyInstance } from 'fastify';
import { frenchDate, isoDate } from '../../tools/calendar.ts';
import { plainName } from '../../tools/plain-name.ts';
import { Refusal } from '../../tools/refusal.ts';
import { sendSpreadsheet } from '../../tools/spreadsheet.ts';
import { employeesOf } from '../employees.ts';
import { companyOf } from '../hr-account.ts';
import { movementLists } from './movement-lists.ts';

/**
 * An empty string means that the criterion is not used.
 */
interface ExportRequest {
  startDate: string;
  endDate: string;
  listType: string;
  nom: string;
  numSS: string;
  idHwe: string;
  idFirme: string;
}

/** The HR manager's lists of employees who join, change or leave, and their spreadsheets. */
export function movementRoutes(app: FastifyInstance): void {
  const path = '/backoffice/api/ktb';
  for (const [name, { holds, row }] of Object.entries(movementLists)) {
    // The one list whose address differs from its key.
    const address = name === 'finalized' ? 'adhesions/finalized' : name;
    app.get<{ Params: { companyId: string } }>(`${path}/${address}/:companyId`, (request) => ({
      values: employeesOf(companyOf(request, request.params.companyId).id).filter(holds).map(row),
      timestamp: frenchDate(isoDate(new Date()), '.'),
    }));
  }

  app.post<{ Body: ExportRequest }>(`${path}/export`, (request, reply) => {
    const { startDate, endDate, listType, nom, numSS, idHwe, idFirme } = request.body;
    // The export has its own name for the finalized list; the other names must be keys of
    // movementLists, or the request ends with 400.
    const list = movementLists[listType === 'adhesionsfinalisees' ? 'finalized' : listType];
    if (!list) throw new Refusal(400, { message: 'Unknown list' });
    // ISO dates sort as text, so plain string comparison is enough. The pattern keeps labels and
    // null out, and an empty endDate becomes "9999", which leaves the period open.
    const isInPeriod = (text: unknown) =>
      /^\d{4}-/.test(String(text)) &&
      String(text) >= startDate &&
      String(text) <= (endDate || '9999');
    // The last name stands on both sides of the first name, so "Martin Paul" and "Paul Martin"
    // both match. Any date in the row may fall in the period, not one particular field.
    const isSought = ({ nomFamille, prenom, ...row }: ReturnType<typeof list.row>) =>
      (nom && plainName(`${nomFamille} ${prenom} ${nomFamille}`).includes(plainName(nom))) ||
      (numSS && String(row['numSS']).includes(numSS)) ||
      ((startDate || endDate) && Object.values(row).some(isInPeriod));
    const isSearch = nom || numSS || startDate || endDate;
    // As on the screen, a name and a period find whom either of them means.
    const rows = employeesOf(companyOf(request, idHwe).id, idFirme)
      .filter(list.holds)
      .map(list.row)
      .filter((row) => !isSearch || isSought(row));
    // The title row and the cells both follow these entries, which keeps them aligned.
    const columns = Object.entries(list.columns);
    return sendSpreadsheet(reply, 'Liste', [
      columns.map(([, title]) => title),
      ...rows.map((row) => columns.map(([field]) => String(row[field] ?? ''))),
    ]);
  });
}
