/** The only module that requests permissions from the user. */
export { ANDROID, IOS, type Permission } from '@/platform/permissions/names';
export { applyForPermission, applyForPermissions, requsetPermissionForStorage } from './applyForPermission';
export { check, request } from './check';
export { alertSetting, openSettings } from './dialogs';
export { isAllow } from './isAllow';
