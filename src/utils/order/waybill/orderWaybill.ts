import { md5OfText } from '../../../framework/api/gateway/md5';
import { settings } from '../../../framework/config/settings';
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

/** Orders a waybill from the waybill service, and returns its number. Fails with the service's reason. */
export const orderWaybill = async (waybill: PrintInfoData, account: Account): Promise<string> => {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIME_OUT);
  try {
    const response = await fetch(`${settings.waybillHost}/api/EOrderService`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/x-www-form-urlencoded;charset=utf-8' },
      body: waybillForm(waybill, account),
      signal: controller.signal,
    });
    const { Success, Reason, Order } = (await response.json()) as Answer;
    if (!Success) throw new Error(Reason || '快递鸟接口返回失败');
    if (!Order?.LogisticCode) throw new Error('快递鸟返回成功但未获取到物流单号');
    return Order.LogisticCode;
  } finally {
    clearTimeout(timer);
  }
};
