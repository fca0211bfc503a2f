import { beforeEach, describe, expect, it, vi } from 'vitest';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { Toast } from '@/components/overlay/Toast';
import { apiMap } from '@/framework/api/apiMap';
import type { ShopApplyResult, StallApplicationRow } from '@/framework/api/records/seller';
import type { StallCamel, StallExtend, StallRow, StallView } from '@/framework/api/records/stall';
import { Request } from '@/framework/session/Request';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { updateFollowShopsCache } from '../follow/followCache';
import { toRankingCategory } from './getShopTopRankingCategory';
import * as ShopUtils from './ShopUtils';

const { seller, market, shop_data, item, common } = apiMap;

const sandbox = startSandbox();
let now = Date.now();

beforeEach(() => {
  // Past the time for which the last test's own stalls count as fresh.
  now = Math.max(now, Date.now()) + 60_000;
  vi.useFakeTimers({ now, toFake: ['Date'] });
  signInAs(sandbox, 'buyer-full');
  sandbox.answer(item.checkCrossSiteShops, () => ({ shopIDs: [7] }));
  vi.spyOn(Toast, 'fail').mockReturnValue();
});

const extend = { zdid: 48, service_num: '1', vip_level: 1, extend: { notice_desc: '旧公告' } } as StallExtend;
const camel = { sid: 7, zdid: 48, shopName: '茉禾', vipLevel: 3, kefu_wangwang: '茉禾旺旺' } as StallCamel;

describe('one record from every shape', () => {
  it('takes the server’s fullest record', () => {
    const detail = ShopUtils.formatShopDetail({
      ...camel,
      serviceNumber: '1,8',
      phone: null as never,
      extend: { shopId: 7, noticeDesc: '放假', strength_img_app: 'a.jpg', shopExtend: { stopReason: '放假' } },
      isCrossSite: true,
    });
    expect(detail).toStrictEqual({
      shop_id: 7,
      zdid: 48,
      shop_name: '茉禾',
      service_num: '1,8',
      vip_level: 2,
      wangwang: '茉禾旺旺',
      strength_img_app: 'a.jpg',
      extend: { shop_id: 7, notice_desc: '放假' },
      is_cross_site: true,
      kefu_info: {},
      shopExtend: { stopReason: '放假' },
    });
    expect(ShopUtils.formatShopDetail()).toStrictEqual({ kefu_info: {}, shopExtend: {} });
    expect(ShopUtils.formatShopDetail({ vipLevel: 0 }).vip_level).toBe(0);
  });

  it('agrees about a stall, whichever list it comes from', () => {
    const place = { market_name: '十三行', floor_name: '3楼', dangkou_no: '318' };
    const flags = { is_flagship: 1, is_gold: 0, renqi: 10 } as const;
    const names = { shop_name: '茉禾', zdid: 48 };
    const row = { ...place, ...flags, ...names, sid: 7, service_num: '1,8', vip_level: 2, main_cate_name: '女装,童装' };
    const found = { ...place, ...flags, ...names, shop_id: 7, vip_level: 3, main_cate_name: ['女装', '童装'] };
    const expected = { shop_id: 7, ...names, is_flagship: 1, vip_level: 2 };
    const details = [
      ShopUtils.fromStallRow(row as StallRow),
      ShopUtils.fromMarketShop(found),
      ShopUtils.fromStallLookup({
        ...names,
        sid: 7,
        service_num: ['1', '8'],
        vip_level: 3,
        is_flagship: 1,
        is_gold: 0,
      }),
    ];
    details.forEach((detail) => expect(detail).toMatchObject(expected));
    expect(details.map(({ main_cate_name }) => main_cate_name)).toEqual(['女装,童装', '女装,童装', undefined]);
    expect(details.map(({ service_num }) => service_num)).toEqual(['1,8', undefined, '1,8']);
  });
});

describe('loading a stall', () => {
  beforeEach(() => {
    sandbox.answer(market.getShopExtend, () => extend);
    sandbox.answer(shop_data.getShopDetail, ({ sid, zdid }) => ({ ...camel, sid: Number(sid), zdid: Number(zdid) }));
  });

  it('looks up the site only when it isn’t known', async () => {
    expect(await ShopUtils.getShopDetailCommon({ sid: 7, zdid: 42 })).toMatchObject({ shop_id: 7, zdid: 42 });
    expect(sandbox.countOf(market.getShopExtend)).toBe(0);
    expect(await ShopUtils.getShopDetailCommon({ sid: 7 }, true)).toMatchObject({ zdid: 48, is_cross_site: true });
  });

  it('says what went wrong and gives nothing', async () => {
    expect(await ShopUtils.getShopDetailCommon({})).toBeUndefined();
    sandbox.answer(shop_data.getShopDetail, refuse('店铺已关闭'));
    expect(await ShopUtils.getShopDetailCommon({ sid: 8, zdid: 42 })).toBeUndefined();
    sandbox.answer(market.getShopExtend, () => ({}) as StallExtend);
    expect(await ShopUtils.getShopViewDetail({ sid: 9 })).toBeUndefined();
    expect(vi.mocked(Toast.fail).mock.calls).toEqual([['未识别的店铺'], ['店铺已关闭'], ['未识别的店铺']]);
  });

  it('lays the page’s own record over the base record', async () => {
    sandbox.answer(market.getShopDetailView, ({ zdid, keyword }) => {
      expect([zdid, keyword]).toEqual(['48', '大衣']);
      return { sid: 7, kefu_wangwang: '旺旺', vipLevel: 4, extend: { noticeDesc: '新公告' } } as StallView;
    });
    const detail = await ShopUtils.getShopViewDetail({ sid: 7, zdid: 42, keyword: '大衣' });
    expect(detail).toMatchObject({ shop_id: 7, zdid: 48, service_num: '1', vip_level: 3, wangwang: '旺旺' });
    expect(detail).toMatchObject({ extend: { notice_desc: '新公告' }, is_cross_site: true, shopExtend: {} });
    expect(detail?.shop_mobile_url).toMatch(/^https?:\/\/.+\/shop\?shop_id=7$/);
  });
});

describe('own stalls', () => {
  const application = (apply_id: number, is_audited: 0 | 1 | 2) => ({ apply_id, is_audited }) as StallApplicationRow;

  beforeEach(() => {
    sandbox.answer(seller.shopList, () => [{ sid: 7 }, { sid: 8 }] as never);
    sandbox.answer(seller.shopAll, () => [application(1, 1), application(2, 0), application(3, 2)]);
  });

  it('answers for a second from what it has loaded', async () => {
    const stalls = await ShopUtils.getShopList();
    expect(stalls).toMatchObject([
      { sid: 7, is_cross_site: true },
      { sid: 8, is_cross_site: false },
    ]);
    vi.setSystemTime(now + 500);
    expect(await ShopUtils.getShopList()).toEqual(stalls);
    expect(await ShopUtils.getInvalidShopList()).toEqual([]);
    expect([sandbox.countOf(seller.shopList), sandbox.countOf(seller.shopAll)]).toEqual([1, 0]);
    vi.setSystemTime(now + 1500);
    await ShopUtils.getShopList();
    expect(sandbox.countOf(seller.shopList)).toBe(2);
  });

  it('bring the acting stall its new name and place', async () => {
    Store.update(STATEKEYS.USER_SHOP_INFO, { sid: 7, shop_name: '茉禾', qq: '10001' } as never);
    sandbox.answer(seller.shopList, () => [{ sid: 7, shop_name: '新茉禾', dangkou_no: '320' }] as never);
    await ShopUtils.getShopList();
    expect(Store.get(STATEKEYS.USER_SHOP_INFO)).toMatchObject({ shop_name: '新茉禾', dangkou_no: '320', qq: '10001' });
  });

  it('keeps the applications without an approval', async () => {
    expect(await ShopUtils.getInvalidShopList()).toBeUndefined();
    expect(ShopUtils.getInvalidShopListByState(2)).toEqual([application(3, 2)]);
    sandbox.answer(seller.shopAll, () => []);
    await ShopUtils.getInvalidShopList();
    expect(Store.get(STATEKEYS.USER_INVALID_SHOP_LIST)).toHaveLength(2);
  });

  it('acts as the first stall when none is named', async () => {
    sandbox.answer(seller.shopDetail, ({ shop_id }) => ({ sid: Number(shop_id) }) as never);
    expect(await ShopUtils.getUserShopInfo()).toEqual({ sid: 7 });
    expect(Store.get(STATEKEYS.USER_SHOP_INFO)).toEqual({ sid: 7 });
  });

  it.each([
    [{ status: 2, shop_info: '{"zdid":"42"}', result: '资料不全' }, 2, { zdid: 42, apply_id: 5 }],
    [{ status: 2, shop_info: '{"shop', result: '' }, undefined, '旧申请'],
    [{ status: 0, shop_info: '', result: '' }, 0, ''],
    [{ status: -1, shop_info: '', result: '' }, undefined, '旧申请'],
  ] as [ShopApplyResult, number | undefined, unknown][])('reads the result %j', async (result, status, kept) => {
    Store.update(STATEKEYS.USER_SHOP_DATA_FAILURE, '旧申请' as never);
    sandbox.answer(seller.applyResult, () => result);
    expect(await ShopUtils.getCreateShopCheck(5)).toBe(status);
    expect(Store.get(STATEKEYS.USER_SHOP_DATA_FAILURE)).toEqual(kept);
  });
});

describe('questions about a stall', () => {
  it('keeps the list of followed stalls in step with the server', async () => {
    const followed = () => Store.get(STATEKEYS.USER_COLLECTS_SHOPS);
    sandbox.answer(market.getShopIsFollow, () => ({ isFavourite: true }));
    expect(await ShopUtils.checkShopFollowFromApi(7)).toBe(true);
    expect(followed()).toEqual(['7']);

    // A failure says nothing.
    sandbox.answer(market.getShopIsFollow, refuse('系统繁忙'));
    expect(await ShopUtils.checkShopFollowFromApi(7)).toBe(true);
    expect(followed()).toEqual(['7']);

    await Request.iSession?.clearSession();
    expect(await ShopUtils.checkShopFollowFromApi(7)).toBe(false);
    expect(followed()).toEqual([]);
    expect(sandbox.countOf(market.getShopIsFollow)).toBe(2);
  });

  it('believes the press of a button that came while the server was asked', async () => {
    sandbox.answer(market.getShopIsFollow, () => {
      updateFollowShopsCache(true, 7);
      return { isFavourite: false };
    });
    expect(await ShopUtils.checkShopFollowFromApi(7)).toBe(true);
    expect(Store.get(STATEKEYS.USER_COLLECTS_SHOPS)).toEqual(['7']);
  });

  it('asks once for the words of a site’s services', async () => {
    const service = { value: 1, text: '退现', illustrate: { promise: '7天', details: [] } };
    sandbox.answer(common.getServiceDictionary, ({ site_id }) => ({ items: site_id === '42' ? [service] : [] }));
    expect(await ShopUtils.getShopServiceDict()).toEqual([service]);
    expect(await ShopUtils.getShopServiceDict(42)).toEqual([service]);
    expect(sandbox.countOf(common.getServiceDictionary)).toBe(1);
    expect(await ShopUtils.getShopServiceDict(48)).toEqual([]);
    await ShopUtils.getShopServiceDict(48);
    expect(sandbox.countOf(common.getServiceDictionary)).toBe(3);
    expect(Object.keys(Store.get(STATEKEYS.DICTIONARY_SERVICE_BY_SITE) ?? {})).toEqual(['42']);
  });

  it.each([
    ['{"cate":25,"limit":116}', { cateName: '童装', cateRankNum: 3 }],
    ['cate 9', { cateName: '女装周榜', cateRankNum: 3 }],
    [undefined, { cateName: '女装' }],
  ])('finds the category of the ranking %j', (condition, expected) => {
    const rank = condition ? { rank: { sort: 3 }, task: { condition, title: '女装周榜' } } : {};
    expect(toRankingCategory(['女装', '童装'], ['16', '25'], rank)).toEqual(expected);
  });

  it.each([
    [{ serviceNum: [8, 11] }, 11, true],
    [{ serviceNum: '8,11' }, 1, false],
    [{ serviceNum: 8 }, '8', true],
    [{}, 8, false],
    [undefined, 8, false],
  ])('%j offers %j: %j', (stall, service, isOffered) => {
    expect(ShopUtils.checkShopIsSupportTag(stall, service)).toBe(isOffered);
  });

  it('knows supply-chain stalls by the text of their service', () => {
    const isSupplyChain = [[8], ['8'], '1,8', '18', undefined].map((ids) => ShopUtils.checkIsSupplyChain(ids));
    expect(isSupplyChain).toEqual([false, true, true, false, false]);
  });

  it.each([
    [
      '{"stopEndTime":"2026-12-31"}',
      { stopBeginTimeStr: '', stopEndTimeStr: '2026年12月31日', reOpenTimeStr: '2027-01-01' },
    ],
    [
      { stopReason: '放假', stopBeginTime: '2999-01-01 08:00:00' },
      { isNotStartDateYet: true, reOpenTimeStr: '' },
    ],
    ['{"stop', undefined],
    [{ stopReason: '放假' }, undefined],
    [null, undefined],
  ])('reads the closure %j', (closure, expected) => {
    const info = ShopUtils.getShopStopInfo(closure);
    if (expected) expect(info).toMatchObject(expected);
    else expect(info).toEqual({});
  });
});
