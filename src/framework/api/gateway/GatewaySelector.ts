import { settings } from '@/framework/config/settings';
import type { ApiClientOptions } from '../ApiClientOptions';
import type { ApiRequest } from '../ApiRequest';
import type { ApiResponse } from '../ApiResponse';
import { sslPinningFetch } from '../exchange/sslPinningFetch';
import { decipherSecret } from './decipherSecret';
import { GatewayClient } from './GatewayClient';

interface Gateway {
  options: ApiClientOptions;
  client: GatewayClient;
}

const createGateway = (options: ApiClientOptions): Gateway => {
  const { gwType, gwKey, gwAddress, pkInfo } = options;
  const client = new GatewayClient({
    type: gwType,
    appID: settings.gatewayAppId,
    appSecret: decipherSecret(settings.gatewayAppSecret, gwKey),
    address: gwAddress,
    separators: settings.signatureSeparators,
    tokenWord: settings.tokenWord,
    fetchFunc: sslPinningFetch(pkInfo),
  });
  return { options, client };
};

/**
 * Uses the main gateway, unless only the spare one answers. The first calls don't wait for that check: they go to the
 * main gateway, and are repeated at the spare one if that is selected. No orders or payments are made in these first
 * seconds.
 */
export class GatewaySelector {
  /** Resolves when the spare gateway has been checked. */
  readonly selected: Promise<Gateway>;
  private current: Gateway;
  private isSelected = false;

  constructor(options: ApiClientOptions, spare: Promise<ApiClientOptions | undefined>) {
    this.current = createGateway(options);
    this.selected = this.select(spare);
  }

  request(request: ApiRequest): Promise<ApiResponse> {
    const { client } = this.current;
    const answer = client.request(request);
    if (this.isSelected) return answer;
    // A request that the main gateway has carried out must not be repeated.
    let isDone = false;
    const bySelected = this.selected.then((chosen) =>
      isDone || chosen.client === client ? answer : chosen.client.request(request),
    );
    const byMain = answer.then(
      (done) => {
        isDone = true;
        return done;
      },
      () => bySelected,
    );
    return Promise.race([byMain, bySelected]);
  }

  private async select(spare: Promise<ApiClientOptions | undefined>): Promise<Gateway> {
    const options = await spare;
    if (options) this.current = createGateway(options);
    this.isSelected = true;
    return this.current;
  }
}
