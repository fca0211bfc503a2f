import type { Fen } from '../../../../framework/api/records/money';
import type { AfterSaleGoodsGroup } from '../../../../parts/order/AfterSaleGoodsGroup';
import type { GOOD_TYPE_ALIAS } from '../../../../utils/order/orderStatus';
import { byKind } from '../choose/pieceGroups';

interface AppliedPiece {
  id: string;
  goodsID: number;
  goodsTypeAlias: GOOD_TYPE_ALIAS;
  code: string;
  goodsName: string;
  image: string;
  color: string;
  size: string;
  price: Fen;
  realPrice?: Fen;
}

type Told = Pick<AfterSaleGoodsGroup, 'statusText' | 'remark' | 'isCancel'>;

/** Pieces of one goods, colour and size in one state make a row. `stateOf` names the state, `tell` puts it into words. */
export const groupAlike = <Piece extends AppliedPiece>(
  pieces: readonly Piece[],
  stateOf: (piece: Piece) => readonly unknown[],
  tell: (piece: Piece) => Told,
): AfterSaleGoodsGroup[] => {
  const groups = new Map<string, AfterSaleGoodsGroup>();
  for (const piece of pieces) {
    const { id, goodsID, goodsTypeAlias, code, goodsName, image, color, size, price, realPrice } = piece;
    const sku = [goodsID, color, size, ...stateOf(piece)].join('_');
    const known = groups.get(sku);
    if (known) known.ids.push(id);
    else {
      groups.set(sku, {
        sku,
        goodsTypeAlias,
        image,
        // Gifts have no number.
        snapshotName: (code ?? '') + (goodsName ?? ''),
        color,
        size,
        price: realPrice || price,
        ids: [id],
        ...tell(piece),
      });
    }
  }
  return byKind([...groups.values()]);
};
