import { expect, it } from 'vitest';
import { readAppConfig } from './readAppConfig';

it.each([
  ['updateVersion', '0', false],
  ['updateVersion', 'true', true],
  ['updateContent', ['更快', '更稳'], '更快；更稳'],
  ['updateContent', '1、更快, 2、更稳', '1、更快, 2、更稳'],
  ['desc', 7, '7'],
  ['title', { text: '新版本' }, undefined],
  ['noQcSite', '42, 52', [42, 52]],
  ['noQcSite', ['42', null, ''], [42]],
  ['noQcSite', 42, [42]],
  ['noQcSite', '', undefined],
  // The usual platforms.
  ['uploadSettingSupport', 101, undefined],
  ['uploadSettingSupport', '101, 103', '101,103'],
  ['adpromoteSize', '30', 30],
  ['adpromoteSize', '', undefined],
  ['omewareMarkets', [{ site: '48', mids: [4801, 4802] }, null], [{ site: 48, mids: '4801,4802' }]],
  ['omewareMarkets', { site: 48 }, undefined],
  ['express', { noPreExpressOrderSource: 404 }, { noPreExpressOrderSource: '404' }],
  [
    'express',
    { expressVOSK: [{ name: '中通', supportSites: 42 }] },
    { expressVOSK: [{ name: '中通', supportSites: '42' }] },
  ],
  ['express', '中通', undefined],
  ['new', { of: 'a later release' }, { of: 'a later release' }],
])('%s, written as %j, is read as %j', (field, written, read) =>
  expect(readAppConfig({ [field]: written })).toEqual({ [field]: read }),
);
