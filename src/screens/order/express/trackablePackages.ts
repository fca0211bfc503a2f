import type { PackageRecord } from '@/framework/api/records/order';
import { PACKAGE_GOOD_STATUS as STATE, PACKAGE_STATUS } from '@/utils/order/orderStatus';

/** Pieces that were on their way at some time. */
const sent: readonly number[] = [
  STATE.shipped,
  STATE.returning,
  STATE.returned,
  STATE.returnGoodsReject,
  STATE.waitReturnGoods,
  STATE.goodsReturned,
  STATE.returnCancel,
  STATE.returnCancelByDaifa,
];

const wasSent = ({ sameType, expressNo }: PackageRecord): boolean =>
  Boolean(expressNo) || sameType.some(({ detail }) => detail.some(({ applyStatus }) => sent.includes(applyStatus)));

/** The packages of an order that have tracking. */
export const trackablePackages = (pkgs: readonly PackageRecord[]): PackageRecord[] =>
  pkgs.filter(
    (pkg) =>
      pkg.curStatus === PACKAGE_STATUS.shipped ||
      pkg.curStatus === PACKAGE_STATUS.return ||
      (pkg.curStatus === PACKAGE_STATUS.success && wasSent(pkg)),
  );
