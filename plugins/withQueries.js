const { withAndroidManifest } = require('expo/config-plugins');

/** Android tells whether another app is there only to builds that name its link scheme. */
module.exports = (config, { schemes }) =>
  withAndroidManifest(config, (change) => {
    const { manifest } = change.modResults;
    const intent = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    const [queries = {}] = manifest.queries ?? [];
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intent] }];
    return change;
  });
