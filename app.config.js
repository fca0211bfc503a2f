const checkSettings = require('./scripts/requiredSettings.cjs');

const MINUTE = 60_000;

/** Stores take no number twice, nor a lower one than before. */
const buildNumber = () => process.env.BUILD_NUMBER || String(Math.floor(Date.now() / MINUTE));

const numbered = ({ ios, android, ...config }) => {
  const number = buildNumber();
  return { ...config, ios: { ...ios, buildNumber: number }, android: { ...android, versionCode: Number(number) } };
};

/**
 * What a build for the real platform adds to `app.json`: the site whose https links open the app, WeChat's way back, the
 * key that signs it. One for the sandbox adds the way there.
 */
module.exports = ({ config: given }) => {
  const config = numbered(given);
  if (process.env.EXPO_PUBLIC_ENV === 'sandbox')
    return { ...config, plugins: [...config.plugins, './plugins/withPlainHttp'] };
  // The phones' own projects outlive the command that makes them: what they lack then would be missed in every build.
  if (/^(prebuild|run:)/.test(process.argv[2])) checkSettings({ ...process.env, NODE_ENV: 'production' });
  const site = process.env.EXPO_PUBLIC_UNIVERSAL_LINK;
  if (!site) return config;
  const { host } = new URL(site);
  const wechat = process.env.EXPO_PUBLIC_WECHAT_APP_ID;
  const intentFilter = {
    action: 'VIEW',
    autoVerify: true,
    data: [{ scheme: 'https', host }],
    category: ['BROWSABLE', 'DEFAULT'],
  };
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: [`applinks:${host}`], scheme: wechat ? [wechat] : [] },
    android: { ...config.android, intentFilters: [intentFilter] },
    plugins: [...config.plugins, './plugins/withReleaseKey'],
  };
};
