import { beforeEach, expect, it, vi } from 'vitest';
import { startStore } from '@/tests/sandbox/startSandbox';
import type { Advert } from '@/framework/api/records/advert';
import type { Site } from '@/framework/api/records/site';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import { clearCachedStart, cacheAdvert, cacheConfig, getCachedAdvert, getCachedConfig } from './cachedStart';

/** The browser's pictures, which come or fail at once. */
const letPictures = (end: 'onerror' | 'onload') =>
  vi.stubGlobal(
    'Image',
    class {
      onload?: () => void;
      onerror?: () => void;
      set src(_address: string) {
        queueMicrotask(() => this[end]?.());
      }
    },
  );

const advert = { id: 7, resource_url: 'a.jpg' } as Advert;
const DAY = 86_400_000;

beforeEach(async () => {
  letPictures('onload');
  await startStore();
  Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 42 } as Site);
  cacheConfig({ isHttpsVerify: true, express: { userInfoKDN: { businessID: '1', apiKey: 'secret' } } });
  await cacheAdvert(42, advert);
});

it('gives the next start the advert of its site and the configuration, without its secrets', () => {
  expect([getCachedConfig(), getCachedAdvert()]).toEqual([{ isHttpsVerify: true }, advert]);
});

it.each<[string, () => unknown]>([
  ['on another site', () => Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 43 } as Site)],
  ['a day later', () => vi.setSystemTime(Date.now() + DAY)],
])('leaves out only the advert %s', (_when, change) => {
  vi.useFakeTimers();
  change();
  expect([getCachedConfig(), getCachedAdvert()]).toEqual([{ isHttpsVerify: true }, undefined]);
});

it('asks anew when an update is due', () => {
  clearCachedStart();
  expect([getCachedConfig(), getCachedAdvert()]).toEqual([undefined, undefined]);
});

it('keeps no advert whose picture is not there', async () => {
  letPictures('onerror');
  await cacheAdvert(42, { ...advert, id: 8 });
  expect(getCachedAdvert()?.id).toBe(7);
});
