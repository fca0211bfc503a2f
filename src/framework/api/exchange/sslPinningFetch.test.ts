import { expect, it } from 'vitest';
import { Store } from '../../store/Store';
import { STATEKEYS } from '../../store/stateKeys';
import { pinsFor } from './sslPinningFetch';

const pkInfo = { 'gw.tavo.test': 'one', 'Tavo.test': ['two', 'three'] };

it.each([
  ['https://gw.tavo.test/v5?goms_action=Tavo.api.site.list', ['one']],
  ['https://api.gw.tavo.test:8443/v5', ['one']],
  ['https://WWW.tavo.test/', ['two', 'three']],
  ['https://nottavo.test/', undefined],
  ['https://gw.tavo.test/v5/tool/now', undefined],
  ['https://gw.tavo.test/v5?goms_action=Tavo.temporary.app.config.get', undefined],
])('%s is pinned to %j', (url, pins) => {
  new Store({ state: { globals: {} } });
  expect(pinsFor(url, pkInfo)).toEqual(pins);
  Store.update(STATEKEYS.DISABLE_SSL_VERIFY, true);
  expect(pinsFor(url, pkInfo)).toBeUndefined();
});
