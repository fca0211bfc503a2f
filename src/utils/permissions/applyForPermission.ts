import { isBrandHuaWei } from '@/framework/api/deviceInfo';
import { deviceInfo } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { ANDROID, IOS, type Permission } from '@/platform/permissions/names';
import type { PermissionStatus } from '@/platform/permissions/types';
import { alertSetting, explain } from './dialogs';
import { isAllow } from './isAllow';
import { explanationOf, settingsTextOf } from './texts';

const isUsable = (status: PermissionStatus): boolean => status === 'granted' || status === 'limited';

/** The last answer as the phone remembers it. On phones of this maker the system shows its dialog only once. */
const isFinallyDenied = (status: PermissionStatus): boolean =>
  status === 'blocked' || (status === 'denied' && isBrandHuaWei());

/**
 * Requests a permission after an explanation, and offers the settings when the system doesn't ask any more. Only a
 * request tells whether it does: people may have changed the settings. Never fails: an error counts as a refusal.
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
    const isObtained = isUsable(await permissions.request(permission));
    if (!isObtained && isFinallyDenied(status)) alertSetting(settingsTextOf(permission));
    return isObtained;
  } catch (error) {
    console.log('权限申请失败', permission, error);
    return false;
  }
};

/** Requests several permissions one after the other, with one explanation for all. */
export const applyForPermissions = async (list: readonly Permission[], explanation?: string): Promise<boolean> => {
  for (const [place, permission] of list.entries()) {
    if (!(await applyForPermission(permission, explanation, place === 0))) return false;
  }
  return list.length > 0;
};

const applyOnThisPhone = (ios: Permission, android: Permission): Promise<boolean> =>
  applyForPermission(deviceInfo.os === 'ios' ? ios : android);

export const applyForCamera = (): Promise<boolean> => applyOnThisPhone(IOS.CAMERA, ANDROID.CAMERA);

/**
 * For taking a photo with the system's camera, which leaves it in a file: up to Android 9 it opens only with the
 * permission for the storage, too.
 */
export const applyForPhoto = async (): Promise<boolean> => {
  if (!(await applyForCamera())) return false;
  const isOldAndroid = deviceInfo.os === 'android' && Number.parseInt(deviceInfo.systemVersion, 10) < 10;
  return !isOldAndroid || requsetPermissionForStorage();
};

/**
 * For saving pictures and videos. Choosing some needs no permission: the system's picker returns only what was chosen.
 */
export const requsetPermissionForStorage = (): Promise<boolean> =>
  applyOnThisPhone(IOS.PHOTO_LIBRARY, ANDROID.WRITE_EXTERNAL_STORAGE);

/** iPhones need no permission: their own picker returns the chosen contact. */
export const applyForContacts = async (): Promise<boolean> =>
  deviceInfo.os === 'ios' || applyForPermission(ANDROID.READ_CONTACTS);
