import { NativeModules } from 'react-native';
import type { ShareSdk } from './types';

const NOT_INSTALLED = 2008;

/** Without the SDK in the build no other app can be reached. */
const absent: ShareSdk = {
  init: () => undefined,
  share: (_text, _icon, _link, _title, _platform, done) => done(NOT_INSTALLED, String(NOT_INSTALLED)),
  auth: (_platform, done) => done(NOT_INSTALLED, String(NOT_INSTALLED)),
};

export const phoneShareSdk = ((NativeModules as { UMShareModule?: ShareSdk }).UMShareModule ??
  absent) satisfies ShareSdk;
