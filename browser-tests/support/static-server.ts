import { readFile } from 'node:fs/promises';
import { type Server, createServer } from 'node:http';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

const compress = promisify(brotliCompress);
/** What a web server spends on answers that it compresses as it sends them. */
const compression = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };

const contentTypes: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
};
const compressed = ['.css', '.html', '.js', '.json', '.svg'];

/** Serves a built application on a free port, its texts and scripts compressed. */
export async function serveFolder(folder: string): Promise<Server> {
  const server = createServer(async (request, response) => {
    const { pathname } = new URL(request.url ?? '/', 'http://localhost');
    const file = pathname === '/' ? '/index.html' : decodeURIComponent(pathname);
    const extension = extname(file);
    try {
      const content = await readFile(join(folder, file));
      response.setHeader('Content-Type', contentTypes[extension] ?? 'application/octet-stream');
      if (!compressed.includes(extension)) return response.end(content);
      response.setHeader('Content-Encoding', 'br');
      return response.end(await compress(content, compression));
    } catch {
      return response.writeHead(404).end();
    }
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return server;
}
