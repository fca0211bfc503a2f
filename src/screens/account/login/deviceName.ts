import { deviceInfo } from '@/platform/device';

/** The kind of phone, as the logins name it. */
export const deviceName = deviceInfo.os === 'ios' ? 'iphone' : 'android';

export const deviceNameWithTablet =
  deviceName === 'iphone' && deviceInfo.model.startsWith('iPad') ? 'ipad' : deviceName;
