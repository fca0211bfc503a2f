const { withAndroidManifest } = require('expo/config-plugins');

/** What the phone keeps goes into no backup, even where an SDK's own manifest allows it. */
module.exports = (config) =>
  withAndroidManifest(config, (change) => {
    const [application] = change.modResults.manifest.application;
    Object.assign(application.$, { 'android:allowBackup': 'false', 'tools:replace': 'android:allowBackup' });
    return change;
  });
