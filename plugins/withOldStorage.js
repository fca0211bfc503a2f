const { withAndroidManifest } = require('expo/config-plugins');

const WRITE = 'android.permission.WRITE_EXTERNAL_STORAGE';

/** From Android 11 on everybody may save pictures: the system would ask its user for nothing. */
module.exports = (config) =>
  withAndroidManifest(config, (change) => {
    const { manifest } = change.modResults;
    const others = (manifest['uses-permission'] ?? []).filter(({ $ }) => $['android:name'] !== WRITE);
    const limited = { 'android:name': WRITE, 'android:maxSdkVersion': '29', 'tools:replace': 'android:maxSdkVersion' };
    manifest['uses-permission'] = [...others, { $: limited }];
    return change;
  });
