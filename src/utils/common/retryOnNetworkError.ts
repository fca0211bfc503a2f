import { toRequestError } from '../../framework/api/toRequestError';
import { CONSTANTS } from '../../framework/config/constants';

/**
 * Asks once more when the connection broke. Only for reads, and for those without which a screen is of no use: in a
 * market hall every few requests get lost, and a page needs several.
 */
export const retryOnNetworkError = async <Answer>(load: () => Promise<Answer>): Promise<Answer> => {
  try {
    return await load();
  } catch (error) {
    if (toRequestError(error).code !== CONSTANTS.NETWORK_ERROR_CODE) throw error;
    return load();
  }
};
