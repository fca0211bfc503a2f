import { expect, it } from 'vitest';
import { createPinningGate } from './pinningGate';

const PINS = ['a', 'b'];

/** Notes what the library is told and what is sent, in order. No request ends before `answer` is called. */
const startGate = (initialize: () => Promise<void> = async () => undefined) => {
  const log: string[] = [];
  let answer = (): void => undefined;
  const answered = new Promise<void>((resolve) => (answer = resolve));
  const sendInTurn = createPinningGate({
    initialize: async (hosts) => {
      await initialize();
      log.push(`pin ${Object.keys(hosts).join(' ')}`);
    },
    disable: async () => void log.push('unpin'),
  });
  const send = (name: string, pins?: string[], host = 'gateway.test') =>
    sendInTurn(host, pins, () => {
      log.push(name);
      return answered;
    });
  return { log, send, answer };
};

it('sends each request with the pins of its host, in order, and waits for no answer', async () => {
  const { log, send, answer } = startGate();
  const all = [
    send('open 1'),
    send('pinned 1', PINS),
    send('pinned 2', PINS),
    send('to another host', undefined, 'other.test'),
    send('pinned there', PINS, 'third.test'),
    send('open 2'),
    send('pinned 3', PINS),
  ];
  await new Promise((resolve) => setTimeout(resolve));
  expect(log).toEqual([
    'open 1',
    'pin gateway.test',
    'pinned 1',
    'pinned 2',
    'to another host',
    'pin gateway.test third.test',
    'pinned there',
    'pin third.test',
    'open 2',
    'pin third.test gateway.test',
    'pinned 3',
  ]);
  answer();
  await Promise.all(all);
});

it('takes the library back when nothing is pinned any more', async () => {
  const { log, send, answer } = startGate();
  answer();
  await send('pinned', PINS);
  await send('open');
  expect(log).toEqual(['pin gateway.test', 'pinned', 'unpin', 'open']);
});

it('sends nothing unpinned when the pins can not be set, and goes on with the next', async () => {
  const { log, send, answer } = startGate(() => Promise.reject(new Error('not linked')));
  answer();
  await expect(send('pinned', PINS)).rejects.toThrow('not linked');
  await send('open');
  expect(log).toEqual(['open']);
});
