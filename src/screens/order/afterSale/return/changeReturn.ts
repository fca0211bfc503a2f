import { ApiClient } from '../../../../framework/api/ApiClient';
import type { ReturnApply } from '../../../../framework/api/records/afterSale';
import { sendOnce } from '../../../../utils/common/sendOnce';
import { RETURN_APPLY_STATUS } from '../../../../utils/order/orderStatus';
import { returnPieceStatus } from './returnPieceStatus';

const fetchReturn = async (id: string): Promise<ReturnApply> => (await ApiClient.warehouse.getReturn({ id })).data;

export const setReturnExpress = (id: string, expressNo: string): Promise<unknown> =>
  sendOnce<unknown>(
    () => ApiClient.warehouse.setReturnExpress({ id, expressNo }),
    async () => (await fetchReturn(id)).apply.expressNO === expressNo,
    `send return ${id} by ${expressNo}`,
  )();

const removePieces = (id: string, pieceIds: readonly string[]): Promise<unknown> =>
  sendOnce<unknown>(
    () => ApiClient.warehouse.cancelReturnDetails({ returnApplyID: id, detailIDs: [...pieceIds] }),
    async () => {
      const { apply, details } = await fetchReturn(id);
      const kept = details
        .flatMap((entry) => entry.details)
        .filter((one) => !returnPieceStatus(one, apply.status).isCancel);
      return !kept.some((piece) => pieceIds.includes(piece.id));
    },
    `take out of return ${id} ${pieceIds.join()}`,
  )();

/** Also closes a return whose pieces were all taken out before. */
export const cancelReturn = (id: string): Promise<unknown> =>
  sendOnce<unknown>(
    () => ApiClient.warehouse.cancelReturn({ id }),
    async () => (await fetchReturn(id)).apply.status === RETURN_APPLY_STATUS.applyCancel,
    `cancel return ${id}`,
  )();

/** Takes pieces out of a return. Without any left, it is closed as well. */
export const cancelPieces = async (id: string, pieceIds: readonly string[], isAll: boolean): Promise<void> => {
  await removePieces(id, pieceIds);
  if (isAll) await cancelReturn(id);
};
