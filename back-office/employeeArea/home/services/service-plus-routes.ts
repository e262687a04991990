/*
 * Serves the articles for HR managers: the first three as highlights, the whole list in pages, one
 * by its number, and stored files by theirs. Lists follow `languageId`, with French when it is
 * missing, while a single article is looked up in French whatever the query says.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { hrAccountOf } from '../../../drh/hr-account.ts';
import { Refusal } from '../../../tools/refusal.ts';
import { servicesPlus, storedFile } from './services-plus.ts';

const path = '/backoffice/api/services';

export function servicePlusRoutes(app: FastifyInstance): void {
  const articlesFor = (request: FastifyRequest<{ Querystring: { languageId?: string } }>) => {
    hrAccountOf(request);
    return servicesPlus(request.query.languageId ?? 'fr');
  };

  app.get<{ Querystring: { languageId?: string } }>(`${path}/highlighted`, (request) =>
    articlesFor(request).slice(0, 3),
  );

  app.get<{
    Params: { page: number; size: number };
    Querystring: { languageId?: string };
  }>(`${path}/offset/:page/limit/:size`, (request) => {
    const { page, size } = request.params;
    const articles = articlesFor(request);
    const end = (Number(page) + 1) * size;
    // With nine articles and a size of 5, page 0 ends at 5, so more follow; page 1 ends at 10 and
    // is the last. A page that ends exactly at the ninth article counts as the last too, which
    // saves the reader an empty page.
    return { content: articles.slice(page * size, end), last: end >= articles.length };
  });

  // Fastify prefers a fixed path to a parameter, so `highlighted` does not land here as an id,
  // whatever the order of registration.
  app.get<{ Params: { id: string } }>(`${path}/:id`, (request) => {
    hrAccountOf(request);
    const article = servicesPlus('fr').find(({ id }) => String(id) === request.params.id);
    if (!article) throw new Refusal(404);
    return article;
  });

  app.get<{ Params: { id: string } }>('/backoffice/api/amazonS3/file/:id', (request) => {
    hrAccountOf(request);
    return storedFile(request.params.id);
  });
}
