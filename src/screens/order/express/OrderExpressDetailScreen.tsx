import { Placeholder } from '../../../components/page/Placeholder';
import type { ExpressTrackInfo } from '../../../framework/api/records/express';
import type { PackageRecord } from '../../../framework/api/records/order';
import { PullScreen } from '../../../parts/list/PullScreen';
import { toastFailure } from '../../../utils/common/toastFailure';
import { getOrderDetail } from '../../../utils/order/getOrderDetail';
import { ExpressInfoBlock } from './ExpressInfoBlock';
import { fetchTracks } from './fetchTracks';
import { LogisticsList } from './LogisticsList';
import { entriesOf, stateOf, TRACKS_FAILED } from './trackWords';
import { WaitingParcel } from './WaitingParcel';
import { WaitingTracks } from './WaitingTracks';

interface Followed {
  pkg?: PackageRecord;
  info?: ExpressTrackInfo;
  /** The courier hasn't answered yet. */
  isAsking?: boolean;
  /** What the courier says couldn't be had. */
  hasFailed?: boolean;
}

/** Where one package has been. */
export default class OrderExpressDetailScreen extends PullScreen<'ROUTES_ORDER_EXPRESS_DETAIL', Followed> {
  protected override title = '查看物流';
  protected override failureWords = '获取订单详情失败';
  protected override readonly waiting = <WaitingParcel />;

  protected override initialSubject(): Followed | undefined {
    const { pkg, pkgId, expressDetail: info } = this.navigationParams;
    // A screen that was opened before keeps what it isn't given anew.
    if (!pkg || String(pkg.id) !== String(pkgId)) return undefined;
    return info || !pkg.expressNo ? { pkg, info } : undefined;
  }

  protected override async fetch(showPart: (part: Followed) => void): Promise<Followed> {
    const { orderId = '', pkgId } = this.navigationParams;
    const { pkgs } = await getOrderDetail(orderId);
    const pkg = pkgs.find(({ id }) => String(id) === String(pkgId));
    // The package is shown without its tracks until they come, and when they can't be had.
    showPart({ pkg, isAsking: true });
    try {
      return { pkg, info: await fetchTracks(pkg) };
    } catch (error) {
      toastFailure(error, '获取物流详情失败');
      const info = this.subject?.info;
      return { pkg, info, hasFailed: !info };
    }
  }

  protected override renderBody({ pkg, info, isAsking, hasFailed }: Followed) {
    const entries = entriesOf(info);
    return (
      <>
        <ExpressInfoBlock
          picture={pkg?.sameType[0]?.image}
          state={isAsking ? undefined : !hasFailed && stateOf(info)}
          company={pkg?.expressCompany}
          number={pkg?.expressNo}
          orderId={pkg?.orderID}
        />
        {isAsking && <WaitingTracks />}
        {entries.length > 0 && <LogisticsList entries={entries} />}
        {hasFailed && <Placeholder type="address" title={TRACKS_FAILED} buttonOnPress={this.refresh} />}
      </>
    );
  }
}
