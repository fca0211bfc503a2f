import { deviceInfo } from '../../platform/device';
import { ANDROID, IOS, type Permission } from '../../platform/permissions/names';

/** Whether the app may ask this kind of phone for a permission. */
export const isAllow = (permission: Permission): boolean =>
  Object.values<Permission>(deviceInfo.os === 'ios' ? IOS : ANDROID).includes(permission);
