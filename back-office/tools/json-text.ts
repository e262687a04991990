import type { FastifyReply } from 'fastify';

/** A bare text as JSON, with its quotes: the application reads answers as JSON. */
export const jsonText = (reply: FastifyReply, text: string) =>
  reply.type('application/json').send(JSON.stringify(text));
