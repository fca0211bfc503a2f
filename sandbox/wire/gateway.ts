import { signatureOf } from '@/framework/api/gateway/signature';
import { area, type World } from '../world/World';
import { jsonResponse, readJson, type Envelope, type WireRequest, type WireResponse } from './message';
import { callerOf, reply } from './reply';

/** The keys that the gateway shares with the sandbox's builds of the app. */
const secrets = { appId: 'sandbox', secret: 'sandbox-secret', separators: '!@#$', tokenWord: 'getaccesstoken' };

/** The maximum difference between a signature's time and the platform's clock, in seconds. */
const TOLERANCE = 300;
const ACCESS_TOKEN_LIFE = 7200;

const accessTokens = area(() => ({ valid: new Set<string>(), issued: 0 }));

export const dropAccessTokens = (world: World): void => accessTokens(world).valid.clear();

const isSigned = (world: World, { headers }: WireRequest, text: string): boolean => {
  const timestamp = headers.timestamp ?? '';
  const isInTime = Math.abs(Number(timestamp) / 1000 - world.clock.now()) < TOLERANCE;
  const { appId, secret, separators } = secrets;
  return isInTime && headers.sign === signatureOf({ appId, timestamp, secret, text }, separators);
};

const issueToken = (world: World, request: WireRequest): Envelope => {
  if (!isSigned(world, request, secrets.tokenWord)) return { code: 90402, msg: '签名无效' };
  const tokens = accessTokens(world);
  tokens.issued += 1;
  const access_token = `access-${world.seed}-${tokens.issued}`;
  tokens.valid.add(access_token);
  const now = world.clock.now();
  return { code: 0, msg: '', data: { access_token, expired: now + ACCESS_TOKEN_LIFE, now, reapply_seconds: 600 } };
};

const call = async (world: World, request: WireRequest): Promise<Envelope> => {
  const query = Object.fromEntries(request.url.searchParams);
  const { goms_action: action = '', goms_user: token, goms_tag: _tag, _tid: tid, ...params } = query;
  if (!accessTokens(world).valid.has(request.headers['access-token'] ?? ''))
    return { code: 90407, msg: 'AccessToken无效' };
  if (!isSigned(world, request, action)) return { code: 90402, msg: '签名无效' };
  const { _tid = tid, ...body } = readJson(request);
  const caller = callerOf(world, request, token, String(_tid ?? ''));
  return reply(world, `${request.method} ${action}`, { ...params, ...body }, caller);
};

/** The signed gateway: its clock, its access tokens and every action. */
export const gateway = async (world: World, request: WireRequest): Promise<WireResponse> => {
  if (request.url.pathname.endsWith('/tool/now')) {
    return jsonResponse({ code: 0, msg: '', data: { now: world.clock.now(), code: 0 } });
  }
  if (request.url.pathname.endsWith('/gettoken')) return jsonResponse(issueToken(world, request));
  return jsonResponse(await call(world, request));
};
