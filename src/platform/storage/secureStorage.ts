import type { KeyValueStorage } from './types';

interface Keychain {
  getItemAsync: (key: string) => Promise<string | null>;
  setItemAsync: (key: string, value: string) => Promise<void>;
  deleteItemAsync: (key: string) => Promise<void>;
}

/** The keychain allows letters, digits, ".", "-" and "_" in its names; other characters are replaced by their code. */
const keychainName = (key: string): string =>
  key.replace(/[^\w-]/g, (character) => `.${character.charCodeAt(0).toString(16).padStart(4, '0')}`);

const markOf = (key: string): string => `secured:${key}`;

/**
 * iOS keeps the keychain when the app is deleted. A marker in the plain storage, which is deleted with the app, shows
 * whether an entry belongs to this install, so that a new install doesn't begin with an old login.
 */
export const createSecureStorage = (keychain: Keychain, plain: KeyValueStorage): KeyValueStorage => {
  const get = async (key: string): Promise<string | null> =>
    (await plain.get(markOf(key))) ? keychain.getItemAsync(keychainName(key)) : null;

  const set = async (key: string, value: string): Promise<void> => {
    await keychain.setItemAsync(keychainName(key), value);
    await plain.set(markOf(key), '1');
  };

  const remove = async (key: string): Promise<void> => {
    await plain.remove(markOf(key));
    await keychain.deleteItemAsync(keychainName(key));
  };

  return {
    get,
    set,
    remove,
    getMany: async (keys) => {
      const marks = await plain.getMany(keys.map(markOf));
      return Promise.all(
        keys.map(async (key, place) => (marks[place] ? keychain.getItemAsync(keychainName(key)) : null)),
      );
    },
    setMany: async (values) => {
      await Promise.all(Object.entries(values).map(([key, value]) => set(key, value)));
    },
    removeMany: async (keys) => {
      await Promise.all(keys.map(remove));
    },
  };
};
