/**
 * What a build for the real platform adds to `app.json`: the site whose https links open the app, WeChat's way back. One
 * for the sandbox adds the way there.
 */
module.exports = ({ config }) => {
  if (process.env.EXPO_PUBLIC_ENV === 'sandbox')
    return { ...config, plugins: [...config.plugins, './plugins/withPlainHttp'] };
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
  };
};
