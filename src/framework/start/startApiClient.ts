import { Toast } from '../../components/overlay/Toast';
import { openLogin } from '../../utils/user/openLogin';
import { ApiClient } from '../api/ApiClient';
import type { ApiClientOptions } from '../api/ApiClientOptions';
import { apiMap } from '../api/apiMap';
import { getAppConfig } from '../config/appConfig';
import { buildConfig, buildEnv, type GatewayConfig } from '../config/buildConfig';
import { Request } from '../session/Request';
import { Session } from '../session/Session';
import { UserToken } from '../session/UserToken';

/** The main gateway, unless only the spare one answers. Builds for development have one that is never checked. */
const chooseGateway = async (): Promise<GatewayConfig> => {
  const { prod, prodSpare, test } = buildConfig.gw;
  if (!__PROD__ && !__RELEASE__) return test;
  if (await ApiClient.checkGateway(prod.address, prod.pkInfo)) return prod;
  return (await ApiClient.checkGateway(prodSpare.address, prodSpare.pkInfo)) ? prodSpare : prod;
};

const clientOptions = async (): Promise<ApiClientOptions> => {
  const { host, version } = buildConfig;
  const gateway = await chooseGateway();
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
    gotoLogin: openLogin,
    getAppConfig,
  };
};

/** Restores who was signed in and opens the road to the platform. Only calls wait for the gateway, no screen does. */
export const startApiClient = async (): Promise<void> => {
  const { RAP } = buildConfig;
  Request.iSession = new Session();
  await Request.iSession.init();
  if (!RAP.host || !RAP.repositoryId) return;
  globalThis.__RAP__ = __DEVELOPMENT__ ? { ...RAP } : null;
  ApiClient.init(clientOptions()).catch((error: unknown) => console.log('... error ', error));
};
