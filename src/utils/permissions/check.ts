import { permissions } from '@/platform/permissions';
import type { Permission } from '@/platform/permissions/names';
import { alertSetting } from './dialogs';
import { isAllow } from './isAllow';
import { settingsTextOf } from './texts';

/** Whether the app has full permission. If it is blocked, offers to open the settings. */
export const check = async (permission: Permission): Promise<boolean> => {
  if (!isAllow(permission)) return false;
  try {
    const status = await permissions.check(permission);
    if (status === 'blocked') alertSetting(settingsTextOf(permission));
    return status === 'granted';
  } catch (error) {
    console.log('权限检查失败', permission, error);
    return false;
  }
};

/** Requests a permission without the app's own explanation. */
export const request = async (permission: Permission): Promise<boolean> => {
  if (!isAllow(permission)) return false;
  try {
    return (await permissions.request(permission)) === 'granted';
  } catch (error) {
    console.log('权限申请失败', permission, error);
    return false;
  }
};
