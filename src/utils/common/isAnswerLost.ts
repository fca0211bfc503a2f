import { toRequestError } from '../../framework/api/toRequestError';
import { CONSTANTS } from '../../framework/config/constants';

/** The gateway has given up on the server, which may still finish. */
const GATEWAY_TIMEOUT = 504;

/** The server may be working on the request long after the app has given up. */
export const isServerSlow = (error: unknown): boolean => {
  const { code } = toRequestError(error);
  return code === CONSTANTS.APIS_TIMEOUT_LIMIT || code === GATEWAY_TIMEOUT;
};

/** The request may have been carried out although its answer never came. */
export const isAnswerLost = (error: unknown): boolean =>
  isServerSlow(error) || toRequestError(error).code === CONSTANTS.NETWORK_ERROR_CODE;
