import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';
import { createSecureStorage } from './secureStorage';
import type { KeyValueStorage } from './types';

export const storage = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
  getMany: async (keys) => (await AsyncStorage.multiGet(keys)).map(([, value]) => value),
  setMany: (values) => AsyncStorage.multiSet(Object.entries(values)),
  removeMany: (keys) => AsyncStorage.multiRemove(keys),
} satisfies KeyValueStorage;

/** For what must not be stored in plain text, such as login tokens: the phone's own keychain. */
export const secureStorage = createSecureStorage(SecureStore, storage) satisfies KeyValueStorage;
