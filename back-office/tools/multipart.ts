import type { FastifyRequest } from 'fastify';

export interface SentFile {
  name: string;
  type: string;
  size: number;
}

/** One part of a call: a text, a JSON record or an attachment, under the name it was sent with. */
export interface SentPart {
  part: string;
  text?: string;
  json?: unknown;
  file?: SentFile;
}

/** What a multipart call carries, in its order. */
export async function readMultipart(request: FastifyRequest): Promise<SentPart[]> {
  const parts: SentPart[] = [];
  for await (const sent of request.parts()) {
    const part = sent.fieldname;
    if (sent.type === 'field') {
      parts.push({ part, text: String(sent.value) });
      continue;
    }
    const content = await sent.toBuffer();
    // Browsers send a JSON part as a file named "blob".
    if (sent.mimetype === 'application/json') parts.push({ part, json: JSON.parse(`${content}`) });
    else {
      const file = { name: sent.filename, type: sent.mimetype, size: content.length };
      parts.push({ part, file });
    }
  }
  return parts;
}
