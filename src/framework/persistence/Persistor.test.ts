import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '@/platform/storage';
import { stateKey } from '../store/stateKey';
import { Store } from '../store/Store';
import { Persistor } from './Persistor';
import { rehydration } from './rehydration';

const SITE = stateKey<unknown>('site.current');
const HISTORY = stateKey<unknown>('site.history');
const PLAYING = stateKey<unknown>('video.playing');

const whiteList = { site: ['current', 'history'], globals: ['token', 'tid'], user: ['info'], cart: [], dictionary: {} };

let starts = 0;

/** Starts the app on whatever is in the phone's storage and gives what the completion function was told. */
const start = (beforeRestore?: () => void): Promise<unknown[]> => {
  const state = {
    site: { current: { zdid: 42 }, history: {}, category_v2: 'default' },
    globals: { token: '', tid: `install ${(starts += 1)}` },
    user: { info: {} },
    cart: {},
    dictionary: {},
    video: {},
  };
  const { store } = new Store({ state, enhancers: [rehydration] });
  return new Promise((resolve) => {
    Persistor.init(store, whiteList, [(...outcome: unknown[]) => resolve(outcome)]);
    beforeRestore?.();
  });
};

const passTime = (time = 300): Promise<unknown> => vi.advanceTimersByTimeAsync(time);

// Test files share a window: the store of the one before may still be about to save.
beforeAll(() => new Promise((resolve) => setTimeout(resolve, 400)));

beforeEach(() => {
  localStorage.clear();
  vi.useFakeTimers();
});

afterEach(async () => {
  await passTime();
  localStorage.clear();
});

describe('from start to start', () => {
  it('gives the listed sub-keys back and starts the others from their defaults', async () => {
    expect((await start())[0]).toBeUndefined();
    Store.update(SITE, { zdid: 43, name: '杭州' });
    Store.update(stateKey('site.category_v2'), 'changed');
    Store.update(stateKey('cart'), { list: [{ id: 1 }] });
    Store.update(stateKey('dictionary.color'), ['红']);
    Store.update(PLAYING, true);
    await passTime();
    await start();
    expect(Store.get(stateKey('site'))).toEqual({
      current: { zdid: 43, name: '杭州' },
      history: {},
      category_v2: 'default',
    });
    expect(Store.get(stateKey('cart'))).toEqual({ list: [{ id: 1 }] });
    expect(Store.get(stateKey('dictionary'))).toEqual({ color: ['红'] });
    expect(Store.get(PLAYING)).toBeUndefined();
  });

  it('keeps what the first start drew, though nobody changed it', async () => {
    await start();
    const first = Store.get(stateKey('globals.tid'));
    await passTime();
    await start();
    expect(Store.get(stateKey('globals.tid'))).toBe(first);
    const writing = vi.spyOn(storage, 'set');
    await passTime();
    expect(writing).not.toHaveBeenCalled();
  });

  it('writes no login token', async () => {
    await start();
    Store.update(stateKey('globals.token'), 'secret');
    Store.update(stateKey('user.info'), { id: 7, token: 'secret' });
    await passTime();
    const stored = Object.values(localStorage).join('');
    expect(stored).toContain('install');
    expect(stored).not.toContain('secret');
    await start();
    expect(Store.get(stateKey('user.info'))).toEqual({ id: 7 });
  });

  it('forgets what a write of the whole branch took away', async () => {
    await start();
    Store.update(HISTORY, { 43: true });
    await passTime();
    Store.update(stateKey('site'), { current: '' });
    await passTime();
    await start();
    expect([Store.get(SITE), Store.get(HISTORY)]).toEqual(['', {}]);
  });

  it('forgets what was taken away also where nothing else has changed', async () => {
    await start();
    Store.update(HISTORY, { 43: true });
    await passTime();
    Store.update(stateKey('site'), { current: Store.get(SITE) });
    await passTime();
    await start();
    expect(Store.get(HISTORY)).toEqual({});
  });

  it('lets a write before the restore win', async () => {
    await start();
    Store.update(SITE, { zdid: 43 });
    await passTime();
    await start(() => Store.update(HISTORY, { early: true }));
    expect(Store.get(stateKey('site'))).toMatchObject({ current: { zdid: 42 }, history: { early: true } });
  });
});

describe('storage that went wrong', () => {
  it.each([
    ['no text of ours', () => '<html>', {}],
    [
      'a value of another kind',
      (entry: string) => entry.replace(/current\t.*/, 'current\t"杭州"'),
      { history: { a: 1 } },
    ],
    ['a sub-key that nobody knows', () => 'category_v2\t"old"\n', {}],
    ['an entry that was cut off', (entry: string) => entry.slice(0, -2), { current: { zdid: 43 } }],
    ['an entry that was cut off at a line', (entry: string) => entry.slice(0, -1), { current: { zdid: 43 } }],
  ])('starts with %s', async (_name, spoil, kept) => {
    await start();
    Store.update(SITE, { zdid: 43 });
    Store.update(HISTORY, { a: 1 });
    await passTime();
    const name = Object.keys(localStorage).find((key) => key.endsWith('site')) ?? '';
    localStorage.setItem(name, spoil(localStorage.getItem(name) ?? ''));
    await start();
    expect(Store.get(stateKey('site'))).toEqual({
      current: { zdid: 42 },
      history: {},
      category_v2: 'default',
      ...kept,
    });
  });

  it('starts with the defaults when it can not be read, and leaves what it holds alone', async () => {
    await start();
    Store.update(SITE, { zdid: 43 });
    await passTime();
    const locked = new Error('locked');
    const readings = [vi.spyOn(storage, 'getMany'), vi.spyOn(storage, 'get')];
    for (const reading of readings) reading.mockRejectedValue(locked);
    expect((await start())[0]).toBe(locked);
    expect(Store.get(SITE)).toEqual({ zdid: 42 });
    for (const reading of readings) reading.mockRestore();
    Store.update(stateKey('cart.count'), 1);
    await passTime();
    await start();
    expect([Store.get(SITE), Store.get(stateKey('cart.count'))]).toEqual([{ zdid: 43 }, 1]);
  });

  it('loses no more than the one entry that can not be read', async () => {
    await start();
    Store.update(SITE, { zdid: 43 });
    Store.update(stateKey('cart.count'), 1);
    await passTime();
    const get = storage.get;
    vi.spyOn(storage, 'getMany').mockRejectedValue(new Error('too big'));
    vi.spyOn(storage, 'get').mockImplementation((name) =>
      name.endsWith('cart') ? Promise.reject(new Error('too big')) : get(name),
    );
    await start();
    expect([Store.get(SITE), Store.get(stateKey('cart.count'))]).toEqual([{ zdid: 43 }, undefined]);
  });

  it('tries a failed write again with the next change', async () => {
    await start();
    await passTime();
    vi.spyOn(console, 'warn').mockReturnValue();
    const writing = vi.spyOn(storage, 'set').mockRejectedValue(new Error('full'));
    Store.update(SITE, { zdid: 43 });
    await passTime();
    expect(writing).toHaveBeenCalled();
    writing.mockRestore();
    Store.update(PLAYING, true);
    await passTime();
    await start();
    expect(Store.get(SITE)).toEqual({ zdid: 43 });
  });
});

it('leaves out a value that can not be written, and only that', async () => {
  const warning = vi.spyOn(console, 'warn').mockReturnValue();
  await start();
  const endless: unknown[] = [];
  endless.push(endless);
  Store.update(stateKey('cart'), { open: () => undefined, count: 1 });
  Store.update(stateKey('cart.endless'), endless);
  Store.update(SITE, { zdid: 43 });
  await passTime();
  await start();
  expect([Store.get(stateKey('cart')), Store.get(SITE)]).toEqual([{ count: 1 }, { zdid: 43 }]);
  expect(warning).toHaveBeenCalledOnce();
});

it('saves at once when the app goes to the background', async () => {
  await start();
  Store.update(SITE, { zdid: 43 });
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  await passTime(0);
  await start();
  expect(Store.get(SITE)).toEqual({ zdid: 43 });
});
