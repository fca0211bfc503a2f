import { deviceInfo } from '@/platform/device';
import { EDeviceChannel } from './enums/pages';

/** The kind of phone, as a number for account calls. */
export const getDeviceChannel = () => (deviceInfo.os === 'ios' ? EDeviceChannel.IOS : EDeviceChannel.ANDROID);
