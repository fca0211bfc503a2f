import type { Fault } from '../world/faults';
import { jsonResponse, textResponse, type WireResponse } from './message';

const wait = (seconds: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, seconds * 1000));

/** Applies a fault to an answer before it is sent to the phone. */
export const spoil = async (
  fault: Fault,
  answer: () => WireResponse | Promise<WireResponse>,
): Promise<WireResponse> => {
  if (fault.delay) await wait(fault.delay);
  if (fault.body !== undefined) return textResponse(fault.body, fault.status ?? 200, 'text/html');
  // A gateway has given up, the server hasn't.
  if (fault.status && fault.isCutOff) await answer();
  if (fault.status) return jsonResponse({ code: fault.status, msg: fault.msg ?? '' }, fault.status);
  if (fault.code) return jsonResponse({ code: fault.code, msg: fault.msg ?? '' });
  if (fault.isDropped) return { ...textResponse('', 200), isCutOff: true };
  const response = await answer();
  if (fault.hasNoData) return jsonResponse({ code: 0, msg: '' });
  return fault.isCutOff ? { ...response, isCutOff: true } : response;
};
