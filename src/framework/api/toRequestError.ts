import { CONSTANTS } from '../config/constants';
import { RequestError } from './RequestError';

const codesByName: Record<string, number> = {
  NetworkError: CONSTANTS.NETWORK_ERROR_CODE,
  AbortError: CONSTANTS.APIS_TIMEOUT_LIMIT,
};

/** Gives whatever was caught a code and a text that can be shown. */
export const toRequestError = (error: unknown): RequestError => {
  if (error instanceof RequestError) return error;
  const { name, message, msg, code, data } = (error ?? {}) as Record<'name' | 'message' | 'msg', string | undefined> & {
    code?: unknown;
    data?: unknown;
  };
  const errorCode = typeof code === 'number' ? code : codesByName[name ?? ''];
  // An answer without the expected fields ends in a TypeError, whose text tells the user nothing.
  const text = error instanceof TypeError ? undefined : msg || message;
  return new RequestError({ name, message: text, errorCode, data, cause: error });
};
