import { beforeEach, expect, it } from 'vitest';
import type { AppFeConfig } from '@/framework/api/records/appConfig';
import type { OrderRecord, PackageRecord } from '@/framework/api/records/order';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import * as OrderUtils from './OrderUtils';
import type { PickupPackage } from './packageTexts';

beforeEach(() => {
  new Store({ state: { application: {}, order: {} } });
});

it.each<[string, PickupPackage | undefined, boolean, string]>([
  ['closed', { curStatus: 7 }, false, '交易完成'],
  ['cancelled', { curStatus: -22 }, false, '交易关闭'],
  ['short of postage', { curStatus: 2, waitPayFee: 500 }, false, '待付差价'],
  ['to be fetched', { curStatus: 2, waitPayFee: 500, receiptTime: 0 }, true, '待提货'],
  ['fetched', { curStatus: 2, receiptTime: 1700000000 }, true, '待发货'],
  ['paid by transfer', { curStatus: 1, selfPickupStatus: 5 }, true, '待审批'],
  ['in a state that nobody knows', { curStatus: 3 as 2 }, false, ''],
  ['absent', undefined, true, ''],
])('names the state of a package that is %s', (_what, pkg, isPickUp, text) => {
  expect(OrderUtils.getPackageStatusText(pkg, isPickUp)).toBe(text);
});

const pickUp = (status: number, ...receiptTimes: number[]) =>
  ({ type: 6, status, pkgs: receiptTimes.map((receiptTime) => ({ receiptTime }) as PackageRecord) }) as OrderRecord;

it.each([
  [pickUp(2, 0, 1700000000), true],
  [pickUp(3, 0), true],
  [pickUp(2, 1700000000, 1700000000), false],
  [pickUp(2), false],
  [pickUp(0, 0), false],
  [{ ...pickUp(2, 0), type: 1 } as OrderRecord, false],
  [undefined, false],
])('knows which orders still have to be fetched (%#)', (order, isWaiting) => {
  expect(OrderUtils.checkOrderIsWaitPick(order)).toBe(isWaiting);
});

it.each<[Partial<OrderRecord> | undefined, AppFeConfig, boolean, [boolean, boolean]]>([
  [{ type: 1, siteID: 43 }, {}, false, [true, true]],
  [{ type: 6, siteID: 42 }, {}, false, [true, true]],
  [{ type: 6, siteID: 52 }, {}, false, [true, false]],
  [{ type: 6, siteID: 43 }, {}, false, [false, false]],
  [{ type: 6, siteID: 43 }, {}, true, [true, true]],
  [{ type: 6, siteID: 43 }, { selfPickUpReturnSites: [43] }, false, [false, true]],
  [undefined, {}, false, [false, false]],
])('knows whether an order can be refunded and returned (%#)', (order, config, isOnlySelfPickUpOrder, expected) => {
  Store.update(STATEKEYS.APP_FECONFIG, config);
  const answer = OrderUtils.checkOrderIsSupportReturnRefund(order, { isOnlySelfPickUpOrder });
  expect([answer.supportRefund, answer.supportReturn]).toEqual(expected);
});

it('reads tags, sources and senders as they are written', () => {
  expect(['1,3', '13', '3', undefined].map((tag) => OrderUtils.checkTeamSupportPickup({ tag }))).toEqual([
    true,
    false,
    true,
    false,
  ]);
  const sources = ['125', '404', '2'].map((source) => ({ source }));
  expect(sources.map(OrderUtils.checkIsSuperBossOrder)).toEqual([true, false, false]);
  expect(sources.map(OrderUtils.checkIsMiaoShouOrder)).toEqual([false, true, false]);
  expect(['{"whoShip":2}', 'whoShip', '', undefined].map(OrderUtils.getWhoSendPackage)).toEqual([2, 0, 0, 0]);
});

it('marks the services of a line without touching the line', () => {
  const line = { orderTags: ['10'], count: 2 };
  const both = OrderUtils.setDaifaCarGoodsTags(line, '100', 'add');
  expect([line.orderTags, both.orderTags]).toEqual([['10'], ['10', '100']]);
  expect(OrderUtils.setDaifaCarGoodsTags(both, '100', 'add').orderTags).toEqual(['10', '100']);
  expect(OrderUtils.setDaifaCarGoodsTags(both, '10', 'delete').orderTags).toEqual(['100']);
  expect(OrderUtils.getGoodsTagsCheckInfo([both, { count: 5 }], '100')).toEqual({
    isAllChecked: false,
    checkedCount: 2,
  });
  expect(OrderUtils.getGoodsTagsCheckInfo([], '100')).toEqual({ isAllChecked: true, checkedCount: 0 });
});
