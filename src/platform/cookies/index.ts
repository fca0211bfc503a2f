import CookieManager from '@preeternal/react-native-cookie-manager';
import type { CookieStore } from './types';

export const cookieStore = {
  set: async (origin, name, value, domain) => {
    await CookieManager.set(origin, { name, value, path: '/', ...(domain && { domain }) });
  },
  clearAll: async () => {
    await CookieManager.clearAllStores();
  },
} satisfies CookieStore;
