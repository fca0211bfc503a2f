import { Request } from '@/framework/session/Request';
import type { ApiRequest } from '../ApiRequest';
import type { ApiResponse } from '../ApiResponse';
import { GatewayV5, type GatewayOptions } from './GatewayV5';

/** Sends calls to the gateway, with the token of the signed-in user. */
export class GatewayClient {
  private readonly gateway: GatewayV5;

  constructor({ type, ...options }: GatewayOptions & { type: string }) {
    if (type !== 'v5') throw new Error(`不支持的请求类型“${type}”`);
    this.gateway = new GatewayV5(options);
  }

  request(req: ApiRequest): Promise<ApiResponse> {
    const goms_user = req.isSkipAuth ? undefined : Request.iSession?.jwt || undefined;
    return this.gateway.request({ ...req, query: { ...req.query, goms_user } });
  }
}
