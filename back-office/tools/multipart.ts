import type { FastifyRequest } from 'fastify';

/** What a multipart call carries: its attachments, and its JSON parts by name. */
export async function readMultipart(request: FastifyRequest) {
  const files: { name: string; size: number }[] = [];
  const json: Record<string, unknown> = {};
  for await (const part of request.parts()) {
    // Browsers send a JSON part as a file named "blob".
    if (part.type === 'field') json[part.fieldname] = part.value;
    else if (part.mimetype === 'application/json') {
      json[part.fieldname] = JSON.parse(String(await part.toBuffer()));
    } else files.push({ name: part.filename, size: (await part.toBuffer()).length });
  }
  return { files, json };
}
