/*
 * Answers for the service pages and for the description of the family's health network. A category
 * page joins the content found by its code with that network, while the expatriate pages come from
 * their own set of contents, in French and without a network. Both kinds get their records from
 * `serviceRecord`, and the handlers then bring them into the shape that each answer needs.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { accountOf, familyOf } from '../../../login/sessions.ts';
import { logoAddress } from '../../../outside/picture.ts';
import { Refusal } from '../../../tools/refusal.ts';
import { healthNetwork } from '../network/networks.ts';
import { benefitsContents, serviceContents, serviceRecord } from './service-contents.ts';

type CategoryRequest = FastifyRequest<{ Params: { id: string; lang: string } }>;

/**
 * The first two letters of the id choose the content, so "opf" and "ope" both find `op`. The
 * language comes from `lang` in the path, not from the third letter. `hasTeleconsultation` matters
 * only for the choice of the network.
 */
function category(request: CategoryRequest, hasTeleconsultation: boolean) {
  const { id, lang } = request.params;
  const content = serviceContents[id.slice(0, 2)];
  if (!content) throw new Refusal(404);
  const reseauSante = healthNetwork(familyOf(request), hasTeleconsultation);
  // Without a network the name is undefined and the record is built all the same. `description` is
  // taken out because the answer carries it as a list of one.
  const { description, ...record } = serviceRecord(content, lang, reseauSante?.nom);
  return { ...record, reseauSante, description: [description] };
}

const networkDescription = (lang: string, name: string, site: string) =>
  lang === 'en'
    ? {
        titre: 'Your health network',
        soustitre: `${name}, your partner for care at a fair price`,
        description: `<p>Opticians, dentists and hearing specialists have agreed on their prices with ${name}. More on ${site} or in <a href="${site}">its questions and answers</a>.</p>`,
      }
    : {
        titre: 'Votre réseau de soins',
        soustitre: `${name}, votre partenaire pour des soins au juste prix`,
        description: `<p>Opticiens, dentistes et audioprothésistes se sont engagés sur leurs prix avec ${name}. Pour en savoir plus : ${site} ou <a href="${site}">ses questions et réponses</a>.</p>`,
      };

export function serviceRoutes(app: FastifyInstance): void {
  // The services of the expatriate edition; the others come with the application.
  app.get('/backoffice/api/categorie/qb/assisteur', (request) => {
    accountOf(request);
    // Each of these keys is a valid `:code` for the route below.
    return Object.keys(benefitsContents);
  });

  app.get<{ Params: { code: string } }>(
    '/backoffice/api/categorie/qb/services/:code',
    (request) => {
      accountOf(request);
      const contents = benefitsContents[request.params.code];
      if (!contents) throw new Refusal(404);
      // The records start at index 1, behind a null: `assistor` gives null and then its two
      // records. A reader that starts at index 0 has to expect the null.
      return [null, ...contents.map((content) => serviceRecord(content, 'fr'))];
    },
  );

  const path = '/backoffice/api/categorie/type/:id/langue/:lang';
  app.get(path, (request: CategoryRequest) => category(request, false));
  app.get(`${path}/hasTeleconsultation/true`, (request: CategoryRequest) =>
    category(request, true),
  );

  app.get<{ Params: { lang: string } }>(
    '/backoffice/api/description/reseau/langue/:lang',
    (request, reply: FastifyReply) => {
      const network = healthNetwork(familyOf(request), false);
      // A family without a network gets an answer with no body, not a 404.
      if (!network) return reply.send();
      const site = 'https://www.reseau-sante.example/adherents';
      return {
        ...networkDescription(request.params.lang, network.nom, site),
        urlLogo: logoAddress(network.nom),
      };
    },
  );
}
