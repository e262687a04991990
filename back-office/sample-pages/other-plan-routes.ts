import type { FastifyInstance } from 'fastify';
import { accountOf } from '../login/sessions.ts';

/** Takes what the sample form sends. */
export function otherPlanRoutes(app: FastifyInstance): void {
  app.post('/backoffice/api/samples/other-plan', (request) => {
    accountOf(request);
    return {};
  });
}
