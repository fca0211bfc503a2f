import { CONSTANTS } from '../config/constants';
import { RequestError } from './RequestError';

const codesByName: Record<string, number> = {
  NetworkError: CONSTANTS.NETWORK_ERROR_CODE,
  AbortError: CONSTANTS.APIS_TIMEOUT_LIMIT,
};

/** Turns any caught error into one with a code and a message that can be shown. */
export const toRequestError = (error: unknown): RequestError => {
  if (error instanceof RequestError) return error;
  const { name, message, msg, code, data } = (error ?? {}) as Record<'name' | 'message' | 'msg', string | undefined> & {
    code?: unknown;
    data?: unknown;
  };
  const errorCode = typeof code === 'number' ? code : codesByName[name ?? ''];
  // An answer without the expected fields causes a TypeError, whose message doesn't help the user.
  const text = error instanceof TypeError ? undefined : msg || message;
  return new RequestError({ name, message: text, errorCode, data, cause: error });
};
