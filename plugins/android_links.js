const { withAndroidManifest } = require('expo/config-plugins');

const view = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

// On Android, an app can only check whether a URL can be opened if the manifest lists the URL's scheme.
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const [queries = {}] = manifest.queries ?? [];
    const schemes = ['http', 'mailto', 'tel', 'sms'].map(view);
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...schemes] }];
    return mod;
  });
