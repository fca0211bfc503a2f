import type { SameTypeDetail } from '../../../../framework/api/records/order';
import { getOrderDetail } from '../../../../utils/order/getOrderDetail';
import { APPLY_STATUS, PACKAGE_GOOD_STATUS as STATE } from '../../../../utils/order/orderStatus';
import { isApplied } from '../../actions/buttonTable';

const cancelledStates: readonly number[] = [
  APPLY_STATUS.none,
  STATE.refundCancel,
  STATE.refundCancelByDaifa,
  STATE.returnCancel,
  STATE.returnCancelByDaifa,
];

/** Pieces that were taken out of an application still carry its id. */
const isInApplication = ({ curApplyID, applyStatus }: SameTypeDetail): boolean =>
  isApplied(curApplyID) && !cancelledStates.includes(applyStatus);

/** The refund or return that already holds these pieces, if any. */
export const findApplication = async (
  orderId: string,
  pieceIds: readonly string[],
): Promise<{ id: string } | undefined> => {
  const { pkgs } = await getOrderDetail(orderId);
  const groups = pkgs.flatMap(({ sameType }) => sameType).flatMap(({ detail }) => detail);
  const group = groups.find((one) => isInApplication(one) && one.packageDetailIDs.some((id) => pieceIds.includes(id)));
  return group && { id: group.curApplyID };
};
