/** What a build for the real platform adds to `app.json`: the site whose https links open the app. */
module.exports = ({ config }) => {
  const site = process.env.EXPO_PUBLIC_UNIVERSAL_LINK;
  if (!site) return config;
  const { host } = new URL(site);
  const intentFilter = {
    action: 'VIEW',
    autoVerify: true,
    data: [{ scheme: 'https', host }],
    category: ['BROWSABLE', 'DEFAULT'],
  };
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: [`applinks:${host}`] },
    android: { ...config.android, intentFilters: [intentFilter] },
  };
};
