import { ApiClient } from '@/framework/api/ApiClient';
import type { LackPackage, LackPiece, WaitingDetail } from '@/framework/api/records/afterSale';
import { isApplied } from '@/screens/order/actions/buttonTable';
import { PACKAGE_GOOD_STATUS } from '@/utils/order/orderStatus';

/** A piece that the stall expects counts as out of stock until it arrives, unless it is being refunded. */
const withExpectedArrival = (piece: LackPiece, arrivals: readonly WaitingDetail[]): LackPiece => {
  const arrival = arrivals.find(({ id, exceptedTime }) => String(id) === String(piece.id) && exceptedTime > 0);
  if (!arrival || isApplied(piece.curApplyID)) return piece;
  return { ...piece, displayStatus: PACKAGE_GOOD_STATUS.outOfStock, predictHasTime: arrival.exceptedTime };
};

/** The missing pieces, by package. */
export const fetchStockout = async (packageDetailIDs: string[]): Promise<LackPackage[]> => {
  const [lack, waiting] = await Promise.all([
    ApiClient.warehouse.getLackList({ packageDetailIDs }),
    ApiClient.warehouse.getWaitingDetails({ ids: packageDetailIDs }),
  ]);
  return lack.data.items
    .filter(({ details }) => details.length > 0)
    .map((pkg) => ({ ...pkg, details: pkg.details.map((piece) => withExpectedArrival(piece, waiting.data.items)) }));
};
