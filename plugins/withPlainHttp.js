const { withAndroidManifest } = require('expo/config-plugins');

/** Android's release builds refuse http, by which a sandbox is reached. */
module.exports = (config) =>
  withAndroidManifest(config, (change) => {
    const [application] = change.modResults.manifest.application;
    application.$['android:usesCleartextTraffic'] = 'true';
    return change;
  });
