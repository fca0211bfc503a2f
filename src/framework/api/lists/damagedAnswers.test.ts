import { expect, it, vi } from 'vitest';
import { answers } from '@/sandbox/wire/routes';
import { accountOfScenario, type Account } from '@/sandbox/world/accounts';
import { dayNumber } from '@/sandbox/world/Clock';
import { allFactories } from '@/sandbox/world/factories/factories';
import { firstGoodsOf } from '@/sandbox/world/goods/goods';
import { legacyApplicationsOf, legacyOrdersOf } from '@/sandbox/world/legacyOrders/legacyBook';
import { beginLegacyOrders } from '@/sandbox/world/legacyOrders/legacySteps';
import { chatsOf } from '@/sandbox/world/messages/chats';
import { allPosts } from '@/sandbox/world/posts/posts';
import { stallsRunBy, type Stall } from '@/sandbox/world/stalls/stalls';
import { openRefund } from '@/sandbox/world/trade/afterSale/refunds';
import { openReturn } from '@/sandbox/world/trade/afterSale/returns';
import { openOrderTrade } from '@/sandbox/world/trade/payOrder';
import { placeOrder } from '@/sandbox/world/trade/placeOrder';
import { orderRequest } from '@/tests/sandbox/orderRequest';
import { photoOf } from '@/tests/sandbox/photoOf';
import { signInAs } from '@/tests/sandbox/signInAs';
import { startSandbox } from '@/tests/sandbox/startSandbox';
import { API_HEADER } from '@/framework/config/enums/constants';
import { ApiClient } from '../ApiClient';
import { apiMap } from '../apiMap';
import { RequestError } from '../RequestError';
import type { ApiMapEntry } from '../table/entry';

/** Where something lies in an answer. */
type Place = readonly (string | number)[];
type Holder = Record<string | number, unknown>;
type Call = (params: object, options: object) => Promise<{ data: unknown }>;

const sandbox = startSandbox();

/** What an answer may do without: every other list is there, or its answer fails, or its entry is gone. */
const optional = [
  'item.getItemCategory data.items.#.items',
  'market.getMarketList data.#.floor',
  'common.getDictionary data.return_need_apply',
  'index.aggregateRequest data.advertGoods.data',
  'index.aggregateRequest data.goodList.data',
  'msg.getMsgMenuV4 data.#.has',
  'msg.getMsgMenuWithoutAuth data.#.has',
  'order.getOrderList data.items.#.gift_or_wraps',
  'order.getOrderDetail data.gift_or_wraps',
];

/** Lists that come along, but that the app's types don't know. */
const unknown =
  /getDictionary data\.(main_product|order_son_status|onekey_type)|shop_data.getShopList data.items.#.service/;

const ofStallOwners = /^(seller|news|points)|EsShopGoods|ShareLogBy(Shop|Day)|ShopDataStatistics/;

const names = Object.entries(apiMap).flatMap(([namespace, entries]) =>
  Object.entries<ApiMapEntry>(entries)
    .filter(([name, { lists }]) => lists && name in (answers[namespace as keyof typeof apiMap] ?? {}))
    .map(([name]) => `${namespace}.${name}`),
);

const photo = Buffer.from(photoOf(['dress-floral', '红色'])).toString('base64');
const floralDress = `data:image/png;base64,${photo}`;

/** What all calls together ask with, and what single ones want besides. A query takes a text for a list. */
const paramsOf = (name: string, { method }: ApiMapEntry): object => {
  const seller = accountOfScenario(sandbox.world, 'seller-one') as Account;
  const stall = stallsRunBy(sandbox.world, seller).find(({ zdid }) => zdid === 42) as Stall;
  const { sid } = stall;
  const gid = firstGoodsOf(sandbox.world, stall).find(({ isOnSale }) => isOnSale)?.gid;
  const some = (id?: number): unknown => (method === 'GET' ? String(id) : [id]);
  const buyer = `u:${accountOfScenario(sandbox.world, 'buyer-full')?.id}`;
  const usual = { site_id: 42, siteID: 42, siteId: '42', zdid: 42, page: 1, pageSize: 3, page_size: 3 };
  const ids = {
    gid,
    goodsID: gid,
    gids: some(gid),
    sid,
    shop_id: sid,
    shopID: sid,
    shopIDs: [sid],
    shop_ids: [sid],
    sids: [sid],
  };
  const [first, last] = [6, 0].map((daysAgo) => dayNumber(sandbox.world.clock.now() - daysAgo * 86400));
  const days = {
    startTime: first,
    endTime: last,
    start: first,
    end: last,
    start_date: first,
    end_date: last,
    last_day: 7,
  };
  const others: Record<string, object> = {
    'index.aggregateRequest': {
      items: [
        { alias: 'advertGoods', action: 'Tavo.advertv2.getMobileAdvert', method: 'POST', body: '{"title":"JFDH"}' },
        { alias: 'goodList', action: 'Tavo.goodsv2.list', method: 'POST', body: `{"gidArr":[${gid}]}` },
      ],
    },
    'item.getWaterfallFlowList': { search: usual },
    'market.searchESShop': { sids: String(sid) },
    'shop_data.getShopList': { sids: String(sid) },
    'item.getEsShopGoodsList': { shopId: String(sid), gids: undefined },
    'warehouse.getTeams': { mustMarkerIDs: [] },
    'warehouse.getOutofstockList': { skus: [] },
    'points.canBuyAds': { pointsAdvertIDs: [4201] },
    'points.canExchangeGoods': { goodsIDArr: [4250] },
    'advert.getCommonAdvertByRulesId': { page_rule: 'sks' },
    'tencent_cloud.getChatRecords': { fromAccount: buyer, toAccount: chatsOf(sandbox.world, buyer)[0]?.peer },
    'promote.getAdverts': { title: 'banner' },
    'category.getCategoryName': { cids: [] },
    'payext.getWithdraws': { statuses: '5,6' },
    'payext.getChargeList': { statuses: '5' },
    'factory.getFactoryList': { shopID: undefined },
    'factory.getFactoryDetailV2': { id: String(allFactories(sandbox.world)[0]?.id) },
  };
  const picture = name.startsWith('tusou.') && { picUrl: floralDress };
  return { ...usual, ...ids, ...days, ...picture, ...others[name] };
};

/** What calls about an order or its payment ask with. */
const tradeParams = (name: string): object => {
  const { world } = sandbox;
  const buyer = accountOfScenario(world, 'buyer-full');
  if (!buyer || !/^(orderv2|pay|warehouse)\./.test(name)) return {};
  const wish = orderRequest(world, buyer);
  const order = placeOrder(world, buyer, wish);
  const [parcel] = order.parcels;
  if (!parcel) return {};
  const { pieces } = parcel;
  const applied = { order, parcel, pieces, reason: '', description: '', hasVideo: false };
  const others: Record<string, () => object> = {
    'pay.initTrade': () => ({ id: openOrderTrade(world, buyer, [order]).record.id }),
    'warehouse.getRefund': () => ({ id: openRefund(world, applied).id }),
    'warehouse.getReturn': () => ({ id: openReturn(world, applied).id }),
    'warehouse.calculatePostage': () => ({
      items: [{ serviceTeamID: wish.serviceTeamID, expressIDs: [wish.expressID], provinceID: wish.province }],
    }),
    'warehouse.getDaifaReminder': () => ({ teamID: order.team.record.id }),
  };
  const ids = pieces.map(({ id }) => id);
  return { id: order.id, items: [wish], packageID: parcel.id, packageDetailIDs: ids, ids, ...others[name]?.() };
};

/** What calls about a live room, a post or an older order ask with. */
const storyParams = (name: string): object => {
  const { world } = sandbox;
  const buyer = accountOfScenario(world, 'buyer-full');
  const own = accountOfScenario(world, 'seller-one')?.id;
  if (name.startsWith('live.')) return { id: '4201', live_id: '4201' };
  if (name.startsWith('news.'))
    return { circle_id: String(allPosts(world).find((post) => post.stall.ownerId === own)?.id) };
  if (!buyer || !name.startsWith('order.')) return {};
  beginLegacyOrders(world, buyer);
  const [order] = legacyOrdersOf(world, buyer).filter(({ expressNo }) => expressNo);
  const [application] = legacyApplicationsOf(world, buyer);
  const [entry] = application?.lines ?? [];
  return { order_id: order?.id, express_no: order?.expressNo, id: application?.id, order_son_id: entry?.line.id };
};

const ask = async (name: string): Promise<unknown> => {
  const [namespace = '', method = ''] = name.split('.');
  const entry = (apiMap as unknown as Record<string, Record<string, ApiMapEntry>>)[namespace]?.[method] as ApiMapEntry;
  const call = (ApiClient as unknown as Record<string, Record<string, Call>>)[namespace]?.[method];
  const params = { ...paramsOf(name, entry), ...tradeParams(name), ...storyParams(name) };
  return { data: (await call?.(params, API_HEADER.V2))?.data };
};

const kindOf = (place: Place): string => place.map((step) => (typeof step === 'number' ? '#' : step)).join('.');

/** One list of each kind. */
const listsIn = (part: unknown, place: Place = [], found = new Map<string, Place>()): Map<string, Place> => {
  if (typeof part !== 'object' || part === null) return found;
  if (Array.isArray(part) && !found.has(kindOf(place))) found.set(kindOf(place), place);
  for (const [step, inner] of Object.entries(part)) {
    listsIn(inner, [...place, Array.isArray(part) ? Number(step) : step], found);
  }
  return found;
};

/** A copy that is changed where the place lies. */
const changed = (whole: unknown, place: Place, change: (holder: Holder, step: string | number) => void): unknown => {
  const copy = structuredClone(whole);
  const holder = place.slice(0, -1).reduce((part, step) => part[step] as Holder, copy as Holder);
  change(holder, place.at(-1) ?? '');
  return copy;
};

const isOptional = (name: string, place: Place): boolean =>
  [place, [...place.slice(0, -1), '*']].some((one) => optional.includes(`${name} ${kindOf(one)}`));

/** What may become of an answer that lacks the list at a place. */
const mendedWithout = (name: string, whole: unknown, place: Place): unknown[] => [
  changed(whole, place, (holder, step) => (holder[step] = [])),
  ...place.flatMap((step, depth) => {
    const part = place.slice(0, depth + 1);
    if (typeof step === 'number') return [changed(whole, part, (list) => void (list as unknown as []).splice(step, 1))];
    return isOptional(name, part) ? [changed(whole, part, (holder) => delete holder[step])] : [];
  }),
];

it.each(names)('%s stands damage to its lists', async (name) => {
  vi.spyOn(console, 'error').mockReturnValue();
  signInAs(sandbox, ofStallOwners.test(name) ? 'seller-one' : 'buyer-full');
  const whole = await ask(name);
  const answerWith = async (damaged: unknown): Promise<unknown> => {
    vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ code: 0, msg: '', ...(damaged as object) })));
    return ask(name).catch((error: unknown) => error);
  };
  const lists = listsIn(whole);
  expect(lists.size).toBeGreaterThan(0);
  for (const place of lists.values()) {
    if (unknown.test(`${name} ${kindOf(place)}`)) continue;
    const withHole = changed(whole, place, (holder, step) => (holder[step] as unknown[]).unshift(null));
    expect(await answerWith(withHole)).toEqual(whole);
    for (const damaged of [
      changed(whole, place, (holder, step) => (holder[step] = null)),
      changed(whole, place, (holder, step) => delete holder[step]),
    ]) {
      const outcome = await answerWith(damaged);
      if (outcome instanceof RequestError) expect(outcome.name).toBe('MissingListError');
      else expect(mendedWithout(name, whole, place)).toContainEqual(outcome);
    }
  }
});
