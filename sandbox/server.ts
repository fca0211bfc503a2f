/*
 * Puts the sandbox behind an HTTP port, with the built app beside it if a folder is given. Each
 * request goes either to `answer`, which turns it into a call of `sandbox.handle` and writes the
 * result, or to `serveFile`, which streams a file from the app's folder. Both are async, so
 * whatever they throw arrives as a rejection in `refuse`, which picks the status. The lasting
 * connections share the same server and are opened before it listens.
 */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { gzipSync } from 'node:zlib';
import type { Sandbox } from './Sandbox';
import { openSockets } from './sockets';
import { BadRequest, readPath } from './wire/message';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.mp4': 'video/mp4',
};

const readBody = async (request: IncomingMessage): Promise<Uint8Array> => {
  const chunks: Uint8Array[] = [];
  for await (const chunk of request) chunks.push(chunk as Uint8Array);
  return Buffer.concat(chunks);
};

/** In development the app runs on another port, so every origin is allowed: the sandbox holds no real data. */
const openToAll = (request: IncomingMessage): Record<string, string> => ({
  'access-control-allow-origin': request.headers.origin ?? '*',
  'access-control-allow-headers': request.headers['access-control-request-headers'] ?? '*',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  'access-control-max-age': '86400',
});

/**
 * A missing content type counts as no text, so such a body is sent unzipped.
 */
const isText = (type: string | undefined): boolean => /json|text|javascript|svg/.test(type ?? '');

const readUrl = (address: string): URL => {
  if (!URL.canParse(address)) throw new BadRequest(`"${address}" is no address`);
  return new URL(address);
};

/** `folder` is where the sandbox lies below the server's address. */
const answer = async (sandbox: Sandbox, folder: string, request: IncomingMessage, response: ServerResponse) => {
  // A browser's preflight request is answered here and doesn't reach the sandbox, so it can't use
  // up a fault.
  if (request.method === 'OPTIONS') {
    response.writeHead(204, openToAll(request)).end();
    return;
  }
  const address = `http://${request.headers.host}${folder}`;
  const { status, headers, body, isCutOff } = await sandbox.handle({
    method: request.method ?? 'GET',
    url: readUrl(`http://${request.headers.host}${request.url?.slice(folder.length)}`),
    address,
    headers: request.headers as Record<string, string | undefined>,
    body: await readBody(request),
  });
  if (isCutOff) {
    // Promises 999999 bytes but sends at most 8, then destroys the connection once they are
    // written. The client sees an answer that breaks off, not a short one that is complete. The
    // length comes last in the object to win over one from `headers`.
    response.writeHead(status, { ...openToAll(request), ...headers, 'content-length': '999999' });
    response.write(body.slice(0, 8), () => response.destroy());
    return;
  }
  const isZipped = isText(headers['content-type']) && /gzip/.test(String(request.headers['accept-encoding']));
  const zipped: Record<string, string> = isZipped ? { 'content-encoding': 'gzip' } : {};
  response.writeHead(status, { ...openToAll(request), ...headers, ...zipped });
  response.end(isZipped ? gzipSync(body) : body);
};

/** Serves the built app; addresses that aren't files belong to its screens. */
const serveFile = async (folder: string, request: IncomingMessage, response: ServerResponse): Promise<void> => {
  const asked = join(folder, normalize(readPath(request.url?.split('?')[0] ?? '')).replace(/^(\.\.[/\\])+/, ''));
  // A path such as "/item-detail" names no file, so it gets index.html and the app's own router
  // shows the screen.
  const file = existsSync(asked) && statSync(asked).isFile() ? asked : join(folder, 'index.html');
  const type = types[extname(file)] ?? 'application/octet-stream';
  const isHashed = /[-.](?:[0-9a-f]{8}|[0-9a-f]{32})(?:@\dx)?\.\w+$/.test(file);
  const zippedFile = `${file}.gz`;
  // Uses a ".gz" file that already lies beside the original; nothing is zipped here. The content
  // type above still comes from the original's extension.
  const isZipped = existsSync(zippedFile) && /gzip/.test(String(request.headers['accept-encoding']));
  response.writeHead(200, {
    'content-type': type,
    'cache-control': isHashed ? 'max-age=31536000, immutable' : 'no-cache',
    ...(isZipped && { 'content-encoding': 'gzip' }),
  });
  await pipeline(createReadStream(isZipped ? zippedFile : file), response);
};

/** An error in one request must not stop the server. */
const refuse = (error: unknown, request: IncomingMessage, response: ServerResponse): void => {
  // The client has disconnected.
  if (response.destroyed) return;
  const isTheirs = error instanceof BadRequest;
  if (!isTheirs) console.error('[sandbox]', error);
  // The status has already gone out and can't be changed, so breaking the connection is the one
  // way left to show the failure.
  if (response.headersSent) {
    response.destroy();
    return;
  }
  const headers = { ...openToAll(request), 'content-type': 'text/plain; charset=utf-8' };
  response.writeHead(isTheirs ? 400 : 500, headers).end(`${isTheirs ? error.message : 'The sandbox has failed'}\n`);
};

/** The sandbox behind a port: at the root, or below "/sandbox" beside the built app. */
export const serve = (sandbox: Sandbox, port: number, appFolder?: string): Promise<Server> => {
  const server = createServer((request, response) => {
    // "/sandbox/v5/tool/now" gives the folder "/sandbox", and `answer` cuts that off so that the
    // sandbox sees "/v5/tool/now". Without an app folder, paths at the root go to the sandbox as
    // well.
    const folder = request.url?.startsWith('/sandbox/') ? '/sandbox' : '';
    const answered =
      appFolder && !folder ? serveFile(appFolder, request, response) : answer(sandbox, folder, request, response);
    answered.catch((error: unknown) => refuse(error, request, response));
  });
  openSockets(server, sandbox);
  return new Promise((resolve, reject) => {
    // A failure to listen, such as a port in use, rejects the promise.
    server.once('error', reject).listen(port, () => resolve(server));
  });
};
