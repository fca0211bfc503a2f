import type { KeyValueStorage } from './types';

export const storage = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
  getMany: async (keys) => keys.map((key) => localStorage.getItem(key)),
  setMany: async (values) => Object.entries(values).forEach(([key, value]) => localStorage.setItem(key, value)),
  removeMany: async (keys) => keys.forEach((key) => localStorage.removeItem(key)),
} satisfies KeyValueStorage;

/** The browser has no keychain. It serves development only. */
export const secureStorage = storage satisfies KeyValueStorage;
