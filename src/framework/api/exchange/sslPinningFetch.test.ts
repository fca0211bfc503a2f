import { expect, it } from 'vitest';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { pinsFor } from './sslPinningFetch';

const pkInfo = { 'gw.tavo.test': 'one', 'Tavo.test': ['two', 'three'] };

it.each([
  ['https://gw.tavo.test/v5?goms_action=Tavo.api.site.list', { pins: ['one'] }],
  ['https://api.gw.tavo.test:8443/v5', { pins: ['one'] }],
  ['https://WWW.tavo.test/', { pins: ['two', 'three'] }],
  ['https://nottavo.test/', {}],
  ['https://gw.tavo.test/v5/tool/now', { isApart: true }],
  ['https://gw.tavo.test/v5?goms_action=Tavo.temporary.app.config.get', { isApart: true }],
])('%s is sent with %j', (url, pins) => {
  new Store({ state: { globals: {} } });
  expect(pinsFor(url, pkInfo)).toEqual(pins);
  Store.update(STATEKEYS.DISABLE_SSL_VERIFY, true);
  expect(pinsFor(url, pkInfo)).toEqual({});
});
