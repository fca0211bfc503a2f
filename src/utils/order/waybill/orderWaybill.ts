import { md5OfText } from '@/framework/api/gateway/md5';
import { CONSTANTS } from '@/framework/config/constants';
import { settings } from '@/framework/config/settings';
import { OutcomeUnknown } from '@/utils/pending/OutcomeUnknown';
import type { PrintInfoData } from './getPrintInfoData';

interface Account {
  businessID: string;
  apiKey: string;
}

interface Answer {
  Success?: boolean;
  Reason?: string;
  Order?: { LogisticCode?: string };
}

const TIME_OUT = 10_000;

const signData = (data: string, apiKey: string): string => btoa(md5OfText(data + apiKey));

const waybillForm = (waybill: PrintInfoData, { businessID, apiKey }: Account): string => {
  const data = JSON.stringify(waybill);
  return [
    'DataType=2',
    'RequestType=1007',
    `RequestData=${encodeURIComponent(data)}`,
    `EBusinessID=${businessID}`,
    `DataSign=${encodeURIComponent(signData(data, apiKey))}`,
  ].join('&');
};

const ask = async (body: string): Promise<Answer> => {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIME_OUT);
  try {
    const response = await fetch(`${settings.waybillHost}/api/EOrderService`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=utf-8' },
      body,
      signal: controller.signal,
    });
    return (await response.json()) as Answer;
  } catch (error) {
    const { APIS_TIMEOUT_LIMIT, NETWORK_ERROR_CODE } = CONSTANTS;
    throw new OutcomeUnknown(error, controller.signal.aborted ? APIS_TIMEOUT_LIMIT : NETWORK_ERROR_CODE);
  } finally {
    clearTimeout(timer);
  }
};

/**
 * Orders a waybill from the waybill service, and returns its number. Fails with the service's reason, and with
 * `OutcomeUnknown` if there is no answer.
 */
export const orderWaybill = async (waybill: PrintInfoData, account: Account): Promise<string> => {
  const { Success, Reason, Order } = await ask(waybillForm(waybill, account));
  // A package gets one number: another order is refused with the number that it has.
  if (Order?.LogisticCode) return Order.LogisticCode;
  throw new Error(Success ? '快递鸟返回成功但未获取到物流单号' : Reason || '快递鸟接口返回失败');
};
