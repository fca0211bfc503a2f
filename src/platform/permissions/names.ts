/** The permissions that the app may request on Android. */
export const ANDROID = {
  CAMERA: 'android.permission.CAMERA',
  READ_CONTACTS: 'android.permission.READ_CONTACTS',
  READ_EXTERNAL_STORAGE: 'android.permission.READ_EXTERNAL_STORAGE',
  READ_PHONE_STATE: 'android.permission.READ_PHONE_STATE',
  WRITE_EXTERNAL_STORAGE: 'android.permission.WRITE_EXTERNAL_STORAGE',
} as const;

/** The permissions that the app may request on iPhones. */
export const IOS = {
  CAMERA: 'ios.permission.CAMERA',
  CONTACTS: 'ios.permission.CONTACTS',
  LOCATION_ALWAYS: 'ios.permission.LOCATION_ALWAYS',
  LOCATION_WHEN_IN_USE: 'ios.permission.LOCATION_WHEN_IN_USE',
  MEDIA_LIBRARY: 'ios.permission.MEDIA_LIBRARY',
  PHOTO_LIBRARY: 'ios.permission.PHOTO_LIBRARY',
  STOREKIT: 'ios.permission.STOREKIT',
} as const;

export type Permission = (typeof ANDROID)[keyof typeof ANDROID] | (typeof IOS)[keyof typeof IOS];
