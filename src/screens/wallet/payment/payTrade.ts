import { AppState } from 'react-native';
import { Toast } from '../../../components/overlay/Toast';
import { ApiClient } from '../../../framework/api/ApiClient';
import { RequestError } from '../../../framework/api/RequestError';
import type { AlipayResult } from '../../../platform/alipay/types';
import { askAgain } from '../../../utils/common/askAgain';
import { isAnswerLost } from '../../../utils/common/isAnswerLost';
import { alipay } from '../../../utils/share/outsideFirms';
import { isPaid } from './trades';

/*
 * The server takes each trade once. So nothing is paid twice by trying again, and whatever goes wrong on the way, it is
 * asked what has become of the trade before the buyer hears anything.
 */

/** Undefined where the server can't be asked. */
export const isTakenByServer = async (id: string): Promise<boolean | undefined> => {
  try {
    return isPaid((await askAgain(() => ApiClient.pay.queryTrade({ id }))).data);
  } catch (error) {
    console.log('交易状态未读取', error);
    return undefined;
  }
};

const UNKNOWN = '网络不好，还不知道有没有付成功。可以再试一次，不会重复扣款';

/** A step that may have been carried out although it failed: here, or on another phone of the buyer. */
const orTaken = async <Answer>(tradeID: string, step: Promise<Answer>): Promise<Answer | undefined> => {
  try {
    return await step;
  } catch (error) {
    const isTaken = await isTakenByServer(tradeID);
    if (isTaken) return undefined;
    throw isTaken === undefined && isAnswerLost(error) ? new RequestError({ message: UNKNOWN }) : error;
  }
};

export const payByBalance = async (tradeID: string, pswd: string): Promise<void> => {
  await orTaken(tradeID, ApiClient.pay.payByBalance({ tradeID, pswd }));
};

const reports: Record<string, ((memo?: string) => void) | undefined> = {
  '4000': (memo) => Toast.fail(memo || '支付失败，请确保安装支付宝'),
  '5000': () => Toast.info('重复请求'),
  '6001': () => Toast.info('用户中途取消'),
  '6002': () => Toast.fail('网络连接出错'),
  '6004': () => Toast.info('支付结果未知，请查询订单状态'),
};

/** How long Alipay may take to report once its user is back here. People also come back by other ways than its own. */
const PATIENCE = 3000;

const backWithoutReport = () => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let subscription: { remove: () => void } | undefined;
  const report = new Promise<AlipayResult>((resolve) => {
    let wasAway = false;
    subscription = AppState.addEventListener('change', (state) => {
      clearTimeout(timer);
      if (state === 'background') wasAway = true;
      if (state === 'active' && wasAway) timer = setTimeout(() => resolve({ resultStatus: '6004' }), PATIENCE);
    });
  });
  const stop = (): void => {
    clearTimeout(timer);
    subscription?.remove();
  };
  return { report, stop };
};

const openAlipay = async (order: string): Promise<AlipayResult> => {
  const back = backWithoutReport();
  try {
    return await Promise.race([alipay.pay(order), back.report]);
  } catch (error) {
    console.log('支付宝未回应', error);
    return { resultStatus: '6004' };
  } finally {
    back.stop();
  }
};

/** Whether the payment is on its way; if not, the buyer has been told why and may try again. */
export const payByAlipay = async (tradeID: string): Promise<boolean> => {
  const answer = await orTaken(tradeID, ApiClient.pay.payByAlipay({ tradeID, returnURL: '' }));
  if (!answer) return true;
  const { resultStatus, memo } = await openAlipay(answer.data.info);
  if (resultStatus === '8000') Toast.info('支付宝正在处理订单');
  if (resultStatus === '9000' || resultStatus === '8000' || (await isTakenByServer(tradeID))) return true;
  const tell = reports[resultStatus] ?? ((words) => Toast.fail(words || '其它支付错误'));
  tell(memo);
  return false;
};
