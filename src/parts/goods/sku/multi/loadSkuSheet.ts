import { ApiClient } from '../../../../framework/api/ApiClient';
import type { ItemSku } from '../../../../framework/api/records/goods';
import type { OutOfStockState } from '../../../../framework/api/records/goodsSearch';
import type { SiteOrderNotice } from '../../../../framework/api/records/order';
import { changes } from '../../../../framework/events/changes';
import { isFresh, monotonicNow } from '../../../../platform/monotonicClock';
import { getItemSku } from '../../../../utils/item/getItemSku';
import type { SkuGoods } from '../SkuGoods';
import { chinaNow } from '../../../../framework/date/ChinaTime';

/** What helps to choose, but isn't needed for it. Neither question fails. */
export interface SkuSheetExtras {
  outofStock: Promise<OutOfStockState[]>;
  daifaSiteConfig: Promise<SiteOrderNotice | undefined>;
}

/** Milliseconds that an answer counts. */
const FRESH = 60_000;

let lastExtras: { key: string; at: number; extras: SkuSheetExtras } | undefined;

changes.on('goods', () => (lastExtras = undefined));

/** After a failure, the next sheet loads it again. */
const clearIfFailed = <Answer>(answer: Answer | undefined): Answer | undefined => {
  if (!answer) lastExtras = undefined;
  return answer;
};

const SHORTAGES = { cache: { maxCacheTimes: 3, expire: 300 }, isThrowError: false, isShowError: false } as const;

const getOutofStock = async ({ gid = 0 }: SkuGoods): Promise<OutOfStockState[]> => {
  const answer = clearIfFailed(await ApiClient.item.getOutofstockState({ gid }, SHORTAGES));
  const items: unknown = answer?.data?.items;
  return Array.isArray(items) ? items : [];
};

/** "Nothing" also comes as an empty record. */
const isFilled = (record?: object | null): boolean => Object.keys(record ?? {}).length > 0;

const getSiteConfig = async ({ zdid }: SkuGoods): Promise<SiteOrderNotice | undefined> => {
  const now = String(chinaNow().unix);
  const params = { siteID: zdid ?? 0, beginDateLte: now, endDateGte: now, status: '1' } as const;
  const answer = clearIfFailed(
    await ApiClient.orderv2.getSiteConfig(params, { isThrowError: false, isShowError: false }),
  );
  return isFilled(answer?.data) ? answer?.data : undefined;
};

/** Promoted rows carry the id of their advert in place of the goods' key. */
const isAdvertKey = (key: string): boolean => key.startsWith('p_');

export const loadSku = ({ gid, gid_unique }: SkuGoods): Promise<ItemSku> =>
  getItemSku(gid_unique && !isAdvertKey(gid_unique) ? gid_unique : Number(gid));

/** The page below the sheet may have requested them shortly before: that request is used again. */
export const fetchSkuSheetExtras = (goods: SkuGoods): SkuSheetExtras => {
  const key = `${goods.gid} ${goods.zdid}`;
  if (lastExtras?.key !== key || !isFresh(lastExtras.at, FRESH)) {
    const extras = { outofStock: getOutofStock(goods), daifaSiteConfig: getSiteConfig(goods) };
    lastExtras = { key, at: monotonicNow(), extras };
  }
  return lastExtras.extras;
};
