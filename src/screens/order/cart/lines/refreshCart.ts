import { getInitData } from '../data/getInitData';
import { invalidLines, tickInvalid, tickValid, validShops } from './cartLists';

/** Reloads the cart and keeps what is ticked. */
export const refreshCart = async (): Promise<void> => {
  const lines = [...validShops().flatMap(({ cartInfos }) => cartInfos), ...invalidLines()];
  const ticked = new Set(lines.filter(({ selected }) => selected).map(({ id }) => id));
  await getInitData();
  tickValid(true, ({ id }) => ticked.has(id));
  tickInvalid(true, ({ id }) => ticked.has(id));
};
