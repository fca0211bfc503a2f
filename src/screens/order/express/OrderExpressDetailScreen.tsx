import { Placeholder } from '@/components/page/Placeholder';
import type { ExpressTrackInfo } from '@/framework/api/records/express';
import type { PackageRecord } from '@/framework/api/records/order';
import { PullScreen } from '@/parts/list/PullScreen';
import { toastFailure } from '@/utils/common/toastFailure';
import { getOrderDetail } from '@/utils/order/getOrderDetail';
import { ExpressInfoBlock } from './ExpressInfoBlock';
import { fetchTracking } from './fetchTracking';
import { LogisticsList } from './LogisticsList';
import { entriesOf, trackingState, TRACKING_FAILED } from './trackingTexts';
import { WaitingParcel } from './WaitingParcel';
import { WaitingTracking } from './WaitingTracking';

interface TrackedPackage {
  pkg?: PackageRecord;
  info?: ExpressTrackInfo;
  isLoadingTracking?: boolean;
  /** The tracking couldn't be loaded. */
  hasFailed?: boolean;
}

/** The tracking of one package. */
export default class OrderExpressDetailScreen extends PullScreen<'ROUTES_ORDER_EXPRESS_DETAIL', TrackedPackage> {
  protected override title = '查看物流';
  protected override failureWords = '获取订单详情失败';
  protected override readonly waiting = <WaitingParcel />;

  protected override initialSubject(): TrackedPackage | undefined {
    const { pkg, pkgId, expressDetail: info } = this.navigationParams;
    // Opened again, the screen keeps old parameters: the package may be an earlier one.
    if (!pkg || pkg.id !== pkgId) return undefined;
    return info || !pkg.expressNo ? { pkg, info } : undefined;
  }

  protected override async fetch(showPart: (part: TrackedPackage) => void): Promise<TrackedPackage> {
    const { orderId = '', pkgId } = this.navigationParams;
    const { pkgs } = await getOrderDetail(orderId);
    const pkg = pkgs.find(({ id }) => String(id) === String(pkgId));
    // The package is shown before its tracking, and even if that fails.
    showPart({ pkg, isLoadingTracking: true });
    try {
      return { pkg, info: await fetchTracking(pkg) };
    } catch (error) {
      toastFailure(error, '获取物流详情失败');
      const info = this.subject?.info;
      return { pkg, info, hasFailed: !info };
    }
  }

  protected override renderBody({ pkg, info, isLoadingTracking, hasFailed }: TrackedPackage) {
    const entries = entriesOf(info);
    return (
      <>
        <ExpressInfoBlock
          picture={pkg?.sameType[0]?.image}
          state={isLoadingTracking ? undefined : !hasFailed && trackingState(info)}
          company={pkg?.expressCompany}
          number={pkg?.expressNo}
          orderId={pkg?.orderID}
        />
        {isLoadingTracking && <WaitingTracking />}
        {entries.length > 0 && <LogisticsList entries={entries} />}
        {hasFailed && <Placeholder type="address" title={TRACKING_FAILED} buttonOnPress={this.refresh} />}
      </>
    );
  }
}
