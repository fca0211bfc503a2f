import type { ApiResponse } from '../ApiResponse';
import { BROKEN, repairLists } from '../lists/repairLists';
import { normalizeAnswer } from './normalizeAnswer';
import { RequestError } from '../RequestError';
import { isSuccessCode, RESPONSE_CODE } from '../responseCodes';
import type { ExchangeResponse } from './FetchFunc';

const parse = ({ text, status, statusText }: ExchangeResponse): unknown => {
  try {
    return normalizeAnswer(JSON.parse(text));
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

/** The error's code, message and data, from an answer in any of the known forms. */
const failureOf = (answer: unknown): { message?: string; errorCode?: number; data?: unknown } => {
  const { code, msg, data } = (answer ?? {}) as Partial<ApiResponse>;
  return {
    message: typeof msg === 'string' ? msg : undefined,
    errorCode: typeof code === 'number' && !isSuccessCode(code) ? code : undefined,
    data,
  };
};

const statusFailure = (response: ExchangeResponse): RequestError => {
  const { status: httpCode, statusText: httpStatusText } = response;
  let failure: ReturnType<typeof failureOf> = {};
  try {
    failure = failureOf(parse(response));
  } catch {
    // The HTML page of a web server contains no more than the status.
  }
  return new RequestError({ ...failure, errorCode: failure.errorCode ?? httpCode, httpCode, httpStatusText });
};

/** Returns the parsed answer. Fails if the status, the body or the code is an error, or a required list is missing. */
export const readAnswer = (response: ExchangeResponse, isValidated: boolean, lists?: unknown): ApiResponse => {
  if (isValidated && !response.ok) throw statusFailure(response);
  const answer = parse(response) as ApiResponse;
  if (!isValidated) return answer;
  const saysNone = answer?.code === RESPONSE_CODE.RESPONSE_NO_DATA;
  const data = repairLists(answer?.data, lists, saysNone);
  const isComplete = data !== BROKEN;
  if (!isSuccessCode(answer?.code)) throw new RequestError({ ...failureOf(answer), ...(isComplete && { data }) });
  if (isComplete) return { ...answer, data };
  if (saysNone) return { ...answer, data: null };
  throw new RequestError({ name: 'MissingListError' });
};
