import { beforeEach, describe, expect, it } from 'vitest';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { apiMap } from '@/framework/api/apiMap';
import type { SkuLine } from '@/framework/api/records/goods';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { SITE_ALL } from '../market/SITE_ALL';
import * as ItemUtils from './ItemUtils';

const feconfig = {
  shopCloseImgSearch: [7],
  siteCloseImgSearch: [595, 999],
  siteLoginToSeePrice: [48],
  shopForSpecialItemNo: [7],
};

const sandbox = startSandbox();

beforeEach(() => {
  Store.update(STATEKEYS.APP_FECONFIG, feconfig);
  Store.update(STATEKEYS.SITE_CURRENT_SITE, { ...SITE_ALL, zdid: 595 });
});

describe('tags', () => {
  it.each([
    ['7,101', true],
    ['70', false],
    [['7'], true],
    [[7], false],
    [null, false],
  ])('%j is postage-free: %j', (tags, isFree) => {
    expect(ItemUtils.checkIsPostageFree({ tags } as { tags: string })).toBe(isFree);
  });

  it.each([
    [['5', '6'], true],
    ['5,6', true],
    [[6], false],
    [undefined, false],
  ])('a stall with the services %j takes nothing back: %j', (serviceNum, isNonRefundable) => {
    expect(ItemUtils.checkIsNonRefundableShop({ serviceNum })).toBe(isNonRefundable);
  });

  it.each([
    ['1010', 8, true],
    [['1010'], 8, false],
    [['101'], 8, true],
    [['101'], 7, false],
    [undefined, 8, false],
  ])('%j at level %d takes part in the discount release: %j', (tags, hot_level, isPart) => {
    expect(ItemUtils.checkIsDiscountRelease({ tags, hot_level })).toBe(isPart);
  });
});

describe('batches', () => {
  const tiers = [
    { batchSizeFrom: 2, batchSizeTo: 9, supplyChainPrice: 30 },
    { batchSizeFrom: 10, batchSizeTo: 49, supplyChainPrice: 28 },
    { batchSizeFrom: 50, batchSizeTo: 999, supplyChainPrice: 25 },
  ];

  it('names the tiers', () => {
    const namesOf = (list: typeof tiers) =>
      list.map((tier, place) => ItemUtils.getBatchSizeDesc(tier, place, list.length));
    expect(namesOf(tiers)).toEqual(['2件起批', '10–49件', '≥50件']);
    expect(namesOf(tiers.slice(2))).toEqual(['50件起批']);
  });

  it.each([
    [tiers, 1, { minBatchSize: 2, showMinBatchSizeTip: true }],
    [tiers, 0, { minBatchSize: 2, showMinBatchSizeTip: false }],
    [tiers, 2, { minBatchSize: 2, showMinBatchSizeTip: false }],
    [[], 5, { minBatchSize: 0, showMinBatchSizeTip: false }],
  ])('warns of too few pieces', (list, count, expected) => {
    expect(ItemUtils.getMinBatchSize(list, count)).toEqual(expected);
  });
});

describe('what the remote configuration switches', () => {
  it.each([
    [{ sid: 7, zdid: 595 }, false, '当前店铺图搜已关闭'],
    [{ sid: 8, zdid: 595 }, false, '泉州商品暂不支持图搜'],
    [{ zdid: 999 }, false, '当前站点商品暂不支持图搜'],
    [{ sid: 8, zdid: 42 }, true, ''],
    [{}, true, ''],
    [{ zdid: 43 }, true, ''],
    [{ zdid: 43 }, false, '杭州站暂不支持图搜', true],
    [{ zdid: 42 }, true, '', true],
  ])('image search for %j: %j', (goods, support, message, isWithoutHangzhou = false) => {
    expect(ItemUtils.checkIsSupportSearchImage(goods, isWithoutHangzhou)).toEqual({ support, message });
  });

  it.each([
    [{ sid: 7, item_no: 'A-12-805' }, '805'],
    [{ sid: 8, item_no: 'A-12-805' }, 'A-12-805'],
    [{ sid: 7, item_no: 805 }, '805'],
    [{ sid: 7 }, ''],
  ])('the item number of %j is "%s"', (goods, itemNo) => {
    expect(ItemUtils.machiningSpecialShopItemNo(goods)).toBe(itemNo);
  });

  it('prices for signed-in users only', () => {
    expect(ItemUtils.isPriceLoginEnabled({ zdid: 48 }).isLimitLogin).toBe(true);
    expect(ItemUtils.isPriceLoginEnabled({}).isLimitLogin).toBe(false);
  });
});

describe('colours and sizes', () => {
  const line = (color: string, size: string, num?: number) =>
    ({ skuid: 1, color, size, num, originalPrice: 99, pifaPrice: 45, pic: 'a.jpg' }) as SkuLine;

  it('gathers the lines', async () => {
    sandbox.answer(apiMap.item.getItemSkuV2, () => ({
      items: [{ sku: [line('红', 'S', 3), line('红', 'M'), line('蓝', 'S', 4)] }],
    }));
    const sku = await ItemUtils.getItemSku('u1');
    expect(sku).toMatchObject({ total_num: 7, sku_attribute: { colors: '红,蓝', sizes: 'S,M' } });
    const prices = { price: 99, price2: 45 };
    const second = { num: 0, ...prices, sku_id: 1, img_url: 'a.jpg', color: '红', size: 'M', supplyChain: [] };
    expect(sku.items?.[1]).toEqual(second);
  });

  it('asks by id for a number and by unique key for a text', async () => {
    const asked: unknown[] = [];
    sandbox.answer(apiMap.item.getItemSkuV2, ({ gids, gidUnique }) => {
      asked.push([gids, gidUnique]);
      return { items: [] };
    });
    expect(await ItemUtils.getItemSku(123)).toEqual({ total_num: 0, sku_attribute: { colors: '', sizes: '' } });
    await ItemUtils.getItemSku('123');
    expect(asked).toEqual([
      ['123', undefined],
      [undefined, '123'],
    ]);
  });
});

describe('marks from the stalls', () => {
  const asked: unknown[] = [];
  const rows = () => [{ sid: 7, isPostageDiscount: false }, { sid: 8, isPostageDiscount: 8 }, { sid: 9 }, {}];

  beforeEach(() => {
    asked.length = 0;
    sandbox.answer(apiMap.temporary.isPostageDiscountShop, ({ sids }) => {
      asked.push(sids);
      return { sids: [7] };
    });
    sandbox.answer(apiMap.market.searchESShop, ({ sids }) => {
      asked.push(sids);
      const stall = { shop_name: '', is_flagship: 0, is_gold: 0, vip_level: 1, zdid: 42 } as const;
      return [{ ...stall, sid: 8, service_num: ['1', '11'] }];
    });
  });

  it('marks the rows in place and asks for the discount of candidates only', async () => {
    const list = rows();
    await ItemUtils.updatePostageDiscountInfo(42, list);
    expect(list).toEqual([
      { sid: 7, isPostageDiscount: 7, is_store_stop: false },
      { sid: 8, is_store_stop: true },
      { sid: 9, is_store_stop: false },
      { is_store_stop: false },
    ]);
    expect(asked).toContainEqual([7, 8]);
    expect(asked).toContain('7,8,9');
  });

  it.each([
    [apiMap.market.searchESShop, [{ sid: 7, isPostageDiscount: 7 }, { sid: 8 }, { sid: 9 }, {}]],
    [apiMap.temporary.isPostageDiscountShop, rows().map((row) => ({ ...row, is_store_stop: row.sid === 8 }))],
  ])('shows one mark when the other can’t be had', async (entry, expected) => {
    sandbox.answer(entry as typeof apiMap.market.searchESShop, refuse('系统维护'));
    const list = rows();
    await ItemUtils.updatePostageDiscountInfo(42, list);
    await ItemUtils.updatePostageDiscountInfo(42, []);
    expect(list).toEqual(expected);
  });
});
