import { toRequestError } from '../../framework/api/toRequestError';
import { CONSTANTS } from '../../framework/config/constants';

/**
 * Sends a request once more after a network error. Only for reads that a screen can't do without: in a market hall many
 * requests get lost, and a page needs several.
 */
export const retryOnNetworkError = async <Answer>(load: () => Promise<Answer>): Promise<Answer> => {
  try {
    return await load();
  } catch (error) {
    if (toRequestError(error).code !== CONSTANTS.NETWORK_ERROR_CODE) throw error;
    return load();
  }
};
