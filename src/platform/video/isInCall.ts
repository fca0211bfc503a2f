import { requireOptionalNativeModule } from 'expo';

/** `modules/headphones`, on Android only: iPhones let no video play into a phone call. */
const sound = requireOptionalNativeModule<{ isInCall: () => boolean }>('Headphones');

export const isInCall = (): boolean => sound?.isInCall() ?? false;
