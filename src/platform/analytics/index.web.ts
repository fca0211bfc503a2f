import type { AnalyticsSdk } from './types';

const MAX_EVENTS = 100;

/** The last events of a development build, newest last, to look at in the browser's console under this name. */
export const analyticsEvents: unknown[][] = [];

if (__DEV__) Object.assign(globalThis, { analyticsEvents });

const record =
  (operation: keyof AnalyticsSdk) =>
  (...details: unknown[]): void => {
    if (!__DEV__) return;
    analyticsEvents.push([operation, ...details]);
    if (analyticsEvents.length > MAX_EVENTS) analyticsEvents.shift();
  };

export const RNUmengAnalytics = {
  onPageStart: record('onPageStart'),
  onPageEnd: record('onPageEnd'),
  onEvent: record('onEvent'),
  onEventWithLable: record('onEventWithLable'),
  onEventWithMap: record('onEventWithMap'),
  onEventWithMapAndCount: record('onEventWithMapAndCount'),
  onEventObject: record('onEventObject'),
} satisfies AnalyticsSdk;
