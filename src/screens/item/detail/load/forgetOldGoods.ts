import { Store } from '@/framework/store/Store';
import { goodsDetailKey } from '@/utils/item/LoadedGoods';

/** For visits without a network. Each goods takes some 40 KB, and some phones keep the app open for weeks. */
const MOST_STORED = 50;
/** The latest is the last. */
const storedGids = new Set<number>();

/** Call it with each goods that is stored by its id: the oldest one leaves the Store. */
export const forgetOldGoods = (latest: number): void => {
  storedGids.delete(latest);
  storedGids.add(latest);
  const [oldest = latest] = storedGids;
  if (storedGids.size <= MOST_STORED) return;
  storedGids.delete(oldest);
  Store.update(goodsDetailKey(oldest), undefined);
};
