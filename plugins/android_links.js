const { withAndroidManifest } = require('expo/config-plugins');

const view = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

// Android tells an app whether an address can be opened only for the schemes that it names.
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const [queries = {}] = manifest.queries ?? [];
    const schemes = ['http', 'mailto', 'tel', 'sms'].map(view);
    manifest.queries = [{ ...queries, intent: [...(queries.intent ?? []), ...schemes] }];
    return mod;
  });
