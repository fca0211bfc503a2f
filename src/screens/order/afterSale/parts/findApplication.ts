import { getOrderDetail } from '../../../../utils/order/getOrderDetail';
import { isApplied } from '../../actions/buttonTable';

/** The refund or return that already holds these pieces, if any. */
export const findApplication = async (
  orderId: string,
  pieceIds: readonly string[],
): Promise<{ id: string } | undefined> => {
  const { pkgs } = await getOrderDetail(orderId);
  const groups = pkgs.flatMap(({ sameType }) => sameType).flatMap(({ detail }) => detail);
  const group = groups.find(
    ({ curApplyID, packageDetailIDs }) => isApplied(curApplyID) && packageDetailIDs.some((id) => pieceIds.includes(id)),
  );
  return group && { id: group.curApplyID };
};
