import { AppState } from 'react-native';
import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import { RequestError } from '../../../framework/api/RequestError';
import { toRequestError } from '../../../framework/api/toRequestError';
import { CONSTANTS } from '../../../framework/config/constants';
import type { AlipayResult } from '../../../platform/alipay/types';
import { retryOnNetworkError } from '../../../utils/common/retryOnNetworkError';
import { isAnswerLost } from '../../../utils/common/isAnswerLost';
import { pollForResult } from '../../../utils/common/pollForResult';
import { alipay } from '../../../utils/share/outsideFirms';
import { isPaid } from './trades';
import { tradesAtAlipay } from './tradesAtAlipay';

/*
 * The server accepts each trade only once, so a retry never pays twice. After any error the trade's status is checked on
 * the server before the buyer sees a message.
 */

const fetchIsPaid = async (id: string): Promise<boolean> => isPaid((await ApiClient.pay.queryTrade({ id })).data);

/** Undefined if the server can't be reached. */
export const isPaidOnServer = async (
  id: string,
  request: (read: () => Promise<boolean>) => Promise<boolean> = retryOnNetworkError,
): Promise<boolean | undefined> => {
  try {
    return await request(() => fetchIsPaid(id));
  } catch (error) {
    console.log('交易状态未读取', error);
    return undefined;
  }
};

const UNKNOWN_RESULT_TEXT = '网络不好，暂时无法确认付款结果。可以再试一次，不会重复扣款';

export const payByBalance = async (tradeID: string, pswd: string): Promise<void> => {
  try {
    await ApiClient.pay.payByBalance({ tradeID, pswd });
  } catch (error) {
    const isLost = isAnswerLost(error);
    const isPaidAlready = await isPaidOnServer(tradeID, isLost ? pollForResult : retryOnNetworkError);
    if (isPaidAlready) return;
    // A slow server may still be processing it.
    const isUnknown = isPaidAlready === undefined || toRequestError(error).code === CONSTANTS.APIS_TIMEOUT_LIMIT;
    throw isLost && isUnknown ? new RequestError({ message: UNKNOWN_RESULT_TEXT }) : error;
  }
};

const resultMessages: Record<string, ((memo?: string) => void) | undefined> = {
  '4000': (memo) => Toast.fail(memo || '支付失败，请确保安装支付宝'),
  '5000': () => Toast.info('重复请求'),
  '6001': () => Toast.info('用户中途取消'),
  '6002': () => Toast.fail('网络连接出错'),
  '6004': () => Toast.info('支付结果未知，请查询订单状态'),
};

/**
 * Milliseconds to wait for Alipay's result once the user is back in the app: people may also return without using
 * Alipay's button.
 */
const RESULT_TIMEOUT = 3000;

const waitForReturn = () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let subscription: { remove: () => void } | undefined;
  const result = new Promise<AlipayResult>((resolve) => {
    let wasAway = false;
    subscription = AppState.addEventListener('change', (state) => {
      clearTimeout(timer);
      if (state === 'background') wasAway = true;
      if (state === 'active' && wasAway) timer = setTimeout(() => resolve({ resultStatus: '6004' }), RESULT_TIMEOUT);
    });
  });
  const stop = (): void => {
    clearTimeout(timer);
    subscription?.remove();
  };
  return { result, stop };
};

const openAlipay = async (order: string): Promise<AlipayResult> => {
  const back = waitForReturn();
  try {
    return await Promise.race([alipay.pay(order), back.result]);
  } catch (error) {
    console.log('支付宝未回应', error);
    return { resultStatus: '6004' };
  } finally {
    back.stop();
  }
};

/** The order string that opens Alipay; undefined if another phone has already paid. */
const fetchAlipayOrder = async (tradeID: string): Promise<string | undefined> => {
  try {
    return (await ApiClient.pay.payByAlipay({ tradeID, returnURL: '' })).data.info;
  } catch (error) {
    if (await isPaidOnServer(tradeID)) return undefined;
    throw error;
  }
};

/** Alipay has accepted the payment, or is processing it. */
const ACCEPTED_STATUSES: readonly string[] = ['9000', '8000'];
/** Nothing was paid: Alipay isn't installed, or the user has cancelled. */
const UNPAID_STATUSES: readonly string[] = ['4000', '6001'];

/**
 * Resolves with true if the payment is in progress; otherwise the reason has been shown and the buyer may try again.
 * `pays`: the items that must not be paid for in another way meanwhile.
 */
export const payByAlipay = async (tradeID: string, pays: readonly string[] = []): Promise<boolean> => {
  const order = await fetchAlipayOrder(tradeID);
  if (order === undefined) return true;
  // The phone may end the app while Alipay is open.
  await tradesAtAlipay.record(tradeID, pays, false);
  const { resultStatus, memo } = await openAlipay(order);
  if (resultStatus === '8000') Toast.info('支付宝正在处理订单');
  if (ACCEPTED_STATUSES.includes(resultStatus)) {
    await tradesAtAlipay.record(tradeID, pays, true);
    return true;
  }
  if (await isPaidOnServer(tradeID)) return true;
  if (UNPAID_STATUSES.includes(resultStatus)) await tradesAtAlipay.remove(tradeID);
  const showMessage = resultMessages[resultStatus] ?? ((words) => Toast.fail(words || '其它支付错误'));
  showMessage(memo);
  return false;
};
