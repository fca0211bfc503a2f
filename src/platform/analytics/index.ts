import { NativeModules } from 'react-native';
import type { AnalyticsSdk } from './types';

const ignore = (): void => undefined;

/** A build without the firm's module records nothing. */
const absent: AnalyticsSdk = {
  onPageStart: ignore,
  onPageEnd: ignore,
  onEvent: ignore,
  onEventWithLable: ignore,
  onEventWithMap: ignore,
  onEventWithMapAndCount: ignore,
  onEventObject: ignore,
};

export const RNUmengAnalytics = ((NativeModules as { RNUmengAnalytics?: AnalyticsSdk }).RNUmengAnalytics ??
  absent) satisfies AnalyticsSdk;
