import type { ApiResponse } from '../ApiResponse';
import { BROKEN, mendLists } from '../lists/mendLists';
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

/** What an answer of any shape says about a failure. */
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
    // A page of the web server says no more than the status does.
  }
  return new RequestError({ ...failure, errorCode: failure.errorCode ?? httpCode, httpCode, httpStatusText });
};

/** Gives the parsed answer, or fails when the status, the body, the code or a missing list says so. */
export const readAnswer = (response: ExchangeResponse, isValidated: boolean, lists?: unknown): ApiResponse => {
  if (isValidated && !response.ok) throw statusFailure(response);
  const answer = parse(response) as ApiResponse;
  if (!isValidated) return answer;
  const data = mendLists(answer?.data, lists);
  const isComplete = data !== BROKEN;
  if (!isSuccessCode(answer?.code)) throw new RequestError({ ...failureOf(answer), ...(isComplete && { data }) });
  if (isComplete) return { ...answer, data };
  if (answer.code === RESPONSE_CODE.RESPONSE_NO_DATA) return answer;
  throw new RequestError({ name: 'MissingListError' });
};
