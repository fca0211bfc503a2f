/** Without these a build for the real platform would reach nothing, or leave its users without sign-in and payment. */
const required = [
  'EXPO_PUBLIC_GATEWAY',
  'EXPO_PUBLIC_HOSTS',
  'EXPO_PUBLIC_GATEWAY_KEY',
  'EXPO_PUBLIC_GATEWAY_APP_ID',
  'EXPO_PUBLIC_GATEWAY_APP_SECRET',
  'EXPO_PUBLIC_SIGNATURE_SEPARATORS',
  'EXPO_PUBLIC_TOKEN_WORD',
  'EXPO_PUBLIC_PLATFORM_DOMAINS',
  'EXPO_PUBLIC_MOBILE_HOST',
  'EXPO_PUBLIC_WEB_HOST',
  'EXPO_PUBLIC_H5_HOST',
  'EXPO_PUBLIC_SUPER_BOSS_HOST',
  'EXPO_PUBLIC_SHARE_LOGO',
  'EXPO_PUBLIC_UNIVERSAL_LINK',
  'EXPO_PUBLIC_WECHAT_APP_ID',
];

/** Stops a release build if one of these is missing, unless EXPO_PUBLIC_ENV=sandbox. */
module.exports = ({ NODE_ENV, EXPO_PUBLIC_ENV, ...settings }) => {
  if (NODE_ENV !== 'production' || EXPO_PUBLIC_ENV === 'sandbox') return;
  const missing = required.filter((name) => !settings[name]?.trim());
  if (missing.length > 0)
    throw new Error(`This build lacks settings, which .env.example explains:\n${missing.join('\n')}`);
};
