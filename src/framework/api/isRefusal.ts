import { RESPONSE_CODE } from './responseCodes';
import { toRequestError } from './toRequestError';
import { isFinal } from './unanswered';

/** The platform has understood the request and refused it. After any other failure it may have been carried out. */
export const isRefusal = (failure: unknown): boolean => {
  const { code } = toRequestError(failure);
  return code >= RESPONSE_CODE.RESPONSE_ERROR && code < RESPONSE_CODE.RESPONSE_CRASH;
};

/** The same, and it would be refused again. A busy platform, or one that can't renew the login now, may take it later. */
export const isLastingRefusal = (failure: unknown): boolean => isRefusal(failure) && isFinal(failure);
