import { Toast } from '../../components/overlay/Toast';
import { openLogin } from '../../utils/user/openLogin';
import { ApiClient } from '../api/ApiClient';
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

/** Restores who was signed in, then opens the road to the platform. */
export const startApiClient = async (): Promise<void> => {
  const { host, RAP, version } = buildConfig;
  Request.iSession = new Session();
  await Request.iSession.init();
  if (!RAP.host || !RAP.repositoryId) return;

  const gateway = await chooseGateway();
  await ApiClient.init({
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
  });
  globalThis.__RAP__ = __DEVELOPMENT__ ? { ...RAP } : null;
};
