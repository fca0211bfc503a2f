import { NativeModules } from 'react-native';
import type { ShareSdk } from './types';

const NOT_INSTALLED = 2008;

/** A build without the firm's module. */
const absent: ShareSdk = {
  isMissing: true,
  init: () => undefined,
  auth: (_platform, done) => done(NOT_INSTALLED, String(NOT_INSTALLED)),
};

export const phoneShareSdk = ((NativeModules as { UMShareModule?: ShareSdk }).UMShareModule ??
  absent) satisfies ShareSdk;
