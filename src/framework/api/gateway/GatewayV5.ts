import type { ApiRequest } from '../ApiRequest';
import type { ApiResponse } from '../ApiResponse';
import { callApi, paramKeyOf, toCacheConfig } from '../exchange/callApi';
import type { FetchFunc } from '../exchange/FetchFunc';
import { RequestError } from '../RequestError';
import { RESPONSE_CODE } from '../responseCodes';
import { AccessToken, type AccessTokenInfo, type IssuedToken } from './AccessToken';
import { saveCredentials, readCredentials } from './gatewayCredentials';
import { ServerClock, type AdjustInfo } from './ServerClock';
import { signatureOf } from './signature';

const { RESPONSE_SIGN_INVALID, RESPONSE_ACCESS_TOKEN_INVALID } = RESPONSE_CODE;

export interface GatewayOptions {
  appID: string;
  appSecret: string;
  /** All calls go to this address; "/tool/now" and "/gettoken" are below it. */
  address: string;
  /** The four characters that separate the signed parts. */
  separators: string;
  /** The text that is signed in the access-token request. */
  tokenWord: string;
  fetchFunc: FetchFunc;
}

interface SignInfo {
  timestamp: string;
  sign: string;
  adjustTimeBatchId: number;
}

const codeOf = (error: unknown): number | undefined => (error instanceof RequestError ? error.errorCode : undefined);

/**
 * Signs calls and sends them. If the gateway refuses the signature or the access token, renews it and repeats the call,
 * once for each.
 */
export class GatewayV5 {
  private readonly clock = new ServerClock(() => this.requestServerTime());
  private readonly accessToken = new AccessToken(
    () => this.requestAccessToken(),
    (info) => {
      this.issued = info;
      void this.saveCredentials();
    },
  );
  private issued?: AccessTokenInfo;
  private readonly restored: Promise<void>;

  constructor(private readonly options: GatewayOptions) {
    this.restored = this.restoreCredentials();
  }

  async request(req: ApiRequest, renewedFor: readonly unknown[] = []): Promise<ApiResponse> {
    const { action } = req;
    if (!action) throw new Error('缺少request.action参数。');
    await this.restored;
    const token = await this.accessToken.getAccessToken();
    const { timestamp, sign, adjustTimeBatchId } = await this.getSignInfo(action);
    const cache = toCacheConfig(req.cache);
    try {
      return await callApi(this.options.fetchFunc, this.options.address, {
        ...req,
        // Time and signature differ from call to call, so they aren't part of the cache key.
        cache: cache && { paramKey: paramKeyOf(req), ...cache },
        query: { ...req.query, goms_action: action },
        headers: { ...req.headers, 'access-token': token, timestamp, sign },
      });
    } catch (error) {
      const code = codeOf(error);
      if (code === RESPONSE_ACCESS_TOKEN_INVALID) this.accessToken.tryCleanAccessToken(token);
      else if (code === RESPONSE_SIGN_INVALID) {
        this.clock.tryCleanAdjustTime(adjustTimeBatchId);
        void this.saveCredentials();
      } else throw error;
      if (req.isAutoRetry === false || renewedFor.includes(code)) throw error;
      return this.request(req, [...renewedFor, code]);
    }
  }

  private async restoreCredentials(): Promise<void> {
    const credentials = await readCredentials(this.options.address);
    if (!credentials) return;
    const { address: _own, offset, ...info } = credentials;
    this.issued ??= info;
    this.accessToken.restore(info);
    this.clock.restore(offset);
  }

  /**
   * Stores token and clock offset for the next start. Failures to measure the clock are reported by the calls
   * themselves.
   */
  private async saveCredentials(): Promise<void> {
    const { time } = await this.clock.getAdjustInfo().catch((): AdjustInfo => ({ batchId: -1 }));
    if (this.issued && time !== undefined)
      saveCredentials({ ...this.issued, address: this.options.address, offset: time });
  }

  private async getSignInfo(text: string, clock?: AdjustInfo): Promise<SignInfo> {
    const { appID: appId, appSecret: secret, separators } = this.options;
    const { time = 0, batchId } = clock ?? (await this.clock.getAdjustInfo());
    const timestamp = String(Date.now() - time);
    return { timestamp, sign: signatureOf({ appId, timestamp, secret, text }, separators), adjustTimeBatchId: batchId };
  }

  private async requestServerTime(): Promise<number | undefined> {
    const { data } = await callApi(this.options.fetchFunc, `${this.options.address}/tool/now`);
    return (data as { now?: number } | null)?.now;
  }

  /**
   * Most phones' clocks are right: the first token is requested with the phone's own time, while the gateway's is being
   * fetched in parallel. On a slow network that saves waiting for one answer at every start.
   */
  private async requestAccessToken(): Promise<IssuedToken | undefined> {
    if (!this.clock.isMeasured) {
      // The next call that signs waits for the same measurement, and reports its failure.
      this.clock.getAdjustInfo().catch(() => undefined);
      try {
        return await this.fetchToken(await this.getSignInfo(this.options.tokenWord, { batchId: -1 }));
      } catch (error) {
        if (codeOf(error) !== RESPONSE_SIGN_INVALID) throw error;
      }
    }
    return this.requestTokenByServerTime();
  }

  private async requestTokenByServerTime(isRepeatable = true): Promise<IssuedToken | undefined> {
    const signInfo = await this.getSignInfo(this.options.tokenWord);
    try {
      return await this.fetchToken(signInfo);
    } catch (error) {
      if (codeOf(error) !== RESPONSE_SIGN_INVALID) throw error;
      this.clock.tryCleanAdjustTime(signInfo.adjustTimeBatchId);
      if (!isRepeatable) throw error;
      return this.requestTokenByServerTime(false);
    }
  }

  private async fetchToken({ timestamp, sign }: SignInfo): Promise<IssuedToken | undefined> {
    const { address, appID, fetchFunc } = this.options;
    const { data } = await callApi(fetchFunc, `${address}/gettoken`, { headers: { 'app-id': appID, timestamp, sign } });
    return data as IssuedToken | undefined;
  }
}
