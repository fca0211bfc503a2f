import { Alert } from '@/components/overlay/Alert';
import { Toast } from '@/components/overlay/Toast';
import type { PointsInfo } from '@/framework/api/records/points';
import { currentPage } from '@/framework/navigation/Page';
import { copyText } from '@/utils/common/copyText';
import { toastFailure } from '@/utils/common/toastFailure';
import { openCustomerService } from '@/utils/message/customerService';
import { OutcomeUnknown } from '@/utils/pending/OutcomeUnknown';
import { exchange } from './exchange';
import { costOf, type Offer } from './Offer';
import type { OfferPages } from './OfferPages';
import { NOT_A_VIP, findExchangeObstacle } from './findExchangeObstacle';

interface ExchangeRequest {
  shopId: number;
  offers: OfferPages;
  offer: Offer;
  /** Loads the stall's points again. */
  loadPoints: () => Promise<unknown>;
}

const showCode = (code?: number): void =>
  Alert.alert({
    modalKey: 'EXCHANGE_SUCCESS',
    message: `复制 兑换码：${code ?? ''} 找官方客服兑换，也可以在变动明细找到该兑换码。`,
    cancelText: '关闭',
    confirmText: '复制',
    onConfirm: () => copyText(String(code ?? ''), '已复制'),
  });

const runExchange = async ({ shopId, offers, offer, loadPoints }: ExchangeRequest): Promise<void> => {
  const page = currentPage();
  // No timeout: no second exchange may start before this one has ended.
  Toast.loading('兑换中', 0);
  try {
    const { id } = await exchange(offers.kind, shopId, offer);
    void loadPoints();
    void offers.updateAfterExchange(offer);
    if (offers.kind.unit === '份') {
      Toast.hide();
      showCode(id);
      return;
    }
    Toast.success('兑换成功');
    if (offer.isFilledByStall && id)
      page.to('ROUTES_POINTS_SELECT_AD_GOOD', { shopId, recordId: id, adName: offer.name });
  } catch (error) {
    if (error instanceof OutcomeUnknown) {
      Toast.hide();
      Alert.alert({ message: error.message, confirmText: '知道了' });
    } else toastFailure(error, '兑换失败, 请重试');
    // Another phone may have spent the points meanwhile.
    void loadPoints();
    void offers.refresh();
  }
};

/** Exchanges points for an offer after the owner has confirmed it, or says why the stall can't have it. */
export const confirmExchange = (request: ExchangeRequest, points: PointsInfo): void => {
  const { offer, offers } = request;
  const refusal = findExchangeObstacle(offer, points, offers.kind.unit);
  if (refusal === NOT_A_VIP)
    Alert.alert({ message: refusal, cancelText: '关闭', confirmText: '联系客服', onConfirm: openCustomerService });
  else if (refusal) Toast.info(refusal);
  else
    Alert.alert({
      title: `兑换${offer.count}${offers.kind.unit}`,
      message: `将消耗${costOf(offer)}积分，确认兑换后不退不换！${offers.kind.warning(offer)}`,
      cancelText: '关闭',
      confirmText: '确认兑换',
      onConfirm: () => runExchange(request),
    });
};
