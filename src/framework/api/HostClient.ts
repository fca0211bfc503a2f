import { Request } from '../session/Request';
import type { ApiRequest } from './ApiRequest';
import type { ApiResponse } from './ApiResponse';
import { callApi } from './exchange/callApi';
import type { FetchFunc } from './exchange/FetchFunc';
import { sslPinningFetch, type PinInfo } from './exchange/sslPinningFetch';

interface HostOptions {
  /** Base address by service name. Without it, urls are used as they are. */
  host?: Readonly<Record<string, string>>;
  pkInfo?: PinInfo;
}

/** "/api/shop/list?host=seller" goes to the seller host, a path without a service to the `api` host. */
export const initUrl = (url: string, host?: HostOptions['host']): string => {
  if (!host || url.includes('http')) return url;
  const [path = '', service = 'api'] = url.split('?host=');
  const address = host[service];
  if (address === undefined) {
    const files = 'api/actionName.ts (behind the gateway) nor config/sandboxSettings.ts (with a host of its own)';
    throw new Error(`${url}: neither ${files} names the service "${service}"`);
  }
  return `${address}${path}`;
};

/** Sends requests to the servers outside the gateway. */
export class HostClient {
  private readonly fetchFunc: FetchFunc;

  constructor(private readonly options: HostOptions) {
    this.fetchFunc = sslPinningFetch(options.pkInfo);
  }

  async request(url: string, request: ApiRequest): Promise<ApiResponse> {
    const token = request.isSkipAuth ? undefined : Request.iSession?.jwt;
    return callApi(this.fetchFunc, initUrl(url, this.options.host), {
      ...request,
      cookies: __RELEASE__ ? { ...request.cookies, fe_env_tag: 'pre' } : request.cookies,
      headers: token ? { ...request.headers, Authorization: token } : request.headers,
    });
  }
}
