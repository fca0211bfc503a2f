/*
 * Tests the live rooms from the outside: real socket clients connect to a served sandbox, while
 * the tests steer the room through its control address. `enter` gives a viewer who records all the
 * live events received, and `receives` waits until a matching one is among them. Each test gets a
 * new sandbox, server and list of sockets, so a room ended by one test is on air again for the
 * next.
 */
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import io, { type Socket } from 'socket.io-client-2';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ESocketLiveEvent } from '@/framework/config/enums/messages';
import { Sandbox } from '../Sandbox';
import { serve } from '../server';
import type { WireResponse } from '../wire/message';
import { accountOfScenario } from '../world/accounts';
import { openSession } from '../world/sessions';

const ROOM = 4201;

let sandbox: Sandbox;
let server: Server;
let sockets: Socket[];

beforeEach(async () => {
  // The sockets and `vi.waitFor` need time that really passes.
  vi.useRealTimers();
  sandbox = new Sandbox();
  server = await serve(sandbox, 0);
  sockets = [];
});
afterEach(() => {
  for (const socket of sockets) socket.close();
  server.close();
  server.closeAllConnections();
});

/**
 * Goes straight to the sandbox, not through the port, and fails the test if the status isn't 200.
 */
const ask = async (path: string, body = ''): Promise<WireResponse> => {
  const url = new URL(path, 'http://sandbox');
  const answer = await sandbox.handle({ method: 'POST', url, headers: {}, body: new TextEncoder().encode(body) });
  expect(answer.status).toBe(200);
  return answer;
};

const control = (order: object): Promise<WireResponse> => ask('/control/live', JSON.stringify(order));

/** Somebody in a room, with all that they have received. */
const enter = async (scenario: string) => {
  const account = accountOfScenario(sandbox.world, scenario);
  // A scenario name without an account leads to a token that no session was opened for.
  const token = account ? openSession(sandbox.world, account) : 'nobody';
  const query = { ZEL_liveId: ROOM, ZEL_userId: account?.id, token };
  const { port } = server.address() as AddressInfo;
  // `forceNew` gives each viewer a connection of their own, as the client would otherwise share
  // one between sockets to the same address.
  const socket = io(`http://localhost:${port}/sockets/live`, { transports: ['websocket'], forceNew: true, query });
  sockets.push(socket);
  const received: { event: string; data: unknown }[] = [];
  // The listeners must be in place before the connection stands, or the events sent on entering
  // would be missed.
  for (const event of Object.values(ESocketLiveEvent)) socket.on(event, (data) => received.push({ event, data }));
  await new Promise<void>((resolve, reject) => socket.on('connect', () => resolve()).on('error', reject));
  // Looks through everything received so far, so the order of events doesn't matter. Further
  // fields are allowed at the top level, but nested objects must match in full.
  const receives = (event: string, data: unknown) =>
    vi.waitFor(() => expect(received).toContainEqual({ event, data: expect.objectContaining(data as object) }));
  return { socket, received, receives, id: account?.id };
};

/**
 * Claims a false name and time, which the room must replace with the writer's own name and its own
 * clock.
 */
const saying = (text: string) => ({ type: 'normal', nick: '冒充主播', text, created: 1 });

it('lets viewers read each other, under their own names, and not those who may not write', async () => {
  const [one, other, banned] = [await enter('buyer-full'), await enter('seller-one'), await enter('buyer-long')];
  // Waiting for the ban list shows that the viewer is in the room before they try to write.
  await banned.receives('authority', { data: { items: [{ live_id: ROOM, user_id: banned.id }] } });
  banned.socket.emit('comments', saying('听不见'));
  one.socket.emit('comments', saying('有现货吗？'));
  one.socket.emit('behavior', { status: 'buy', goods_id: 1 });
  for (const viewer of [one, other]) {
    await viewer.receives('comments', { type: 'normal', nick: '小满女装店', text: '有现货吗？' });
    await viewer.receives('behavior', { name: '小满女装店', status: 'buy' });
  }
  await control({ allow: banned.id });
  await banned.receives('authority', { data: { items: [] } });
  banned.socket.emit('comments', saying('又能说了'));
  await one.receives('comments', { text: '又能说了' });
  // Both comments came over the same socket, the forbidden one first. As the later one has
  // arrived, the earlier would be here by now if it had been let through.
  expect(one.received.some(({ data }) => (data as { text?: string }).text === '听不见')).toBe(false);
});

it('refuses people without a login', async () => {
  // The client hands over the server's refusal as a plain string, hence `toBe` and not `toThrow`.
  await expect(enter('somebody')).rejects.toBe('直播间连接失败');
});

it('tells of a stream that stalls, goes on, ends and becomes a replay, which goes by what it tells', async () => {
  const viewer = await enter('buyer-full');
  await viewer.receives('live', { data: { show_status: 1 } });
  await viewer.receives('current_goods', { gid: expect.any(Number) });
  const playlist = async (): Promise<string> => String((await ask(`/videos/live/${ROOM}/live.m3u8`)).body);
  // Status 3 and the return to 1 leave the playlist open, so a player keeps asking for more. With
  // 2 and 6 it carries the end mark.
  for (const [status, isOver] of [
    [3, false],
    [1, false],
    [2, true],
    [6, true],
  ] as const) {
    await control({ status });
    await viewer.receives('live', { data: { show_status: status } });
    expect((await playlist()).includes('#EXT-X-ENDLIST')).toBe(isOver);
  }
  // The `m` flag lets the pattern match a whole line of the playlist, such as "12.m4s". That
  // segment must still be there after the stream has ended.
  const segment = /^(\d+)\.m4s$/m.exec(await playlist())?.[0];
  expect((await ask(`/videos/live/${ROOM}/${segment}`)).headers['content-type']).toBe('video/mp4');
});
