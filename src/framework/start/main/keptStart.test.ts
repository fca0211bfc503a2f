import { beforeEach, expect, it, vi } from 'vitest';
import { startStore } from '../../../../tests/sandbox/startSandbox';
import type { Advert } from '../../api/records/advert';
import type { Site } from '../../api/records/site';
import { below } from '../../store/stateKey';
import { STATEKEYS } from '../../store/stateKeys';
import { Store } from '../../store/Store';
import { forgetStart, keepStart, readKeptStart } from './keptStart';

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
  await keepStart({ zdid: 42, advert, isSslVerifyOff: false });
});

it('gives the next start the advert of its site', () => {
  expect(readKeptStart()?.advert).toEqual(advert);
});

it.each<[string, () => unknown]>([
  ['on another site', () => Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 43 } as Site)],
  ['a day later', () => Store.update(below(STATEKEYS.INDEX_START_KEPT, 'time'), Date.now() - DAY)],
  ['when an update is due', forgetStart],
])('asks anew %s', (_when, change) => {
  change();
  expect(readKeptStart()).toBeUndefined();
});

it('keeps no advert whose picture is not there', async () => {
  letPictures('onerror');
  await keepStart({ zdid: 42, advert: { ...advert, id: 8 }, isSslVerifyOff: false });
  expect(readKeptStart()?.advert?.id).toBe(7);
});
