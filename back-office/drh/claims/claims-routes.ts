/*
 * Lists claims, gives the details of one and records the documents or messages sent about them.
 * Access follows the companies of the signed-in HR account, while claims.ts holds the data and
 * shapes the answers.
 */
import type { FastifyInstance } from 'fastify';
import { receivedRequests } from '../../employeeArea/message/received-requests.ts';
import { readMultipart } from '../../tools/multipart.ts';
import { Refusal } from '../../tools/refusal.ts';
import { companiesOf, companyOf, hrAccountOf } from '../hr-account.ts';
import { claimDetails, claimRecord, claims, claimsOf } from './claims.ts';

/** The claims of the companies that an HR manager looks after. */
export function claimsRoutes(app: FastifyInstance): void {
  app.post<{ Body: { idHierarchie: string; idSweb?: string } }>(
    '/backoffice/api/a8-drh-recherche-sinistres',
    (request) => {
      const { idHierarchie, idSweb } = request.body;
      const company = companyOf(request, idHierarchie);
      // The company's own `idSweb` stands for the whole company, so it becomes an empty prefix,
      // which matches every level.
      const list = claimsOf(company.id, idSweb === company.idSweb ? '' : idSweb);
      return { sinistres: list.map(claimRecord) };
    },
  );

  app.post<{ Body: { numSinistre?: string } }>('/zeph/detail-dossier-sinistre', (request) => {
    const own = companiesOf(hrAccountOf(request)).map(({ id }) => id);
    const claim = claims.now.find(({ number }) => number === request.body.numSinistre);
    // A claim of another company gets the same 404 as a number that does not exist, so the answer
    // does not reveal which it was.
    if (!claim || !own.includes(claim.employee.companyId)) {
      throw new Refusal(404, { message: 'No such claim' });
    }
    return claimDetails(claim);
  });

  app.post('/backoffice/api/mesEchanges/demandeSinistre', async (request) => {
    hrAccountOf(request);
    receivedRequests.now.push({ path: 'demandeSinistre', parts: await readMultipart(request) });
    return {};
  });
}
