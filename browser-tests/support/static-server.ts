import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { readFile, rename, writeFile } from 'node:fs/promises';
import { type Server, createServer } from 'node:http';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

const compress = promisify(brotliCompress);

/** Compresses a file as well as can be, once for all workers: the next build deletes the outcome. */
async function readCompressed(file: string): Promise<Buffer> {
  const kept = await readFile(`${file}.br`).catch(() => undefined);
  if (kept) return kept;
  const content = await compress(await readFile(file));
  const unfinished = `${file}.${randomUUID()}`;
  await writeFile(unfinished, content);
  await rename(unfinished, `${file}.br`);
  return content;
}

const contentTypes: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
};
const compressed = ['.css', '.html', '.js', '.json', '.svg'];

/** What the web server says with each file. In the tests, the stand-in back office is all other hosts. */
const otherHosts = 'http://localhost:4202 http://plateforme-digitale.localhost:4202';
const headers = Array.from(
  readFileSync('online/nginx.conf', 'utf8').matchAll(/add_header (\S+) "(.+)" always/g),
  ([, name, value]) => [name, value.replaceAll(/\$\w+/g, otherHosts)] as const,
);

/** Serves a built application on a free port, its texts and scripts compressed. */
export async function serveFolder(folder: string): Promise<Server> {
  const server = createServer(async (request, response) => {
    const { pathname } = new URL(request.url ?? '/', 'http://localhost');
    const file = join(folder, pathname === '/' ? 'index.html' : decodeURIComponent(pathname));
    const extension = extname(file);
    response.setHeaders(new Map(headers));
    const isCompressed = compressed.includes(extension);
    try {
      const content = await (isCompressed ? readCompressed(file) : readFile(file));
      response.setHeader('Content-Type', contentTypes[extension] ?? 'application/octet-stream');
      if (isCompressed) response.setHeader('Content-Encoding', 'br');
      response.end(content);
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return server;
}
