import { vi } from 'vitest';
import { settings } from '../config/settings';
import { setBuildFlags } from '../config/buildFlags';
import { Request } from '../session/Request';
import { Session } from '../session/Session';
import { UserToken } from '../session/UserToken';
import { Store } from '../store/Store';
import { ApiClient } from './ApiClient';
import type { ApiClientOptions } from './ApiClientOptions';
import { apiMap } from './apiMap';
import type { ApiResponse } from './ApiResponse';
import { signatureOf } from './gateway/signature';

export interface Received {
  method: string;
  /** "/v5" for every gateway call. */
  path: string;
  query: Record<string, string>;
  headers: Record<string, string | undefined>;
  body?: Record<string, unknown>;
}

type Answer = (received: Received) => Partial<ApiResponse> | Response | Promise<Response>;

const ADDRESS = 'https://gateway.test/v5';

/** The platform as tests need it: it refuses wrong signatures, access tokens and user tokens as the real one does. */
export class FakeGateway {
  /** What was asked for, in order: "now", "gettoken" and the names of actions. */
  calls: string[] = [];
  received: Received[] = [];
  answers: Record<string, Answer> = {};
  /** Seconds by which this clock is ahead of the phone's. */
  ahead = 0;
  accessTokens = new Set<string>();
  userTokens = new Set<string>();

  private now = (): number => Math.floor(Date.now() / 1000) + this.ahead;

  private isSigned({ headers }: Received, text: string): boolean {
    const { timestamp = '', sign } = headers;
    const pieces = { appId: 'sandbox', timestamp, secret: 'sandbox-secret', text };
    return (
      Math.abs(Number(timestamp) / 1000 - this.now()) < 60 && sign === signatureOf(pieces, settings.signatureSeparators)
    );
  }

  private answer(received: Received): Partial<ApiResponse> | Response | Promise<Response> {
    const { path, query, headers } = received;
    const action = query.goms_action ?? path;
    const name = action.replace(/^\/v5\/(tool\/)?/, '');
    this.calls.push(name);
    const own = this.answers[name];
    if (name === 'now') return own?.(received) ?? { code: 0, data: { now: this.now() } };
    if (name === 'gettoken') {
      if (!this.isSigned(received, settings.tokenWord)) return { code: 90402, msg: '签名无效' };
      const access_token = `access ${this.calls.length}`;
      this.accessTokens.add(access_token);
      const now = this.now();
      return own?.(received) ?? { code: 0, data: { access_token, expired: now + 7200, now, reapply_seconds: 600 } };
    }
    if (path === '/v5') {
      if (!this.isSigned(received, action)) return { code: 90402, msg: '签名无效' };
      if (!this.accessTokens.has(headers['access-token'] ?? '')) return { code: 90407, msg: 'AccessToken无效' };
    }
    const user = query.goms_user ?? headers.authorization;
    if (user && !this.userTokens.has(user)) return { code: 90401, msg: '登录已失效' };
    return own?.(received) ?? { code: 0, msg: '', data: {} };
  }

  fetch = async (address: string, init: RequestInit): Promise<Response> => {
    const url = new URL(address);
    const received: Received = {
      method: init.method ?? '',
      path: url.pathname,
      query: Object.fromEntries(url.searchParams),
      headers: Object.fromEntries(
        Object.entries(init.headers as Record<string, string>).map(([name, value]) => [name.toLowerCase(), value]),
      ),
      body: typeof init.body === 'string' ? (JSON.parse(init.body) as Record<string, unknown>) : undefined,
    };
    this.received.push(received);
    const answer = await this.answer(received);
    return answer instanceof Response ? answer : new Response(JSON.stringify(answer));
  };
}

interface Start extends Partial<ApiClientOptions> {
  env?: string;
  /** The user token that the phone has kept. */
  token?: string;
}

/** Starts the real client in front of a fake gateway, with nothing left of an earlier start. */
export const startClient = async ({ env = 'production', token, ...options }: Start = {}) => {
  vi.spyOn(console, 'log').mockReturnValue();
  localStorage.clear();
  setBuildFlags(env);
  new Store({ state: { application: { version: 'v6.6.62' }, globals: { tid: 'TID' } } });
  const gateway = new FakeGateway();
  vi.stubGlobal('fetch', gateway.fetch);

  const session = new Session();
  Request.iSession = session;
  if (token) session.onRefreshSuccess(token);
  const up = { gotoLogin: vi.fn(), showError: vi.fn<(message: string) => void>() };
  await ApiClient.init({
    host: { api: 'https://api.test', seller: 'https://seller.test/base' },
    apiMap,
    appVersion: 'v6.6.62',
    gwName: '测试',
    gwKey: settings.gatewayKey,
    gwAddress: ADDRESS,
    gwType: 'v5',
    checkToken: () => UserToken.checkToken(true),
    getAppConfig: async () => ({}),
    ...up,
    ...options,
  });
  return { gateway, session, ...up };
};
