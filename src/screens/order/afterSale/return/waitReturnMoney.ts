import type { ReturnPiece } from '@/framework/api/records/afterSale';
import type { Fen } from '@/framework/api/records/money';
import { GOOD_TYPE_ALIAS, RETURN_DETAIL_RETURN_STATUS, RETURN_DETAIL_REVIEW_STATUS } from '@/utils/order/orderStatus';

const isLost = ({ status, returnStatus }: ReturnPiece): boolean =>
  status === RETURN_DETAIL_REVIEW_STATUS.cancel || returnStatus === RETURN_DETAIL_RETURN_STATUS.fail;

/** The refund for the goods of a return that is still open. */
export const waitReturnMoney = (pieces: readonly ReturnPiece[]): Fen =>
  pieces
    .filter((piece) => !isLost(piece) && piece.goodsTypeAlias !== GOOD_TYPE_ALIAS.wrapper)
    .reduce((sum, { price, realPrice }) => sum + (realPrice || price), 0);

/** The package's pieces that the buyer keeps, whose return fee is refunded. */
export const keptPieces = (pieces: readonly ReturnPiece[]): string[] =>
  pieces
    .filter((piece) => isLost(piece) && piece.goodsTypeAlias === GOOD_TYPE_ALIAS.good)
    .map(({ packageDetailID }) => packageDetailID);
