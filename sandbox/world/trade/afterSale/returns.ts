/*
 * Opens a buyer's return for pieces of one parcel and finds it again by its id. applyReturn checks
 * the request and hands it to openReturn, which builds the record, stores it in the world's map
 * and marks the pieces and the parcel as being returned. Code that calls openReturn directly skips
 * those checks.
 */
import {
  APPLY_STATUS,
  PACKAGE_GOOD_STATUS,
  PACKAGE_STATUS,
  RETURN_APPLY_STATUS,
  RETURN_DETAIL_RETURN_STATUS,
  RETURN_FEE_STATUS,
} from '@/framework/config/enums/orderStatus';
import type { Account } from '../../accounts';
import { refuse } from '../../refuse';
import { area, type World } from '../../World';
import { nextId } from '../savedOrders';
import type { ApplicationRequest } from './Application';
import type { Return } from './Return';
import { returnFeeOf } from './returnSteps';

const returns = area(() => new Map<string, Return>());

export const findReturn = (world: World, buyer: Account, id: string | undefined): Return | undefined => {
  const found = returns(world).get(String(id));
  // A return of another buyer counts as not found. Buyers are compared as objects, not by an id.
  return found?.order.buyer === buyer ? found : undefined;
};

interface ReturnRequest extends ApplicationRequest {
  hasVideo: boolean;
}

/** Creates a return without scheduling its next step. */
export const openReturn = (world: World, { pieces, hasVideo, ...request }: ReturnRequest): Return => {
  const id = nextId(world);
  const videoFee = hasVideo ? request.order.team.record.returnVideoFee : 0;
  const record: Return = {
    ...request,
    id,
    lockId: `T${id}`,
    status: RETURN_APPLY_STATUS.applyWait,
    total: 0,
    entries: pieces.map((piece) => ({
      id: nextId(world),
      piece,
      review: null,
      progress: RETURN_DETAIL_RETURN_STATUS.waitProcess,
      isScanned: false,
      remark: '',
    })),
    fee: { money: returnFeeOf(pieces), status: RETURN_FEE_STATUS.unpaid },
    videoFee: { money: videoFee, status: RETURN_FEE_STATUS.unpaid },
    expressNo: '',
  };
  returns(world).set(id, record);
  // The pieces are changed in place, so the order shows the return at once. Their new applyStatus
  // is also what makes applyReturn refuse the same piece a second time.
  for (const piece of pieces) {
    Object.assign(piece, {
      applyId: id,
      applyStatus: APPLY_STATUS.returnApply,
      status: PACKAGE_GOOD_STATUS.returning,
    });
  }
  request.parcel.status = PACKAGE_STATUS.return;
  return record;
};

/** The team reviews the return once its fee is paid. */
export const applyReturn = (world: World, request: ReturnRequest): Return => {
  const { pieces, parcel } = request;
  if (pieces.length === 0) refuse('请选择商品');
  if (pieces.some(({ applyStatus }) => applyStatus !== APPLY_STATUS.none)) refuse('商品已申请退货，请勿重复提交');
  // The return status is accepted too, because openReturn sets it on the whole parcel and the
  // remaining pieces can still be returned later.
  if (parcel.status !== PACKAGE_STATUS.shipped && parcel.status !== PACKAGE_STATUS.return)
    refuse('包裹状态已变化，不能申请退货');
  return openReturn(world, request);
};
