import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import { countryOf } from './country';
import type { DeviceInfo } from './types';

const isIos = Platform.OS === 'ios';

export const deviceInfo = {
  os: isIos ? 'ios' : 'android',
  brand: Device.brand ?? '',
  model: (Device.modelId as string | null) ?? Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',
  totalMemory: Device.totalMemory ?? 0,
  country: countryOf(Intl.DateTimeFormat().resolvedOptions().locale),
  getUniqueId: async () => (isIos ? ((await Application.getIosIdForVendorAsync()) ?? '') : Application.getAndroidId()),
} satisfies DeviceInfo;
