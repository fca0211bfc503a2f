import { Store } from '../../../../framework/store/Store';
import { goodsDetailKey, type LoadedGoods } from '../../../../utils/item/LoadedGoods';

/** The goods of a page as soon as they have what is wanted, or as they are when `end` has come. */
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
