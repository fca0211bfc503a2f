import { ApiClient } from '@/framework/api/ApiClient';
import type { ReturnApply } from '@/framework/api/records/afterSale';
import { sendOnce } from '@/utils/pending/sendOnce';
import { RETURN_APPLY_STATUS } from '@/utils/order/orderStatus';
import { returnPieceStatus } from './returnPieceStatus';

const fetchReturn = async (id: string): Promise<ReturnApply> => (await ApiClient.warehouse.getReturn({ id })).data;

export const setReturnExpress = (id: string, expressNo: string): Promise<unknown> =>
  sendOnce<unknown>({
    name: `send return ${id} by ${expressNo}`,
    send: () => ApiClient.warehouse.setReturnExpress({ id, expressNo }),
    find: async () => (await fetchReturn(id)).apply.expressNO === expressNo,
  });

const removePieces = (id: string, pieceIds: readonly string[]): Promise<unknown> =>
  sendOnce<unknown>({
    name: `take out of return ${id} ${pieceIds.join()}`,
    send: () => ApiClient.warehouse.cancelReturnDetails({ returnApplyID: id, detailIDs: [...pieceIds] }),
    find: async () => {
      const { apply, details } = await fetchReturn(id);
      const kept = details
        .flatMap((entry) => entry.details)
        .filter((one) => !returnPieceStatus(one, apply.status).isCancel);
      return !kept.some((piece) => pieceIds.includes(piece.id));
    },
  });

/** Also closes a return whose pieces were all taken out before. */
export const cancelReturn = (id: string): Promise<unknown> =>
  sendOnce<unknown>({
    name: `cancel return ${id}`,
    send: () => ApiClient.warehouse.cancelReturn({ id }),
    find: async () => (await fetchReturn(id)).apply.status === RETURN_APPLY_STATUS.applyCancel,
  });

/** Takes pieces out of a return. Without any left, it is closed as well. */
export const cancelPieces = async (id: string, pieceIds: readonly string[], isAll: boolean): Promise<void> => {
  await removePieces(id, pieceIds);
  if (isAll) await cancelReturn(id);
};
