/*
 * Exports a company's employees as tab-separated text under an Excel content type, and
 * acknowledges requests for a periodic export with a bare true once the company is checked.
 */
import type { FastifyInstance } from 'fastify';
import { employeesOf } from '../employees.ts';
import { companyOf } from '../hr-account.ts';

interface PresenceRequest {
  idHwe: string;
  idFirme: string;
}

export function presenceExportRoutes(app: FastifyInstance): void {
  const path = '/backoffice/api/ktb';

  app.post<{ Body: PresenceRequest }>(
    `${path}/immediate/etats-de-presence`,
    async (request, reply) => {
      const { idHwe, idFirme } = request.body;
      // The order of the fields has to match the header line below. Without employees the file
      // holds just that header.
      const rows = employeesOf(companyOf(request, idHwe).id, idFirme).map(
        ({ person, internalNumber, situation, since }) =>
          [person.lastname, person.firstname, internalNumber, situation, since].join('\t'),
      );
      // Spreadsheet programs take the mark at the start for the encoding.
      const text = `\ufeff${['Nom\tPrénom\tMatricule\tStatut\tDate', ...rows].join('\r\n')}`;
      return reply.type('application/vnd.ms-excel').send(Buffer.from(text));
    },
  );

  app.post<{ Body: PresenceRequest }>(`${path}/periodic/etats-de-presence`, (request, reply) => {
    companyOf(request, request.body.idHwe);
    // Fastify sends a string unchanged once the type is set, so the client receives the JSON value
    // true.
    return reply.type('application/json').send('true');
  });
}
