import type { RuleAdvertGoods } from '@/framework/api/records/advert';
import type { GoodsRow } from '@/framework/api/records/goods';
import { EGoodsListLoadType } from '@/framework/config/enums/goods';
import { Store } from '@/framework/store/Store';
import { STATEKEYS } from '@/framework/store/stateKeys';

/** Adds a loaded page to the search's result: replaces the rows, or appends those that aren't there yet. */
export const updateGoodsData = (loadType: EGoodsListLoadType, rows: GoodsRow[]): void =>
  Store.updateUniqueList({
    stateKey: STATEKEYS.SEARCH_RESULT_GOODS,
    uniqueKey: 'gid_unique',
    payload: rows,
    type: loadType === EGoodsListLoadType.UPDATE ? 'update' : 'push',
  });

export const machiningData = <Row>(rows?: Row[] | null): Row[] => rows ?? [];

const toNumber = (value: unknown): number | undefined => (value ? Number(value) : undefined);

/** Converts the goods of adverts, whose fields have other names, into rows of a goods list. */
export const machiningAdData = (adverts: readonly (RuleAdvertGoods | null | undefined)[] = []) =>
  adverts
    .filter((advert) => advert != null)
    .map((advert) => ({
      ...advert,
      gid: advert.goods_id,
      zdid: toNumber(advert.zdid),
      sid: toNumber(advert.shop_id),
      item_user_nick: advert.shop_item_user_nick,
      shop_market_name: advert.market_name,
      shop_floor_name: advert.floor_name,
      hot_level: toNumber(advert.hot_level),
      is_show: toNumber(advert.is_show),
      item_id: toNumber(advert.item_id),
      item_pic_url: advert.img?.[0] ?? '',
    }));
