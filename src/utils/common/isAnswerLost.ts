import { toRequestError } from '../../framework/api/toRequestError';
import { CONSTANTS } from '../../framework/config/constants';

/** The gateway has lost the server, which may have finished before. Mostly that hasn't even begun. */
const BAD_GATEWAY = 502;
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

/** The same, also where that is unlikely: for what would cost people something if they did it again. */
export const mayBeDone = (error: unknown): boolean => isAnswerLost(error) || toRequestError(error).code === BAD_GATEWAY;
