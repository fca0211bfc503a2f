/*
 * Turns a stored application into a stall, adds it to the world and makes its owner a seller.
 * Whatever the form doesn't contain starts at a plain value, such as no visitors, no sales and VIP
 * level 0.
 */
import type { StoredShopApplication } from '@/framework/api/records/seller';
import type { Account } from '../accounts';
import type { World } from '../World';
import { findMarket } from './markets';
import { FIRST_NEW_STALL } from './shelves';
import { hotCategoriesOf, tradesOf } from './specialities';
import { addStall, allStalls, type Stall } from './stalls';

/** Opens the stall of an approved application, without goods or visitors. */
export const openNewStall = (world: World, owner: Account, form: StoredShopApplication): Stall | undefined => {
  const market = findMarket(form.market_id);
  // Strict comparison: the floor's id has to be a number, as the stored form has it.
  const floor = market?.floors.find(({ id }) => id === form.floor_id);
  const [trade] = tradesOf(form.zdid);
  // Leaves before anything has changed, so a failure needs no undoing.
  if (!market || !floor || !trade) return undefined;
  const first = form.zdid * 1000 + FIRST_NEW_STALL;
  // Counts the stalls opened since the world began. The third at a site gets `first + 2`, which
  // stays clear of the initial stalls as long as `FIRST_NEW_STALL` is above their count.
  const opened = allStalls(world).filter(({ zdid, sid }) => zdid === form.zdid && sid >= first);
  const stall: Stall = {
    sid: first + opened.length,
    zdid: form.zdid,
    shopName: form.shop_name,
    market,
    floor,
    dangkouNo: form.dangkou_no,
    address: form.address,
    trade,
    mainCategories: hotCategoriesOf(form.zdid).slice(0, 1),
    vipLevel: 0,
    isFlagship: false,
    isGold: false,
    isRed: false,
    renqi: 0,
    sold: 0,
    services: (form.service_num ?? '').split(',').filter(Boolean).map(Number),
    created: world.clock.now(),
    phone: form.phone,
    qq: form.qq ?? '',
    wechat: form.wechat ?? '',
    wangwang: form.wangwang_contact,
    notice: '',
    isItemShow: true,
    discount: 0,
    hasPostageDiscount: false,
    alsoSoldAt: [],
    dropship: { isExists: true, isOutOfService: false },
    returnableRate: 100,
    isWild: false,
    ownerId: owner.id,
  };
  addStall(world, stall);
  owner.is_shop_role = true;
  return stall;
};
