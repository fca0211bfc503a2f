import { countryOf } from './country';
import type { DeviceInfo } from './types';

const KEY = 'device.id';

/** The platform's servers know phones only: a browser counts as an Android one. */
export const deviceInfo = {
  os: 'android',
  brand: '',
  model: '',
  systemVersion: '',
  // In GiB, and only in some browsers.
  totalMemory: ((navigator as { deviceMemory?: number }).deviceMemory ?? 8) * 1024 ** 3,
  country: countryOf(navigator.language),
  getUniqueId: async () => {
    const id = localStorage.getItem(KEY) ?? crypto.getRandomValues(new Uint32Array(4)).join('');
    localStorage.setItem(KEY, id);
    return id;
  },
} satisfies DeviceInfo;
