import { ApiClient } from '../../framework/api/ApiClient';
import type { UserCount } from '../../framework/api/records/user';
import { chinaNow } from '../../framework/date/ChinaTime';
import { Store } from '../../framework/store/Store';
import { childKey } from '../../framework/store/stateKey';
import { STATEKEYS } from '../../framework/store/stateKeys';
import { isFresh, monotonicNow } from '../../platform/monotonicClock';
import { latestOnly } from '../common/latestOnly';
import { forThisUser } from './forThisUser';
import { loadMoney } from './loadMoney';
import { getUserShopId } from './userRole';

/** Milliseconds. Several screens update the counters at once: one request serves them. */
const WINDOW = 800;
const UPLOAD_DAYS = 90;

/** When the counters were last loaded, and for which stall. */
let last: { at: number; stall?: number } = { at: 0 };

const day = (daysAgo: number): number => Number(chinaNow().addDays(-daysAgo).format('yyyyMMdd'));

const countStock = async (stall?: number): Promise<number> => {
  if (!stall) return 0;
  const { data } = await ApiClient.seller.getStockCount({ shopID: stall, statuses: '1,2' });
  return (data?.items ?? []).reduce((sum, { count }) => sum + count, 0);
};

const countUploads = async (): Promise<number> => {
  const period = { startTime: day(UPLOAD_DAYS - 1), endTime: day(0) };
  const { data } = await ApiClient.log.getUserShareLog({ pageSize: 1, page: 1, ...period });
  return data?.total ?? 0;
};

const loadCounts = latestOnly(
  async (stall?: number) => {
    const [browsed, stock_num, upload_record] = await forThisUser(
      Promise.all([ApiClient.goodsbrowsing.getBrowseHistoryCount(), countStock(stall), countUploads()]),
    );
    return { stall, counts: { upload_record, stock_num, browse_history: browsed.data?.total ?? 0 } };
  },
  ({ stall, counts }) => {
    // Another stall has been chosen meanwhile, whose counters are being loaded.
    if (getUserShopId() !== stall) return;
    Store.update(STATEKEYS.USER_COUNT, { ...(Store.get(STATEKEYS.USER_COUNT) as UserCount), ...counts });
  },
);

const loadFollows = async (): Promise<void> => {
  const goods = await forThisUser(ApiClient.user.getMyFavouriteGoodsIds());
  Store.update(STATEKEYS.USER_COLLECTS_GOODS, (goods.data?.items ?? []).map(String));
  const shops = await forThisUser(ApiClient.user.getMyFavouriteShopsIds());
  Store.update(STATEKEYS.USER_COLLECTS_SHOPS, (shops.data?.items ?? []).map(String));
};

/** Updates the user's counters and followed ids. Never fails; what couldn't be loaded stays as it was. */
export const updateUserCount = async (): Promise<void> => {
  const stall = getUserShopId();
  const isSame = stall === last.stall;
  if (isSame && isFresh(last.at, WINDOW)) return;
  // Removes the counters of the previous stall, so that they aren't shown for this one.
  if (!isSame && Store.get(STATEKEYS.USER_COUNT)) Store.update(childKey(STATEKEYS.USER_COUNT, 'stock_num'), 0);
  last = { at: monotonicNow(), stall };
  try {
    await Promise.all([loadMoney(), loadCounts(stall)]);
    await loadFollows();
  } catch (error) {
    console.log('用户数据刷新失败', error);
  }
};
