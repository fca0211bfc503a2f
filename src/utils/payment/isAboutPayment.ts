import { RESPONSE_CODE } from '@/framework/api/responseCodes';
import { toRequestError } from '@/framework/api/toRequestError';

/** Other refusals, such as a busy gateway's or for a login that has expired, say nothing about the payment. */
export const isAboutPayment = (error: unknown): boolean => toRequestError(error).code === RESPONSE_CODE.RESPONSE_ERROR;
