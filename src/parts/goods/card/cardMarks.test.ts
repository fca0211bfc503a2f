import { beforeEach, expect, it } from 'vitest';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { GoodsItem } from '../GoodsItem';
import { badgesOf, discountsOf, titleIconsOf } from './cardMarks';

const goods = (own: Partial<GoodsItem>): GoodsItem => ({ gid: 1, gid_unique: '1', ...own });
const names = (marks: { name: string }[]): string[] => marks.map(({ name }) => name);

beforeEach(() => {
  new Store({ state: { site: { current: { zdid: 42 } } } });
});

it.each<[Partial<GoodsItem>, string[]]>([
  [{}, []],
  [{ is_real_shot: 1, is_available: 1, zdid: 42, tags: ['1'] }, ['实拍', '现货', '36小时发货']],
  [{ is_shipai: 1, is_available: 1, zdid: 52, tags: '7,1' }, ['实拍', '36小时发货']],
  [{ is_real_shot: 0, is_available: 1, zdid: 43, tags: ['1'] }, ['36小时发货']],
  [{ tags: ['10', '11'] }, []],
])('%j bears %j', (own, expected) => {
  expect(names(badgesOf(goods(own)))).toEqual(expected);
});

it('puts labels before the title only where the list wants them', () => {
  const all = goods({ is_pre_sale: 1, item_extend: { is_video: 0, recommend: 1 }, tags: ['7'] });
  expect(titleIconsOf(all, {})).toEqual([]);
  expect(names(titleIconsOf(all, { showIconWithPrepare: true, showIconWithPostFree: true }))).toEqual(['预售', '包邮']);
});

it('names the discounts; the release only on its own site', () => {
  const all = goods({ isPostageDiscount: 7, hot_level: 8, is_available: 1, tags: ['101'], zdid: 42 });
  expect(discountsOf(all)).toEqual(['运费立减', '现货立减']);
  Store.update(STATEKEYS.SITE_CURRENT_SITE, { zdid: 595 } as never);
  expect(discountsOf(all)).toEqual(['运费立减', '现货立减', '立减大放送']);
});
