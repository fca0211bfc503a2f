import { toRequestError } from '../../framework/api/toRequestError';
import { CONSTANTS } from '../../framework/config/constants';

/** The request may have been carried out although its answer never came. */
export const isAnswerLost = (error: unknown): boolean => {
  const { code } = toRequestError(error);
  return code === CONSTANTS.NETWORK_ERROR_CODE || code === CONSTANTS.APIS_TIMEOUT_LIMIT;
};
