import { expect, it } from 'vitest';
import { createPinningGate } from './pinningGate';

/** Lets everything that can go on do so. */
const nextTick = () => new Promise((resolve) => setTimeout(resolve));

const startGate = () => {
  const log: string[] = [];
  const enter = createPinningGate({
    initialize: async (hosts) => void log.push(`pin ${Object.keys(hosts).join(' ')}`),
    disable: async () => void log.push('unpin'),
  });
  const send = (name: string, pins?: string[], host = 'gateway.test') =>
    enter(host, pins).then((leave) => {
      log.push(name);
      return leave;
    });
  return { log, send };
};

it('switches only when no connection is being made, and keeps the order', async () => {
  const { log, send } = startGate();
  const first = send('pinned 1', ['a', 'b']);
  const second = send('pinned 2', ['a', 'b']);
  const open = send('open');
  const third = send('pinned 3', ['a', 'b']);
  await nextTick();
  expect(log).toEqual(['pin gateway.test', 'pinned 1', 'pinned 2']);
  (await first)();
  (await first)();
  await nextTick();
  expect(log).toHaveLength(3);
  (await second)();
  await nextTick();
  expect(log.slice(3)).toEqual(['unpin', 'open']);
  (await open)();
  (await third)();
  expect(log.slice(5)).toEqual(['pin gateway.test', 'pinned 3']);
});

it('adds a host without waiting, and leaves the library alone while nothing is pinned', async () => {
  const { log, send } = startGate();
  (await send('open'))();
  await send('pinned', ['a', 'b']);
  await send('other', ['c', 'd'], 'other.test');
  expect(log).toEqual(['open', 'pin gateway.test', 'pinned', 'pin gateway.test other.test', 'other']);
});

it('lets nothing through unpinned when the pins can not be set, and goes on with the next', async () => {
  const log: string[] = [];
  const enter = createPinningGate({
    initialize: () => Promise.reject(new Error('not linked')),
    disable: async () => void log.push('unpin'),
  });
  await expect(enter('gateway.test', ['a'])).rejects.toThrow('not linked');
  await expect(enter('gateway.test')).resolves.toBeTypeOf('function');
});
