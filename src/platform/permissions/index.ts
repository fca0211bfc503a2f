import { Linking, PermissionsAndroid } from 'react-native';
import { ANDROID, IOS, type Permission } from './names';
import type { PermissionsModule, PermissionStatus } from './types';

type Step = 'check' | 'request';

interface Answer {
  status: string;
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
}

const toStatus = ({ status, granted, canAskAgain, accessPrivileges }: Answer): PermissionStatus => {
  if (granted) return accessPrivileges === 'limited' ? 'limited' : 'granted';
  if (!canAskAgain) return 'blocked';
  return status === 'undetermined' ? 'unasked' : 'denied';
};

const camera = async (step: Step): Promise<PermissionStatus> => {
  const { Camera } = await import('expo-camera');
  return toStatus(
    await (step === 'check' ? Camera.getCameraPermissionsAsync() : Camera.requestCameraPermissionsAsync()),
  );
};

const contacts = async (step: Step): Promise<PermissionStatus> => {
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-contacts');
  return toStatus(await (step === 'check' ? getPermissionsAsync() : requestPermissionsAsync()));
};

/** The app only adds pictures. That needs a permission on iPhones and up to Android 10; the library knows which. */
const photos = async (step: Step): Promise<PermissionStatus> => {
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-media-library');
  const getStatus = step === 'check' ? getPermissionsAsync : requestPermissionsAsync;
  return toStatus(await getStatus(true));
};

const phoneState = async (step: Step): Promise<PermissionStatus> => {
  const { READ_PHONE_STATE } = PermissionsAndroid.PERMISSIONS;
  if (step === 'check') return (await PermissionsAndroid.check(READ_PHONE_STATE)) ? 'granted' : 'denied';
  const answer = await PermissionsAndroid.request(READ_PHONE_STATE);
  return answer === 'never_ask_again' ? 'blocked' : answer;
};

/** The app has no library for the other permissions. */
const facilities: Partial<Record<Permission, (step: Step) => Promise<PermissionStatus>>> = {
  [ANDROID.CAMERA]: camera,
  [ANDROID.READ_CONTACTS]: contacts,
  [ANDROID.READ_EXTERNAL_STORAGE]: photos,
  [ANDROID.WRITE_EXTERNAL_STORAGE]: photos,
  [ANDROID.READ_PHONE_STATE]: phoneState,
  [IOS.CAMERA]: camera,
  [IOS.CONTACTS]: contacts,
  [IOS.PHOTO_LIBRARY]: photos,
};

export const permissions = {
  check: async (permission) => facilities[permission]?.('check') ?? 'unavailable',
  request: async (permission) => facilities[permission]?.('request') ?? 'unavailable',
  openSettings: () => Linking.openSettings(),
} satisfies PermissionsModule;
