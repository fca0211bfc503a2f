import { Store } from '@/framework/store/Store';
import { goodsDetailKey, type LoadedGoods } from '@/utils/item/LoadedGoods';

/** Resolves with the goods of a page once they satisfy `isEnough`, or as they are when `end` settles. */
export const waitForGoods = async (
  storeKey: string,
  isEnough: (goods?: LoadedGoods) => boolean,
  end?: Promise<unknown>,
): Promise<LoadedGoods | undefined> => {
  const read = (): LoadedGoods | undefined => Store.get(goodsDetailKey(storeKey));
  if (!isEnough(read())) {
    let stop = (): void => undefined;
    const arrival = new Promise<void>((resolve) => {
      stop = Store.subscribe(() => isEnough(read()) && resolve());
    });
    await Promise.race([arrival, end]);
    stop();
  }
  return read();
};
