import type { CartInfo } from '@/framework/api/records/cart';
import { subTotalNum } from '../data/subTotalNum';
import { changeInvalidLines, changeShops, findLine, invalidLines, validShops } from './cartLists';
import { withSkuChange, isSameSku, isDuplicateOf, processSkuChange, type SkuChange } from './processSkuChange';
import { getInitData } from '../data/getInitData';

const linesOfStall = ({ shopID }: CartInfo): CartInfo[] =>
  validShops().find((shop) => shop.shopID === shopID)?.cartInfos ?? [];

/** Moves a line whose new colour or size is in stock to the stall's valid lines. */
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

/** Whether only the server knows where the line is now: it may be out of stock, or merged with a line that is. */
const isResultUnknown = (line: CartInfo, isInvalid: boolean, change: SkuChange): boolean => {
  const isShort = line.skus?.find((sku) => isSameSku(sku, change))?.count === 0;
  const hasNoStall = isInvalid && linesOfStall(line).length === 0;
  return isShort || hasNoStall || invalidLines().some(isDuplicateOf(line, change));
};

/** Applies a saved change to the lists. */
export const applyLineChange = async (line: CartInfo, isInvalid: boolean, change: SkuChange): Promise<void> => {
  // A load that ended meanwhile may have brought the change.
  if (findLine(line.id)?.isInvalid !== isInvalid) return;
  const isCountOnly = isSameSku(line, change);
  if (!isCountOnly && isResultUnknown(line, isInvalid, change)) {
    await getInitData();
    return;
  }
  if (isInvalid && !isCountOnly) return becomeInStock(line, change);
  const applyTo = (lines: CartInfo[]): CartInfo[] => {
    const next = processSkuChange(lines, line, change);
    if (next.length < lines.length) subTotalNum(lines.length - next.length);
    return next;
  };
  if (isInvalid) changeInvalidLines(applyTo);
  else changeShops((lines, { shopID }) => (shopID === line.shopID ? applyTo(lines) : lines));
};
