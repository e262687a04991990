import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';
import { kept } from '../tools/kept.ts';

/** What a test wants the next calls to a path to meet. */
export interface PlannedAnswer {
  /** The path, or its beginning. */
  path: string;
  times?: number;
  delay?: number;
  /** 0 drops the connection, as a server that is down does. */
  status?: number;
  body?: string | object;
}

export const plannedAnswers = kept((): PlannedAnswer[] => []);

export async function answerAsPlanned(request: FastifyRequest, reply: FastifyReply) {
  const planned = plannedAnswers.now.find(({ path }) => request.url.startsWith(path));
  if (!planned || request.method === 'OPTIONS') return;

  planned.times = (planned.times ?? 1) - 1;
  if (!planned.times) plannedAnswers.now.splice(plannedAnswers.now.indexOf(planned), 1);

  if (planned.delay) await wait(planned.delay);
  if (planned.status === 0) {
    reply.hijack();
    request.raw.destroy();
  } else if (planned.status) {
    await reply.code(planned.status).send(planned.body ?? {});
  }
}
