import { Toast } from '@/components/overlay/Toast';
import { openLogin, whenLoginClosed } from '@/utils/user/openLogin';
import { ApiClient, type ApiSetup } from '../api/ApiClient';
import type { ApiClientOptions } from '../api/ApiClientOptions';
import { apiMap } from '../api/apiMap';
import { getAppConfig } from '../config/appConfig';
import { buildConfig, buildEnv, type GatewayConfig } from '../config/buildConfig';
import { Request } from '../session/Request';
import { Session } from '../session/Session';
import { UserToken } from '../session/UserToken';

const clientOptions = (gateway: GatewayConfig): ApiClientOptions => {
  const { host, version } = buildConfig;
  return {
    host: (__PROD__ ? host.prod : (host[buildEnv.env] ?? host.debug)) ?? {},
    apiMap,
    appVersion: version,
    checkToken: () => UserToken.checkToken(true),
    gwName: gateway.name,
    gwKey: gateway.key,
    gwAddress: gateway.address,
    gwType: gateway.type,
    pkInfo: gateway.pkInfo,
    showError: (message: string) => Toast.fail(message, 3),
    gotoLogin: () => openLogin().then(whenLoginClosed),
    getAppConfig,
  };
};

/** Resolves to the spare gateway if only that one answers. */
const checkSpareGateway = async ({ prod, prodSpare }: typeof buildConfig.gw): Promise<ApiClientOptions | undefined> => {
  if (await ApiClient.checkGateway(prod.address, prod.pkInfo)) return undefined;
  return (await ApiClient.checkGateway(prodSpare.address, prodSpare.pkInfo)) ? clientOptions(prodSpare) : undefined;
};

/** The main gateway, checked in parallel with the first calls. Development builds have one that is never checked. */
const getApiSetup = (): ApiSetup => {
  const { gw } = buildConfig;
  if (!__PROD__ && !__RELEASE__) return { options: clientOptions(gw.test) };
  return { options: clientOptions(gw.prod), spare: checkSpareGateway(gw) };
};

const readSession = () => {
  const session = new Session();
  return { session, reading: session.getPersistJWT() };
};

let earlySession: ReturnType<typeof readSession> | undefined;

/** Reads the phone's keychain in parallel with its storage. */
export const readSessionEarly = (): void => {
  earlySession = readSession();
};

/** Restores the login and sets up the connection to the platform. No screen waits for the gateway. */
export const startApiClient = async (): Promise<void> => {
  const { RAP } = buildConfig;
  const { session, reading } = earlySession ?? readSession();
  earlySession = undefined;
  Request.iSession = session;
  await session.init(reading);
  if (!RAP.host || !RAP.repositoryId) return;
  globalThis.__RAP__ = __DEVELOPMENT__ ? { ...RAP } : null;
  ApiClient.init(getApiSetup);
};
