import type { Permission } from './names';

/**
 * "limited" is access to a part, such as chosen photos. "denied" can be requested again, "blocked" can be changed only
 * in the system's settings.
 */
export type PermissionStatus = 'granted' | 'limited' | 'unasked' | 'denied' | 'blocked' | 'unavailable';

export interface PermissionsModule {
  check: (permission: Permission) => Promise<PermissionStatus>;
  request: (permission: Permission) => Promise<PermissionStatus>;
  /** Opens the app's page in the system's settings. */
  openSettings: () => Promise<void>;
}
