import type { ReturnPiece } from '../../../../framework/api/records/afterSale';
import type { Fen } from '../../../../framework/api/records/money';
import {
  GOOD_TYPE_ALIAS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_DETAIL_REVIEW_STATUS,
} from '../../../../utils/order/orderStatus';

const isLost = ({ status, returnStatus }: ReturnPiece): boolean =>
  status === RETURN_DETAIL_REVIEW_STATUS.cancel || returnStatus === RETURN_DETAIL_RETURN_STATUS.fail;

/** What the goods of a return will bring back. */
export const waitReturnMoney = (pieces: readonly ReturnPiece[]): Fen =>
  pieces
    .filter((piece) => !isLost(piece) && piece.goodsTypeAlias !== GOOD_TYPE_ALIAS.wrapper)
    .reduce((sum, { price, realPrice }) => sum + (realPrice || price), 0);

/** The package's pieces for which the return fee comes back. */
export const keptPieces = (pieces: readonly ReturnPiece[]): string[] =>
  pieces
    .filter((piece) => isLost(piece) && piece.goodsTypeAlias === GOOD_TYPE_ALIAS.good)
    .map(({ packageDetailID }) => packageDetailID);
