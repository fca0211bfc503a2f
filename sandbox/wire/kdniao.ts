import { createHash } from 'node:crypto';
import { remoteConfig } from '../world/remoteConfig';
import { area, type World } from '../world/World';
import type { WireRequest } from './message';

/** The packages that a waybill was ordered for. */
export const waybills = area(() => new Set<string>());

/** The waybill service: refuses a package's second order, and tells the number that it has. */
export const answerWaybill = (world: World, { body }: WireRequest): object => {
  const form = new URLSearchParams(new TextDecoder().decode(body));
  const data = form.get('RequestData') ?? '';
  const { businessID, apiKey = '' } = remoteConfig(world).express?.userInfoKDN ?? {};
  const digest = createHash('md5')
    .update(data + apiKey)
    .digest('hex');
  const isSigned = form.get('DataSign') === Buffer.from(digest).toString('base64');
  if (form.get('EBusinessID') !== businessID || !isSigned) return { Success: false, Reason: '数据签名错误' };
  const { OrderCode, ShipperCode } = JSON.parse(data) as { OrderCode: string; ShipperCode: string };
  const Order = { OrderCode, ShipperCode, LogisticCode: `75${OrderCode.padStart(11, '0')}` };
  if (waybills(world).has(OrderCode)) return { Success: false, Reason: '该订单号已下单成功', Order };
  waybills(world).add(OrderCode);
  return { Success: true, Order };
};
