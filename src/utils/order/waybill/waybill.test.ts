import { expect, it } from 'vitest';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { remoteConfig } from '@/sandbox/world/remoteConfig';
import { openOrderTrade } from '@/sandbox/world/trade/payOrder';
import { placeOrder } from '@/sandbox/world/trade/placeOrder';
import { payTrade } from '@/sandbox/world/trade/trades';
import { orderRequest } from '@/tests/sandbox/orderRequest';
import { refuse } from '@/tests/sandbox/TestSandbox';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { ApiClient } from '@/framework/api/ApiClient';
import { apiMap } from '@/framework/api/apiMap';
import { responseCache } from '@/framework/api/exchange/responseCache';
import type { AppFeConfig } from '@/framework/api/records/appConfig';
import type { OrderRecord, PackageLine, PackageRecord } from '@/framework/api/records/order';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { APPLY_STATUS } from '../orderStatus';
import { checkSupportPreExpressNum } from './checkSupportPreExpressNum';
import { chooseTemplate } from './chooseTemplate';
import { getPrintRemark } from './getPrintRemark';
import type * as Waybills from './getKdnExpressNum';
import { prepayExpressNum } from './prepayExpressNum';

const sandbox = startSandbox();

const line = (shopID: number, ...tags: string[]) =>
  ({ goodsTypeAlias: 'Goods', shopID, detail: tags.map((tag) => ({ tag, count: 1 })) }) as PackageLine;

const served = { supportSites: '42,48', supportDaifaTeams: '421' };
const express = {
  expressForShop: [{ sid: 7, name: '韵达' }],
  expressVOSK: [
    { name: '中通', ...served, supportDaifaTeams: undefined },
    { name: '中通', code: 'ZTO', ...served },
    { name: '韵达', code: 'YD', ...served },
    { name: '邮政', code: 'YZPY', ...served, isDefault: 1 },
  ],
};

it.each<[string, string, PackageLine[], string | undefined]>([
  ['the courier of the order', '中通快递（通用面单）', [], 'ZTO'],
  ['no courier that the order doesn’t name', '顺丰', [], undefined],
  ['the stall’s own for its free goods', '免邮', [line(7, '7', '1,7')], 'YD'],
  ['the usual one for goods of two stalls', '免邮', [line(7, '7'), line(8, '7')], 'YZPY'],
  ['the usual one where a piece isn’t free', '免邮', [line(7, '7', '1')], 'YZPY'],
])('takes %s', (_what, expressCompanyName, sameType, code) => {
  const pkgs = [{ id: '5', sameType }] as PackageRecord[];
  expect(chooseTemplate({ siteID: 42, serviceTeamID: 421, expressCompanyName, pkgs }, '5', express)?.code).toBe(code);
});

const pkg = {
  status: 2,
  expressNo: '',
  expressCompany: '通用面单',
  userID: 9,
  sameType: [line(7, '', '', ''), { ...line(7, ''), goodsTypeAlias: 'Gift' }],
} as PackageRecord;
const four = { sameType: [line(7, '', '', '', '')] };

it.each<[boolean, string, Partial<PackageRecord>, AppFeConfig]>([
  [true, '2', {}, { express: {} }],
  [false, '2', {}, {}],
  [false, '2', four, { express: {} }],
  [true, '2', four, { express: {}, prepayAllowedUserIDs: [9] }],
  [false, '2', { expressNo: '75' }, { express: {} }],
  [false, '2', { status: 4 }, { express: {} }],
  [false, '2', { expressCompany: '中通' }, { express: {} }],
  [false, '2', {}, { express: { noPreExpressOrderSource: '1,2' } }],
  [false, '404', {}, { express: {} }],
  [false, '3', {}, { express: {} }],
])('says %s for the source %s (%#)', (isServed, source, change, config) => {
  Store.update(STATEKEYS.APP_FECONFIG, config);
  const order = { source, type: 1 } as OrderRecord;
  expect(checkSupportPreExpressNum({ pkg: { ...pkg, ...change }, order })).toBe(isServed);
});

const paidOrder = async (): Promise<OrderRecord> => {
  const { world } = sandbox;
  const buyer = accountOfScenario(world, 'buyer-full') as Account;
  const order = placeOrder(world, buyer, orderRequest(world, buyer));
  payTrade(world, openOrderTrade(world, buyer, [order]), 'balance');
  return (await ApiClient.orderv2.getOrder({ id: order.id, platform: 'app' })).data;
};

it('gets a paid package its number once, although the platform takes it only after a restart', async () => {
  signInAs(sandbox, 'buyer-full');
  responseCache.clear();
  const order = { ...(await paidOrder()), sender: '林小满', senderMobile: '13800000001', province: '330000' };
  const [first] = order.pkgs;
  if (!first) throw new Error('No package');
  sandbox.answer(apiMap.warehouse.setPackageExpressNo, refuse('系统繁忙'));
  expect(await prepayExpressNum({ pkg: first, order })).toEqual({
    success: false,
    msg: '预支单号获取失败(系统繁忙)',
  });
  sandbox.answer(apiMap.warehouse.setPackageExpressNo, ({ id, expressNo }) => {
    expect([id, expressNo]).toEqual([first.id, expect.stringMatching(/^75\d+$/)]);
  });
  const restarted = './getKdnExpressNum.ts?restarted';
  const { getKdnExpressNum } = (await import(restarted)) as typeof Waybills;
  expect(await getKdnExpressNum({ packageId: first.id, orderInfo: order })).toMatchObject({ success: true });
  const asked = sandbox.requests.filter(({ url }) => url.pathname.includes('EOrderService'));
  expect(asked).toHaveLength(1);
  const form = new URLSearchParams(new TextDecoder().decode(asked[0]?.body));
  expect(JSON.parse(form.get('RequestData') ?? '')).toMatchObject({
    OrderCode: first.id,
    Receiver: {
      Name: order.receiver,
      Mobile: order.receiverMobile,
      Address: order.receiveAddress,
      ProvinceName: '浙江省',
    },
    Sender: { Name: '林小满', Mobile: '13800000001' },
  });
});

it('says why there is no number', async () => {
  signInAs(sandbox, 'buyer-full');
  responseCache.clear();
  const { express: config } = remoteConfig(sandbox.world);
  Object.assign(config ?? {}, { userInfoKDN: undefined });
  const order = await paidOrder();
  const [first] = order.pkgs;
  if (!first) throw new Error('No package');
  expect((await prepayExpressNum({ pkg: first, order })).msg).toBe('预支单号获取失败(缺少快递鸟用户认证信息)');
  expect((await prepayExpressNum({ pkg: first, order: { ...order, source: '3' } })).msg).toBe(
    '该订单来源暂不支持预支单号',
  );
});

it('never gives a package the number that was ordered for another one', async () => {
  signInAs(sandbox, 'buyer-full');
  responseCache.clear();
  const orders = [await paidOrder(), await paidOrder()];
  const prepayAll = async () => {
    for (const order of orders) await prepayExpressNum({ pkg: order.pkgs[0] as PackageRecord, order });
  };
  const numbers = new Map<string, string>();
  sandbox.answer(apiMap.warehouse.setPackageExpressNo, refuse('系统繁忙'));
  await prepayAll();
  sandbox.answer(apiMap.warehouse.setPackageExpressNo, ({ id, expressNo }) => void numbers.set(id, expressNo));
  await prepayAll();
  expect([...numbers.keys()]).toEqual(orders.map(({ pkgs }) => pkgs[0]?.id));
  expect(new Set(numbers.values()).size).toBe(2);
});

it('lists only pieces on a waybill that are still sent', async () => {
  signInAs(sandbox, 'buyer-full');
  const piece = (sku: string, applyStatus: number = APPLY_STATUS.none) => ({
    goodsTypeAlias: 'Goods',
    sku,
    applyStatus,
  });
  const items = [piece('黑色 M'), piece('黑色 M', APPLY_STATUS.refundSuccess), piece('白色 L', APPLY_STATUS.refunding)];
  sandbox.answer(apiMap.warehouse.getPackageDetails, () => ({ items, total: items.length }) as never);
  expect(await getPrintRemark({ packID: '5', page: 1, pageSize: 9 })).toEqual({
    remark: '总计1件：黑色 M*1',
    total: 1,
  });
});
