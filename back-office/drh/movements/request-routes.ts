/*
 * Takes two requests from HR managers about an employee: ending the cover, and changing the
 * contract or family. Both settle the company, find the employee by number within it and write the
 * outcome on the employee object itself, in the fields from which the lists and the detail view
 * are built. The change request also records what was received and mails copies to those who asked
 * for one.
 */
import type { FastifyInstance } from 'fastify';
import { receivedRequests } from '../../employeeArea/message/received-requests.ts';
import { sendMail } from '../../login/mailbox.ts';
import { isoDate } from '../../tools/calendar.ts';
import { readMultipart } from '../../tools/multipart.ts';
import { Refusal } from '../../tools/refusal.ts';
import { employeesOf } from '../employees.ts';
import { companyOf, hrAccountOf } from '../hr-account.ts';

interface Termination {
  idHierarchy: string;
  numMtc: string;
  /** "YYYY-MM-DD" */
  dateSaisie: string;
  /** "O" when the employee keeps the cover for a while. */
  aniOrNani: string;
}

/** What nobody but the gateway should ever see. */
const secrets = ['passwordNelvora', 'loginNelvora', 'context'];

/** As the list of changes names them. */
const changes: Record<string, string> = {
  modification_contrat: 'Changement de formule',
  modification_identite: 'Changement d’identité',
  ajout_conjoint: 'Ajout d’un conjoint',
  ajout_partenaire: 'Ajout d’un partenaire',
  ajout_enfant: 'Ajout d’un enfant',
  radiation_conjoint: 'Retrait d’un conjoint',
  radiation_partenanire: 'Retrait d’un ayant droit',
  radiation_enfant: 'Retrait d’un enfant',
};

/** What HR managers ask for about an employee. */
export function requestRoutes(app: FastifyInstance): void {
  const path = '/backoffice/api/drh';

  app.post<{ Body: Termination }>(`${path}/radiation-salarie`, (request) => {
    const { idHierarchy, numMtc, dateSaisie, aniOrNani } = request.body;
    const { id } = companyOf(request, idHierarchy);
    // The test is for presence, so even an empty field is refused. The record of the employee
    // lookup carries two of these names, and a client that sends it back whole gets 400.
    const secret = secrets.find((field) => field in request.body);
    if (secret) throw new Refusal(400, { message: `${secret} must not be sent` });
    const employee = employeesOf(id).find(({ person }) => person.inseeNumber === numMtc);
    if (!employee) throw new Refusal(404, { message: 'Unknown employee' });
    // A filled coverEnd doubles as the mark of a termination already entered. Without this check a
    // second request would overwrite the first date and situation.
    if (employee.coverEnd) throw new Refusal(409, { message: 'Requested already' });
    employee.situation = aniOrNani === 'O' ? 'portability' : 'left';
    // One date serves as both the start of the new situation and the end of the cover.
    employee.since = employee.coverEnd = dateSaisie;
    return {};
  });

  app.post(`${path}/send-mail-modifications`, async (request) => {
    const { login } = hrAccountOf(request);
    const parts = await readMultipart(request);
    // Recorded before the checks below, so a request refused for a missing document is kept as
    // well.
    receivedRequests.now.push({ path: 'send-mail-modifications', parts });
    // A part that was not sent reads as an empty string, which the comparisons below treat as not
    // asked for.
    const textOf = (name: string) => parts.find(({ part }) => part === name)?.text ?? '';
    const { id } = companyOf(request, textOf('hierarchyId'));
    // Attachments are recognised by part names such as "files[0]".
    const hasFiles = parts.some(({ part }) => part.startsWith('files['));
    // Removing a child is the one type accepted without a document.
    if (!hasFiles && textOf('type') !== 'radiation_enfant') {
      throw new Refusal(400, { message: 'A document is missing' });
    }
    const number = textOf('socialSecurityNumber').slice(0, 13);
    const employee = employeesOf(id).find(({ person }) => person.inseeNumber === number);
    // Holds one change: a new request replaces the previous one. An unknown number does not stop
    // the request, and the copies still go out.
    if (employee) employee.change = { text: changes[textOf('type')], day: isoDate(new Date()) };
    // Each entry is an address, false or an empty string; the loop skips the last two.
    const copies = [
      textOf('notifyMe') === 'true' && login,
      textOf('notifyEmployee') === 'true' && textOf('employeeEmail'),
    ];
    for (const to of copies) {
      if (to) sendMail({ to, subject: 'Demande de modification', text: textOf('message') });
    }
    return {};
  });
}
