import { deviceInfo } from '../../platform/device';
import { EDeviceChannel } from './enums/pages';

/** The number by which account calls name the kind of phone. */
export const getDeviceChannel = () => (deviceInfo.os === 'ios' ? EDeviceChannel.IOS : EDeviceChannel.ANDROID);
