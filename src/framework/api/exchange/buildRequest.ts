import type { ApiRequest } from '../ApiRequest';
import type { RequestInit } from './FetchFunc';

const presentEntries = (record: Record<string, unknown> = {}): [string, unknown][] =>
  Object.entries(record).filter(([, value]) => value !== undefined && value !== null);

const asText = (value: unknown): string => (typeof value === 'object' ? JSON.stringify(value) : String(value));

const hasBody = (method: string): boolean => method === 'POST' || method === 'PUT';

/** The URL with its own query first, then the call's and the install id. */
export const requestUrl = (url: string, { method = 'GET', query, tid }: ApiRequest): string => {
  const [path = '', ownQuery = ''] = url.split(/\?(.*)/s);
  const entries = new URLSearchParams(ownQuery);
  presentEntries({ ...query, _tid: hasBody(method) ? undefined : tid || undefined }).forEach(([name, value]) =>
    entries.set(name, asText(value)),
  );
  const search = entries.toString();
  return search ? `${path}?${search}` : path;
};

const cookieText = (cookies: Record<string, string>): string =>
  Object.entries(cookies)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('; ');

const requestBody = (method: string, { data, tid }: ApiRequest): string | FormData | undefined => {
  if (!data) return undefined;
  if (!hasBody(method)) throw new Error(`类型为“${method}”对请求，不允许携带data数据。`);
  if (data instanceof FormData) return data;
  return JSON.stringify(tid ? { ...data, _tid: tid } : data);
};

export const requestInit = (request: ApiRequest): Omit<RequestInit, 'signal' | 'timeout'> => {
  const { method = 'GET', cookies, ip } = request;
  const body = requestBody(method, request);
  const headers: Record<string, unknown> = {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    'goms-client-ip': ip,
    ...request.headers,
  };
  if (cookies) headers.cookie = [headers.cookie, cookieText(cookies)].filter(Boolean).join('; ');
  // The HTTP client sets "multipart/form-data" itself, with the boundary that only it knows.
  if (body instanceof FormData) delete headers['Content-Type'];
  return {
    method,
    body,
    headers: Object.fromEntries(presentEntries(headers).map(([name, value]) => [name, String(value)])),
  };
};
