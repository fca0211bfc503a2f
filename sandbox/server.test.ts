/*
 * Runs the server on a real port, with a one-line app page beside the sandbox, and sends it
 * malformed requests. Each test checks two things: that the bad request gets status 400, and that
 * a good request sent after it still gets 200. One server is shared by all the tests here, so a
 * request that stopped it would fail the later ones, too.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { request, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { Sandbox } from './Sandbox';
import { serve } from './server';

let server: Server;

beforeAll(async () => {
  const folder = mkdtempSync(join(tmpdir(), 'app-'));
  writeFileSync(join(folder, 'index.html'), 'the app');
  // Port 0 lets the system choose a free port, which `ask` reads back from `server.address()`.
  server = await serve(new Sandbox(), 0, folder);
});
afterAll(() => {
  server.close();
  // `close()` by itself goes on waiting for connections that are still in use.
  server.closeAllConnections();
});

/** Sends the path as it is: `fetch` would mend it first. */
const ask = (path: string, body?: string): Promise<{ status?: number; text: string }> =>
  new Promise((resolve, reject) => {
    const { port } = server.address() as AddressInfo;
    const asked = request({ port, path, method: body === undefined ? 'GET' : 'POST' }, (response) => {
      let text = '';
      response
        .setEncoding('utf8')
        .on('data', (part: string) => (text += part))
        .on('end', () => resolve({ status: response.statusCode, text }));
    });
    asked.on('error', reject).end(body);
  });

it.each<[string, string?]>([
  ['/%'],
  ['/%E0%A4%A'],
  ['/sandbox/pictures/%'],
  ['/sandbox/seller/api/shop/list', '{"half'],
  ['/sandbox/control/reset', '{"half'],
])('refuses %s %s and goes on', async (path, body) => {
  // Silences the error log while a refusal is tested.
  vi.spyOn(console, 'error').mockReturnValue();
  expect((await ask(path, body)).status).toBe(400);
  expect(await ask('/item-detail?id=1')).toEqual({ status: 200, text: 'the app' });
  vi.restoreAllMocks();
});

// The third value is a name that the refusal must mention, so a mistyped "slwo" has to bring up
// "very-slow".
it.each([
  ['scenario', { name: 'slwo' }, 'very-slow'],
  ['reset', { scenario: 'slow,slwo' }, 'very-slow'],
  ['reset', { name: 'slow' }, 'scenario'],
  ['fault', { dealy: 2 }, 'delay'],
  ['fault', { on: 'gods.add' }, 'goods.add'],
  ['fault', { on: 'chat.sned' }, 'chat.send'],
  ['state', { 'user.role': 'shop' }, 'user.selected_role'],
  ['scenarios', {}, 'heal'],
])('control/%s with %j is refused with what there is: %s', async (command, given, known) => {
  const { status, text } = await ask(`/sandbox/control/${command}`, JSON.stringify(given));
  expect([status, text]).toEqual([400, expect.stringContaining(known)]);
  expect((await ask('/sandbox/v5/tool/now')).status).toBe(200);
});
