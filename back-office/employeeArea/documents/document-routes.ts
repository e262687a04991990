/*
 * Serves the documents that members and HR accounts open, most of them PDFs generated on request
 * with the member's number and the names in the family. Each route decides whether its document
 * exists for the account or type asked for, refuses with 404 if not, and leaves the content to
 * documentFor. Some answers go through jsonText instead of being sent as a plain file.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { accountOf, familyOf } from '../../login/sessions.ts';
import { jsonText } from '../../tools/json-text.ts';
import { pdf } from '../../tools/pdf.ts';
import { Refusal } from '../../tools/refusal.ts';

const documents = '/backoffice/api/documents';

/** There is no guide "G" in English, and the death declaration "D" takes its time. */
const providentTitles: Record<string, string> = {
  B: 'Désignation de bénéficiaire',
  A: "Formulaire d'adhésion à la prévoyance",
  L: "Livret d'accueil prévoyance",
  E: "Déclaration d'incapacité de travail",
  M: 'Attestation médicale',
  D: 'Déclaration de décès',
  G: 'Guide de la prévoyance',
};

/**
 * Spread into single letters. The same list feeds the list of types and guards the route that
 * serves them.
 */
const benefitsTypes = [...'EFIKLNRUVWXZ'];
const namedDocuments = [
  'medelune_plaquette',
  'medelune_tarif',
  'medelune_ba',
  'bulletin_portabilite',
];

export function documentRoutes(app: FastifyInstance): void {
  // Reads the family from the request, not from the :login in the address, so that part of the
  // path does not choose whose document is made.
  const documentFor = (request: FastifyRequest, title: string) => {
    const { people, idAdherent } = familyOf(request);
    return pdf(title, [
      `Adhérent ${idAdherent}`,
      ...people.map(({ firstname, lastname }) => `${firstname} ${lastname}`),
    ]);
  };

  app.get(`${documents}/:login/carte`, (request, reply) => {
    // The sample family decides the outcome: 404 refuses, 204 answers without a body, and a family
    // without the setting gets the card.
    const { cardAnswer = 200 } = familyOf(request);
    if (cardAnswer === 404) throw new Refusal(404);
    if (cardAnswer === 204) return reply.code(204).send();
    return documentFor(request, 'Carte de tiers payant');
  });

  app.get(`${documents}/hr/:login/welcome`, (request) => {
    // Invited employees read it before they choose.
    if (!accountOf(request).spaces.includes('employee')) return pdf('Livret de garanties', []);
    // Reached by accounts with the 'employee' space alone; others have already received a booklet
    // without names.
    if (familyOf(request).withoutBooklet) throw new Refusal(404);
    return documentFor(request, 'Livret de garanties');
  });

  app.get(
    `${documents}/hr/carte/assistance/exist`,
    (request) => accountOf(request).benefits === true,
  );
  app.get(`${documents}/hr/carte/assistance`, (request) =>
    documentFor(request, "Carte d'assistance"),
  );

  app.get(`${documents}/hr/langue/fr`, (request) => {
    accountOf(request);
    return ['A', ...benefitsTypes].map((typeDoc) => ({ typeDoc }));
  });

  app.get<{ Params: { type: string; lang: string } }>(
    `${documents}/hr/prev/topDoc/:type/langue/:lang`,
    async (request, reply) => {
      const { type, lang } = request.params;
      const title = providentTitles[type];
      // An unknown letter is refused in any language, while "G" is refused in English alone: G/fr
      // is served.
      if (!title || (type === 'G' && lang === 'en')) throw new Refusal(404);
      // Waits 3000 ms before answering. The wait holds up this request and no other.
      if (type === 'D') await new Promise((resolve) => setTimeout(resolve, 3000));
      return jsonText(reply, documentFor(request, title));
    },
  );

  app.get(`${documents}/hr/userId/:login/type/N/langue/:lang/exist`, (request) => {
    accountOf(request);
    return true;
  });

  app.get<{ Params: { type: string } }>(
    `${documents}/hr/userId/:login/type/:type`,
    (request, reply) => {
      const { type } = request.params;
      if (!benefitsTypes.includes(type)) throw new Refusal(404);
      const file = documentFor(request, `Document ${type}`);
      // Type "N" is the one letter here whose file is wrapped by jsonText.
      return type === 'N' ? jsonText(reply, file) : file;
    },
  );

  app.get<{ Params: { type: string } }>(`${documents}/:login/type/:type`, (request) => {
    const { type } = request.params;
    // The suffix is removed for the check alone: "medelune_tarif_sandrel" passes as
    // "medelune_tarif", and the title keeps the full name.
    if (!namedDocuments.includes(type.replace('_sandrel', ''))) throw new Refusal(404);
    return documentFor(request, type);
  });
}
