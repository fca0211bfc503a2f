import type { PermissionsModule } from './types';

/** The browser asks its user when a facility is used, and lets no page open its settings. */
export const permissions = {
  check: () => Promise.resolve('granted' as const),
  request: () => Promise.resolve('granted' as const),
  openSettings: () => Promise.reject(new Error('Settings are for phones')),
} satisfies PermissionsModule;
