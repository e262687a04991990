/*
 * Gives the member area its map key and the specialities to search for, chosen by the partner
 * network of the family behind the request and by the language in the address.
 */
import type { FastifyInstance } from 'fastify';
import { accountOf, familyOf } from '../../../login/sessions.ts';
import { jsonText } from '../../../tools/json-text.ts';
import { specialitiesOf } from './specialities.ts';

export function networkRoutes(app: FastifyInstance): void {
  app.get('/backoffice/api/geolocation/kalivia/key', (request, reply) => {
    accountOf(request);
    return jsonText(reply, 'example-map-key');
  });

  app.get<{ Params: { lang: string } }>(
    '/backoffice/api/geolocation/speciality/:lang/get',
    (request) => specialitiesOf(familyOf(request).partnerNetwork, request.params.lang),
  );
}
