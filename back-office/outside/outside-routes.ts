/*
 * Answers under `/outside/` with the scripts, pages and drawings that take the place of other
 * companies' services. Scripts and the captcha frame come from files beside this module, the other
 * pages from one HTML template, and pictures from drawing functions that get the name in the path.
 * The handlers share no changing state: an answer depends only on the request and those files.
 */
import { readFileSync } from 'node:fs';
import type { FastifyInstance } from 'fastify';
import { employeeSpace } from '../addresses.ts';
import { drawLogo, drawPicture } from './picture.ts';

/**
 * Read again at each request, so a changed script is served without a restart.
 */
const file = (name: string) => readFileSync(new URL(name, import.meta.url), 'utf8');

/**
 * Title and body go in as they are: whoever passes text from a request must escape it first.
 */
const page = (title: string, body: string) => `<!doctype html>
<html lang="fr">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  body { max-width: 36rem; margin: 4rem auto; padding: 0 1rem; font: 16px/1.6 Arial, sans-serif; color: #16323a }
  a { margin-right: 2rem; color: #0f6674 }
</style>
<h1>${title}</h1>
${body}
</html>`;

/**
 * Writes signs as numeric references: `<` becomes `&#60;`.
 */
const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** What the third partner network can search for. */
const itelisCodes = ['OPTIQUE', 'AUDIO', 'DENTAIRE', 'OSTEOPATHIE'];

/** Small stand-ins for the services of others that the application loads or opens. */
export function outsideRoutes(app: FastifyInstance): void {
  for (const script of ['captcha.js', 'assistant.js']) {
    app.get(`/outside/${script}`, (_request, reply) =>
      reply.type('text/javascript').send(file(script)),
    );
  }
  app.get('/outside/captcha/frame', (_request, reply) =>
    reply.type('text/html').send(file('captcha-frame.html')),
  );

  // The signature service was told by the back office which area it sends the browser back to.
  app.get<{ Querystring: { signatureUi?: string } }>(
    '/outside/signature/procedure/sign',
    ({ query }, reply) => {
      // Any value but `dispense`, a missing one included, leads to `espace-adhesion`. The last
      // part of the link tells the outcome: 1 for signed, 0 for refused.
      const area = query.signatureUi === 'dispense' ? 'dispense' : 'espace-adhesion';
      const way = `${employeeSpace}/#/${area}/yousign-redirect`;
      return reply.type('text/html').send(
        page(
          'Signature électronique',
          `<p>Ici s’ouvre le service de signature.</p>
           <a target="_top" href="${way}/1">Signer</a>
           <a target="_top" href="${way}/0">Refuser</a>`,
        ),
      );
    },
  );
  app.get('/outside/teleconsultation/auth/*', (_request, reply) =>
    reply
      .type('text/html')
      .send(page('Téléconsultation', '<p>Ici s’ouvre le service de téléconsultation.</p>')),
  );

  // The key is part of the path: `logo` gives `/outside/logo/:name`, the address that
  // `logoAddress` builds.
  for (const [path, draw] of Object.entries({ picture: drawPicture, logo: drawLogo })) {
    app.get<{ Params: { name: string } }>(`/outside/${path}/:name`, ({ params }, reply) =>
      reply.type('image/svg+xml').send(draw(params.name)),
    );
  }

  // The partners' sites: one page that shows what it was opened with.
  app.get('/outside/partner/itelis/api-content/v1/networks/codes', () => itelisCodes);
  // The router prefers a fixed path to a wildcard, so the codes above keep their own answer.
  app.all('/outside/partner/*', ({ method, url, body }, reply) => {
    // A call without a body, such as a GET, shows just its method and address.
    const fields = Object.entries((body ?? {}) as Record<string, string>);
    const lines = [
      `${method} ${url.replace('/outside/partner', '')}`,
      ...fields.map(([name, value]) => `${name} = ${value}`),
    ];
    return reply
      .type('text/html')
      .send(page('Site partenaire', lines.map((line) => `<p>${escapeHtml(line)}</p>`).join('')));
  });
  app.get('/outside/older-portal', (_request, reply) =>
    reply.type('text/html').send(page('Ancien portail', '<p>Ici s’ouvre l’ancien portail.</p>')),
  );
}
