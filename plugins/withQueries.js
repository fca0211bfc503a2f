const { withAndroidManifest } = require('expo/config-plugins');

/** Android tells whether another app is there only to builds that name its link scheme. */
module.exports = (config, { schemes }) =>
  withAndroidManifest(config, (change) => {
    const { manifest } = change.modResults;
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [...(manifest.queries ?? []), { intent }];
    return change;
  });
