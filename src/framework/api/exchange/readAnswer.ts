import type { ApiResponse } from '../ApiResponse';
import { RequestError } from '../RequestError';
import { isSuccessCode } from '../responseCodes';
import type { ExchangeResponse } from './FetchFunc';

const parse = ({ text, status, statusText }: ExchangeResponse): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    throw new RequestError({
      name: 'JsonParseError',
      message: 'Json转换失败',
      httpCode: status,
      httpStatusText: statusText,
      response: text,
    });
  }
};

/** What an answer of any shape says about a failure. */
const failureIn = (answer: unknown): { message?: string; errorCode?: number; data?: unknown } => {
  const { code, msg, data } = (answer ?? {}) as Partial<ApiResponse>;
  return {
    message: typeof msg === 'string' ? msg : undefined,
    errorCode: typeof code === 'number' && !isSuccessCode(code) ? code : undefined,
    data,
  };
};

const statusFailure = (response: ExchangeResponse): RequestError => {
  const { status: httpCode, statusText: httpStatusText } = response;
  let failure: ReturnType<typeof failureIn> = {};
  try {
    failure = failureIn(parse(response));
  } catch {
    // A page of the web server says no more than the status does.
  }
  return new RequestError({ ...failure, errorCode: failure.errorCode ?? httpCode, httpCode, httpStatusText });
};

/** Gives the parsed answer, or fails when the status, the body or the code says so. */
export const readAnswer = (response: ExchangeResponse, isValidated: boolean): ApiResponse => {
  if (isValidated && !response.ok) throw statusFailure(response);
  const answer = parse(response) as ApiResponse;
  if (isValidated && !isSuccessCode(answer?.code)) throw new RequestError(failureIn(answer));
  return answer;
};
