/*
 * Serves the news articles as pages by type and language, or singly by number. A type or language
 * that matches nothing gives an empty page, while an unknown number gives a 404.
 */
import type { FastifyInstance } from 'fastify';
import { accountOf } from '../../../login/sessions.ts';
import { Refusal } from '../../../tools/refusal.ts';
import { articles } from './articles.ts';

const path = '/backoffice/api/infosante/article';

export function articleRoutes(app: FastifyInstance): void {
  // "offset" counts pages, not articles.
  app.get<{ Params: { type: string; lang: string; page: number; size: number } }>(
    `${path}/type/:type/langue/:lang/offset/:page/limit/:size`,
    (request) => {
      accountOf(request);
      const { type, lang, page, size } = request.params;
      // The path values arrive as text despite their declared type, so without Number() page "1"
      // would become "11". Page 1 of size 3 is slice(3, 6).
      return articles
        .filter(({ articleType, langueId }) => articleType === type && langueId === lang)
        .slice(page * size, (Number(page) + 1) * size);
    },
  );

  app.get<{ Params: { id: string } }>(`${path}/id/:id`, (request) => {
    accountOf(request);
    const article = articles.find(({ id }) => String(id) === request.params.id);
    if (!article) throw new Refusal(404);
    return article;
  });
}
