const { withAndroidManifest } = require('expo/config-plugins');

const viewIntent = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

// Lets the app check whether a link can be opened. Android finds no app for URL schemes that the manifest lacks.
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const [queries = {}] = manifest.queries ?? [];
    const intents = ['http', 'mailto', 'tel', 'sms'].map(viewIntent);
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...intents] }];
    return mod;
  });
