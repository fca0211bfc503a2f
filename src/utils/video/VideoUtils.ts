import { Navigator } from '@/framework/navigation/Navigator';
import { deviceInfo } from '@/platform/device';

const OLDEST_GOOD_ANDROID = 6;

/** Older Android phones may fail to play a video that their web view can play. */
export const isOldAndroid = (os: string, systemVersion: string): boolean =>
  os === 'android' && parseInt(systemVersion, 10) < OLDEST_GOOD_ANDROID;

export const SHOULD_CHECK_VIDEO_COMPATIBLE = isOldAndroid(deviceInfo.os, deviceInfo.systemVersion);

/** Plays a video in a web view, for phones whose player fails. */
export const playCompatible = (url: string, poster?: string): void =>
  Navigator.to('ROUTES_VIDEO_PLAYER_WEBVIEW', { url, poster });
