import { RESPONSE_CODE } from './responseCodes';
import { toRequestError } from './toRequestError';

/** The platform has understood the request and refused it. After any other failure it may have been carried out. */
export const isRefusal = (failure: unknown): boolean => {
  const { code } = toRequestError(failure);
  return code >= RESPONSE_CODE.RESPONSE_ERROR && code < RESPONSE_CODE.RESPONSE_CRASH;
};
