import type { FastifyInstance } from 'fastify';
import { accountOf } from '../../login/sessions.ts';

export function serviceRoutes(app: FastifyInstance): void {
  // The services of the expatriate edition; the others come with the application.
  app.get('/backoffice/api/categorie/qb/assisteur', (request) => {
    accountOf(request);
    return ['assistor', 'expatriation', 'medical', 'hospitalisation'];
  });
}
