/** The one place where the app asks the phone's user for a permission. */
export { ANDROID, IOS, type Permission } from '../../platform/permissions/names';
export { applyForPermission, applyForPermissions, requsetPermissionForStorage } from './applyForPermission';
export { check, request } from './check';
export { alertSetting, openSettings } from './dialogs';
export { isAllow } from './isAllow';
