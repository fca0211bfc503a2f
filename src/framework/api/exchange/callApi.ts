import { abortError } from '@/platform/http/failures';
import type { ApiRequest, CacheConfig, CacheOption } from '../ApiRequest';
import type { ApiResponse } from '../ApiResponse';
import { toRequestError } from '../toRequestError';
import { requestInit, requestUrl } from './buildRequest';
import type { FetchFunc } from './FetchFunc';
import { trackRequest } from './pendingRequests';
import { readAnswer } from './readAnswer';
import { responseCache } from './responseCache';

/** Seconds. */
const DEFAULT_TIMEOUT = 10;

export const toCacheConfig = (option?: CacheOption): CacheConfig | undefined => {
  if (!option) return undefined;
  return typeof option === 'object' ? option : { maxCacheTimes: Number(option) };
};

/** Distinguishes calls of the same action with different parameters. */
export const paramKeyOf = ({ query, data, headers, cookies }: ApiRequest): string =>
  JSON.stringify({ query, data, headers, cookies });

/** Rejects after the timeout, even if the work ignores the signal. */
const withTimeout = async <Result>(
  timeout: number,
  work: (signal: AbortSignal) => Promise<Result>,
): Promise<Result> => {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => {
      reject(abortError());
      controller.abort();
    }, timeout);
  });
  try {
    return await Promise.race([work(controller.signal), end]);
  } finally {
    clearTimeout(timer);
  }
};

const exchange = async (fetchFunc: FetchFunc, url: string, request: ApiRequest): Promise<ApiResponse> => {
  try {
    const timeout = (request.timeout ?? DEFAULT_TIMEOUT) * 1000;
    const init = requestInit(request);
    const response = await withTimeout(timeout, (signal) =>
      fetchFunc(requestUrl(url, request), { ...init, signal, timeout }),
    );
    return readAnswer(response, request.isValidResult !== false, request.lists);
  } catch (error) {
    throw toRequestError(error);
  }
};

/** One HTTP exchange: the parsed answer, or a `RequestError`. */
export const callApi = (fetchFunc: FetchFunc, url: string, request: ApiRequest = {}): Promise<ApiResponse> => {
  const load = () => trackRequest(exchange(fetchFunc, url, request));
  const cache = toCacheConfig(request.cache);
  if (!cache) return load();
  const { method, action } = request;
  const { cacheKey = [method, action, url].join('|'), paramKey = paramKeyOf(request), maxCacheTimes, expire } = cache;
  return responseCache.get(cacheKey, paramKey, load, maxCacheTimes, expire);
};
