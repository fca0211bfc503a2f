import type { CartInfo } from '../../../../framework/api/records/cart';
import { subTotalNum } from '../data/subTotalNum';
import { changeInvalidLines, changeShops, findLine, invalidLines, validShops } from './cartLists';
import { withSkuChange, isSameSku, isDuplicateOf, processSkuChange, type SkuChange } from './processSkuChange';
import { refreshCart } from './refreshCart';

const linesOfStall = ({ shopID }: CartInfo): CartInfo[] =>
  validShops().find((shop) => shop.shopID === shopID)?.cartInfos ?? [];

/** A line that can be had again in its new colour or size goes to its stall's others. */
export const becomeInStock = (line: CartInfo, change: SkuChange): void => {
  const hasDuplicate = linesOfStall(line).some(isDuplicateOf(line, change));
  const moved: CartInfo = { ...withSkuChange(line, change), isOutOfStock: false, type: undefined };
  changeShops((lines, { shopID }) => {
    if (shopID !== line.shopID) return lines;
    return hasDuplicate ? processSkuChange([...lines, line], line, change) : [...lines, moved];
  });
  changeInvalidLines((lines) => lines.filter(({ id }) => id !== line.id));
  if (hasDuplicate) subTotalNum();
};

/** Whether the phone can't know where the line stands now: out of stock, or joined to a line that is. */
const isResultUnknown = (line: CartInfo, isInvalid: boolean, change: SkuChange): boolean => {
  const isShort = line.skus?.find((sku) => isSameSku(sku, change))?.count === 0;
  const hasNoStall = isInvalid && linesOfStall(line).length === 0;
  return isShort || hasNoStall || invalidLines().some(isDuplicateOf(line, change));
};

/** Does to the lists what the server has done to the cart. */
export const applyLineChange = async (line: CartInfo, isInvalid: boolean, change: SkuChange): Promise<void> => {
  // A load that ended meanwhile may have done it already.
  if (findLine(line.id)?.isInvalid !== isInvalid) return;
  const isCountOnly = isSameSku(line, change);
  if (!isCountOnly && isResultUnknown(line, isInvalid, change)) return refreshCart();
  if (isInvalid && !isCountOnly) return becomeInStock(line, change);
  const applyTo = (lines: CartInfo[]): CartInfo[] => {
    const next = processSkuChange(lines, line, change);
    if (next.length < lines.length) subTotalNum(lines.length - next.length);
    return next;
  };
  if (isInvalid) changeInvalidLines(applyTo);
  else changeShops((lines, { shopID }) => (shopID === line.shopID ? applyTo(lines) : lines));
};
