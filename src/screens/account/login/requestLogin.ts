import { ApiClient } from '@/framework/api/ApiClient';
import { getDeviceChannel } from '@/framework/config/getDeviceChannel';
import { getUserIp } from '@/utils/user/getUserIp';
import { deviceName } from './deviceName';

/** Signs in by password. Pass the answer to `handleLogged`. */
export const requestLogin = async (account: string, password: string) => {
  const app = {
    loginType: 'APP',
    ip: await getUserIp(),
    deviceInfo: deviceName,
    channel: getDeviceChannel(),
  } as const;
  return ApiClient.account.login({ account, password, ...app });
};
