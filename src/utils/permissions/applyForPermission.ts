import { isBrandHuaWei } from '../../framework/api/deviceInfo';
import { deviceInfo } from '../../platform/device';
import { permissions } from '../../platform/permissions';
import { ANDROID, IOS, type Permission } from '../../platform/permissions/names';
import type { PermissionStatus } from '../../platform/permissions/types';
import { alertSetting, explain } from './dialogs';
import { isAllow } from './isAllow';
import { explanationOf, settingsTextOf } from './texts';

const isUsable = (status: PermissionStatus): boolean => status === 'granted' || status === 'limited';

/** On phones of this maker the system is not asked a second time. */
const isFinallyDenied = (status: PermissionStatus): boolean =>
  status === 'blocked' || (status === 'denied' && isBrandHuaWei());

/**
 * Gets a permission, with an explanation first and a way to the settings when the system asks no more. Never fails:
 * whatever goes wrong counts as a no.
 */
export const applyForPermission = async (
  permission: Permission,
  explanation = explanationOf(permission),
  showTip = deviceInfo.os === 'android',
): Promise<boolean> => {
  if (!isAllow(permission)) return false;
  try {
    const status = await permissions.check(permission);
    if (isUsable(status)) return true;
    if (showTip && !(await explain(explanation))) return false;
    if (isFinallyDenied(status)) {
      alertSetting(settingsTextOf(permission));
      return false;
    }
    return isUsable(await permissions.request(permission));
  } catch (error) {
    console.log('权限申请失败', permission, error);
    return false;
  }
};

/** Gets several permissions one after the other, with one explanation for all. */
export const applyForPermissions = async (list: readonly Permission[], explanation?: string): Promise<boolean> => {
  for (const [place, permission] of list.entries()) {
    if (!(await applyForPermission(permission, explanation, place === 0))) return false;
  }
  return list.length > 0;
};

const applyOnThisPhone = (ios: Permission, android: Permission): Promise<boolean> =>
  applyForPermission(deviceInfo.os === 'ios' ? ios : android);

export const applyForCamera = (): Promise<boolean> => applyOnThisPhone(IOS.CAMERA, ANDROID.CAMERA);

/** For saving pictures and videos. Whoever only chooses some needs none: the system's picker hands over what was chosen. */
export const requsetPermissionForStorage = (): Promise<boolean> =>
  applyOnThisPhone(IOS.PHOTO_LIBRARY, ANDROID.WRITE_EXTERNAL_STORAGE);

/** iPhones' own picker hands over the chosen person without one. */
export const applyForContacts = async (): Promise<boolean> =>
  deviceInfo.os === 'ios' || applyForPermission(ANDROID.READ_CONTACTS);
