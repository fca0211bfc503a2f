import { RESPONSE_CODE } from '../../framework/api/responseCodes';
import { toRequestError } from '../../framework/api/toRequestError';

/** The platform has understood the request and says no. */
export const isRefusal = (failure: unknown): boolean => {
  const { code } = toRequestError(failure);
  return code >= RESPONSE_CODE.RESPONSE_ERROR && code < RESPONSE_CODE.RESPONSE_CRASH;
};
