import { deviceInfo } from '@/platform/device';
import { ANDROID, IOS, type Permission } from '@/platform/permissions/names';

/** Whether a permission exists on this kind of phone. */
export const isAllow = (permission: Permission): boolean =>
  Object.values<Permission>(deviceInfo.os === 'ios' ? IOS : ANDROID).includes(permission);
