const { withAndroidManifest } = require('expo/config-plugins');

const viewIntent = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

// Lists the URL schemes that the app checks before it opens a link. Android finds no app for a scheme that the manifest
// doesn't list.
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const [queries = {}] = manifest.queries ?? [];
    const intents = ['http', 'mailto', 'tel', 'sms'].map(viewIntent);
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intents] }];
    return mod;
  });
