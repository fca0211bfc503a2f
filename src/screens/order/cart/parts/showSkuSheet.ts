import type { CartInfo } from '@/framework/api/records/cart';
import { showSaleAttrSheet, type SkuOption } from '@/parts/goods/sku/showSaleAttrSheet';
import { toYuan } from '@/utils/money/fen';
import type { CartLines } from '../lines/CartLines';

const optionsOf = ({ skus }: CartInfo): SkuOption[] =>
  (skus ?? []).map(({ color, size, sourcePrice, discountPrice, image, count, supplyChain }) => ({
    color,
    size,
    price: toYuan(sourcePrice),
    price2: toYuan(discountPrice),
    img_url: image,
    num: count,
    supplyChain,
  }));

/** Lets the buyer give a line another colour, size and count. */
export const showSkuSheet = (line: CartInfo, cart: CartLines): void => {
  const { id, goodsID, img, color, size, count } = line;
  void showSaleAttrSheet({
    gid: goodsID,
    img,
    skus: optionsOf(line),
    defaultColor: color,
    defaultSize: size,
    num: count,
    onConfirm: (chosen) =>
      void cart.pendingChanges.submit(id, { color: chosen.color, size: chosen.size, count: chosen.num }),
  });
};
