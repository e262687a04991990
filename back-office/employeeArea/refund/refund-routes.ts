import type { FastifyInstance } from 'fastify';
import { familyOf } from '../../login/sessions.ts';

export function refundRoutes(app: FastifyInstance): void {
  app.post('/zeph/reimbursementsV2', (request) => {
    familyOf(request);
    return { prestations: [], cleDernierePrestation: { dateRemboursement: '' } };
  });
}
