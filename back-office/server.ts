import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import cors from '@fastify/cors';
import formbody from '@fastify/formbody';
import multipart from '@fastify/multipart';
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { backOfficePort, employeeSpace, hrSpace } from './addresses.ts';
import { answerAsPlanned } from './test-control/planned-answers.ts';
import { Refusal } from './tools/refusal.ts';

type Routes = (app: FastifyInstance) => void;

/** What the `*-routes.ts` files below this folder export as functions. */
async function findRoutes(): Promise<Routes[]> {
  const folder = import.meta.dirname;
  const names = await readdir(folder, { recursive: true });
  const files = names.filter((name) => name.endsWith('-routes.ts'));
  const modules = await Promise.all(
    files.map((name) => import(pathToFileURL(join(folder, name)).href)),
  );
  return modules.flatMap((exported) =>
    Object.values(exported).filter((value): value is Routes => typeof value === 'function'),
  );
}

function readJson(body: string): unknown {
  try {
    return body ? JSON.parse(body) : {};
  } catch {
    // The parser's own message quotes the body, which may hold a password.
    throw new Refusal(400, { typeErreur: 'BAD_FORMAT', message: 'Not a JSON body' });
  }
}

/**
 * A stand-in for the broker's back office, for development, demonstrations and browser tests. It is
 * no part of the shipped application.
 */
export async function buildServer() {
  const app = fastify({ routerOptions: { ignoreTrailingSlash: true } });

  await app.register(cors, {
    origin: [employeeSpace, hrSpace],
    credentials: true,
    methods: ['GET', 'POST', 'PUT', 'DELETE'],
    allowedHeaders: ['authorization', 'content-type'],
  });
  app.addHook('onRequest', answerAsPlanned);
  await app.register(formbody);
  await app.register(multipart, { limits: { fileSize: 20_000_000 } });

  // The application sends this content type with every call, also with those that have no body.
  app.removeContentTypeParser('application/json');
  app.addContentTypeParser<string>(
    'application/json',
    { parseAs: 'string' },
    async (_request: FastifyRequest, body: string) => readJson(body),
  );

  // Addresses may carry logins and link tokens: only the path without its query is ever printed.
  app.setNotFoundHandler(({ method, url }, reply) => {
    console.log(`404  ${method} ${url.split('?')[0]}`);
    return reply.code(404).send({ message: 'Unknown address' });
  });
  app.setErrorHandler((error: Error & { statusCode?: number }, { method, url }, reply) => {
    if (error instanceof Refusal) return reply.code(error.status).send(error.body);
    console.error(`${method} ${url.split('?')[0]}`, error);
    return reply
      .code(error.statusCode ?? 500)
      .send({ typeErreur: 'TECHNIQUE', message: error.message });
  });

  for (const routes of await findRoutes()) app.register(async (area) => routes(area));
  return app;
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const app = await buildServer();
  await app.listen({ host: 'localhost', port: backOfficePort });
  console.log(`The back office listens on port ${backOfficePort}.`);
}
