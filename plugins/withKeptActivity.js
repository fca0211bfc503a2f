const { withAndroidManifest } = require('expo/config-plugins');

const CHANGES = [
  'density',
  'fontScale',
  'fontWeightAdjustment',
  'locale',
  'layoutDirection',
  'navigation',
  'touchscreen',
  'colorMode',
];

/**
 * By default Android replaces the app's activity when these settings change. The toolkit's album and camera never open
 * for the new one (expo/expo issue 50386), and people are back at the start page.
 */
module.exports = (config) =>
  withAndroidManifest(config, (change) => {
    const [application] = change.modResults.manifest.application;
    const { $ } = application.activity.find((one) => one.$['android:name'] === '.MainActivity');
    $['android:configChanges'] = [...new Set([...$['android:configChanges'].split('|'), ...CHANGES])].join('|');
    return change;
  });
