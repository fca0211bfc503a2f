/** Expo's own configuration, and on phones constants that follow the display. In browsers its measures never change. */
module.exports = (api) => {
  const platform = api.caller((caller) => caller?.platform);
  return {
    presets: ['babel-preset-expo'],
    plugins: platform === 'web' ? [] : ['./scripts/lib/measuredValues.cjs'],
  };
};
