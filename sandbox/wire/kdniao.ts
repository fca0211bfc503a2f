import { createHash } from 'node:crypto';
import { remoteConfig } from '../world/remoteConfig';
import type { World } from '../world/World';
import type { WireRequest } from './message';

/** The waybill service: returns the same number for a package each time. */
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
  return { Success: true, Order: { OrderCode, ShipperCode, LogisticCode: `75${OrderCode.padStart(11, '0')}` } };
};
