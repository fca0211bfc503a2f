/*
 * Answers the calls about factories: the choices for the filters, the list and detail pages,
 * following, and sending a request to a factory. Guests may browse; following, contacts and
 * requests need a signed-in user. A request takes two calls, as getValiCode sends a code to a
 * phone and createOrderInfoByCode spends it before the request is stored. Lists are searched
 * first, then cut into pages and shaped.
 */
import { cities } from '../world/factories/cities';
import { sendCode, spendCode } from '../world/codes';
import { findFactory, type FactoryEntry } from '../world/factories/factories';
import { offerGroups, services } from '../world/factories/offers';
import { searchFactories } from '../world/factories/searchFactories';
import { askFactory } from '../world/factories/sourcing';
import { follow, isFollowed, unfollow } from '../world/follows';
import { searchGoods } from '../world/goods/searchGoods';
import { leaveToUpload } from '../world/objectStorage';
import { pageOf } from '../world/paging';
import { area, type World } from '../world/World';
import { refuse } from '../world/refuse';
import { signedIn, type Answers } from './answer';
import { factoryDetail, factoryRow } from './shapes/factory';
import { goodsRow } from './shapes/goods';

/** The pictures of one form share a resource number. */
const resources = area(() => ({ count: 0 }));

/** Search words for factories; each finds some. */
const keywords = [...services.map(({ name }) => name), '大衣', '卫衣', '牛仔裤', '连衣裙'].map((itemName, index) => ({
  id: index + 1,
  itemName,
}));

/**
 * Gives callers a factory or ends the call, so they need no check of their own. A missing id is
 * looked up as an empty string.
 */
const factoryOf = (world: World, id: number | string | undefined): FactoryEntry =>
  findFactory(world, id ?? '') ?? refuse('工厂不存在');

export const factory: Answers<'factory'> = {
  getCityList: () => ({ items: cities.map(({ id, name }) => ({ cityID: id, cityName: name })) }),
  getMarketList: () => ({
    items: cities.flatMap(({ id, markets }) =>
      markets.map((market) => ({ cityID: id, marketID: market.id, marketName: market.name })),
    ),
  }),
  // The group number is read from the first offer of each list, with 1 for an empty list.
  getTypeList: () => ({
    items: offerGroups.map((list) => ({
      groupID: list[0]?.group ?? 1,
      list: list.map(({ id, name }) => ({ id, name })),
    })),
  }),
  getKeywordlist: (_world, query) => pageOf(keywords, query, (keyword) => keyword),

  // The user may be undefined here, as guests can search too; it goes to the search as well as to
  // the mark on each row.
  getFactoryList: (world, query, { user }) =>
    pageOf(searchFactories(world, query, user), query, (one) =>
      factoryRow(one, isFollowed(world, user, 'factories', one.id)),
    ),
  getFactoryDetailV2: (world, { id, isShow }, caller) => {
    // The query value may be text, so "1" and 1 both ask for contacts, while a missing value
    // becomes NaN and doesn't. Only a request for contacts makes the sign-in necessary.
    const hasContacts = Number(isShow) === 1;
    if (hasContacts) signedIn(caller);
    const found = factoryOf(world, id);
    return factoryDetail(found, isFollowed(world, caller.user, 'factories', found.id), hasContacts);
  },
  getFactorGoodsList: (world, { sid, ...page }) => ({
    goods: pageOf(searchGoods(world, { shopIDs: [sid], sort: 'new_desc' }), page, (one) => goodsRow(one)),
  }),
  // Looks the factory up first, so an unknown one is refused and the id that is stored is the
  // factory's own.
  collect: (world, { factoryID }, caller) =>
    follow(world, signedIn(caller), 'factories', [factoryOf(world, factoryID).id]),
  cancelCollect: (world, { factoryID }, caller) => unfollow(world, signedIn(caller), 'factories', [factoryID]),

  getValiCode: (world, { phoneNumber = '' }) => {
    // Exactly 11 digits, the first a 1. A missing number defaults to an empty string and is
    // refused here too, before a code is sent.
    if (!/^1\d{10}$/.test(phoneNumber)) refuse('手机号格式不对');
    sendCode(world, phoneNumber);
  },
  createOrderInfoByCode: (world, request, caller) => {
    signedIn(caller);
    spendCode(world, request.contactNumber, request.code);
    // Called only to refuse an unknown factory before askFactory stores the request; the result
    // isn't needed.
    factoryOf(world, request.factoryID);
    return { id: askFactory(world, request) };
  },
  getOssToken: (world) => ({ token: leaveToUpload(world, 'factory') }),
  // The count is raised before it is returned, so the first form gets 1 and the next one 2.
  getResourceID: (world) => ({ id: (resources(world).count += 1) }),
};
