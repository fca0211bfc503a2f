import { setTimeout as wait } from 'node:timers/promises';
import type { Fault } from '../world/faults';
import { jsonResponse, textResponse, type WireResponse } from './message';

/** Lets a fault spoil an answer on its way to the phone. */
export const spoil = async (
  fault: Fault,
  answer: () => WireResponse | Promise<WireResponse>,
): Promise<WireResponse> => {
  if (fault.delay) await wait(fault.delay * 1000);
  if (fault.body !== undefined) return textResponse(fault.body, fault.status ?? 200, 'text/html');
  if (fault.status) return jsonResponse({ code: fault.status, msg: fault.msg ?? '' }, fault.status);
  if (fault.code) return jsonResponse({ code: fault.code, msg: fault.msg ?? '' });
  const response = await answer();
  if (fault.hasNoData) return jsonResponse({ code: 0, msg: '' });
  return fault.isCutOff ? { ...response, isCutOff: true } : response;
};
