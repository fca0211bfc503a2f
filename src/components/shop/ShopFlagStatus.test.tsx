import { render } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { Store } from '@/framework/store/Store';
import { ShopFlagStatus, type ShopFlagStatusProps } from './ShopFlagStatus';
import { badgesOf, type ShopCaption } from './stallBadges';

beforeEach(() => {
  new Store({ state: { application: { feconfig: { siteHideShopYear: [48] } } } });
});

const openFor = (days: number): string => new Date(Date.now() - days * 86_400_000).toISOString();

it.each([
  [{}, []],
  [{ service_num: '8,12', is_flagship: 1 }, ['isSupplyChain1']],
  [{ service_num: [8], is_flagship: 1, is_cross_site: true }, ['isSupplyChain2']],
  [{ service_num: '18', is_flagship: 1 }, ['strength1']],
  [{ is_flagship: 1, is_cross_site: true, is_gold: 1, zdid: 52 }, ['strength2', 'isGoldXt']],
  [{ is_gold: 1, zdid: 42, renqi: 10 }, ['isGold', 'renqi1']],
  [{ renqi: 1 }, ['renqi2']],
  [{ renqi: '10', is_gold: 0, is_flagship: 0 }, []],
] as [ShopCaption, string[]][])('%j has the badges %j', (stall, badges) => {
  expect(badgesOf(stall)).toEqual(badges);
});

/** Pictures, the line and the texts each are one child of the row. */
const piecesOf = (props: ShopFlagStatusProps) => {
  const { container } = render(<ShopFlagStatus {...props} />);
  return { count: container.firstElementChild?.childElementCount, text: container.textContent };
};

it.each([
  ['a level alone', { shopCaption: { vip_level: 2 } }, 1],
  ['a level without a picture', { shopCaption: { vip_level: 4 } }, 0],
  ['a line between level and badges', { shopCaption: { vip_level: 2, is_gold: 1 } }, 3],
  ['no line', { shopCaption: { vip_level: 2, is_gold: 1 }, showVipSperatorLine: false }, 2],
] as const)('draws %s', (_case, props, count) => {
  expect(piecesOf(props).count).toBe(count);
});

it.each([
  [{ created: openFor(400), zdid: 42 }, '1年'],
  [{ created: openFor(200), zdid: 42 }, ''],
  [{ created: openFor(400), zdid: 48 }, ''],
  [{ created: '未知', zdid: 42 }, ''],
  [{ service_num: '8,12' }, '可开发票'],
])('writes for %o "%s"', (shopCaption, text) => {
  expect(piecesOf({ shopCaption, showIconShopYears: true, showIconInvoice: true }).text).toBe(text);
});
