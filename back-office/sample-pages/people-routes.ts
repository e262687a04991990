/*
 * Lists everybody in the sample families in one flat array, under French field names, from the
 * current data, so changes made by other calls show.
 */
import type { FastifyInstance } from 'fastify';
import { accountOf } from '../login/sessions.ts';
import { families } from '../samples.ts';

/** What the sample pages list. */
export function peopleRoutes(app: FastifyInstance): void {
  app.get('/backoffice/api/samples/people', (request) => {
    accountOf(request);
    return families.now.flatMap(({ people }) =>
      people.map(({ lastname, firstname, birthdate }) => ({
        nom: lastname,
        prenom: firstname,
        dateNaissance: birthdate,
      })),
    );
  });
}
