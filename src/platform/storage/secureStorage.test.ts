import { beforeEach, expect, it } from 'vitest';
import { storage } from './index';
import { createSecureStorage } from './secureStorage';

const entries = new Map<string, string>();
const keychain = {
  getItemAsync: async (key: string) => entries.get(key) ?? null,
  setItemAsync: async (key: string, value: string) => void entries.set(key, value),
  deleteItemAsync: async (key: string) => void entries.delete(key),
};
const secure = createSecureStorage(keychain, storage);

beforeEach(() => {
  entries.clear();
  localStorage.clear();
});

it('names entries as the keychain allows and forgets those of an install that was deleted', async () => {
  await secure.setMany({ '@jwtvalue': 'token', '@jwtexpired': '1' });
  expect(await secure.getMany(['@jwtvalue', '@jwtexpired', 'other'])).toEqual(['token', '1', null]);
  expect([...entries.keys()].every((key) => /^[\w.-]+$/.test(key))).toBe(true);
  expect(JSON.stringify(localStorage)).not.toContain('token');

  localStorage.clear();
  expect(await secure.get('@jwtvalue')).toBeNull();
});

it('leaves no token in the keychain after the user has signed out', async () => {
  await secure.setMany({ '@jwtvalue': 'token', '@jwtexpired': '1' });
  await secure.removeMany(['@jwtvalue', '@jwtexpired']);
  expect([...entries]).toEqual([]);
});
