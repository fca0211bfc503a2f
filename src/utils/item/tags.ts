import type { GoodsRow } from '@/framework/api/records/goods';
import { EGoodsTag, EShopService } from '@/framework/config/enums/goods';
import { ESite } from '@/framework/config/enums/sites';
import { childKey } from '@/framework/store/stateKey';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** Tag ids as the services send them: a list, or one text joined by ",". */
export type Tags = readonly string[] | string | null;

interface Tagged {
  tags?: Tags;
}

const DISCOUNT_PROGRAMME = 8;
const DISCOUNT_RELEASE = '101';

const has = (ids: Tags | undefined, id: string): boolean =>
  ((typeof ids === 'string' ? ids.split(',') : ids) ?? []).includes(id);

export const checkIsPostageFree = (goods?: Tagged | null): boolean => has(goods?.tags, EGoodsTag.POSTAGEFREE);

export const checkIsAllPostageFreeGoods = (goods: readonly Tagged[]): boolean => goods.every(checkIsPostageFree);

export const checkIsDeliverIn36H = (goods?: Tagged | null): boolean => has(goods?.tags, EGoodsTag.DELIVERIN36H);

export const checkIsPreSale = (goods?: Tagged | null): boolean => has(goods?.tags, EGoodsTag.PRESELL);

export const checkIsNonRefundable = (goods?: Tagged | null): boolean => has(goods?.tags, EGoodsTag.NORETURN);

/** Whether the stall accepts no returns. In a list, its services are texts. */
export const checkIsNonRefundableShop = (shop?: { serviceNum?: readonly (string | number)[] | string | null } | null) =>
  has(shop?.serviceNum as Tags, String(EShopService.NO_RETURN_EXCHANGE));

/** "现货立减" */
export const checkIsSpotDiscount = (goods?: Partial<Pick<GoodsRow, 'hot_level' | 'is_available'>> | null): boolean =>
  goods?.hot_level === DISCOUNT_PROGRAMME && goods.is_available === 1;

/** "立减大放送", which only one site has. A joined text matches anywhere in it. */
export const checkIsDiscountRelease = (goods?: (Tagged & { hot_level?: number }) | null): boolean =>
  goods?.hot_level === DISCOUNT_PROGRAMME &&
  Boolean(goods.tags?.includes(DISCOUNT_RELEASE)) &&
  Store.get(childKey(STATEKEYS.SITE_CURRENT_SITE, 'zdid')) === ESite.QZ;
