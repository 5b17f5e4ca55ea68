const { withAndroidManifest } = require('expo/config-plugins');

const provider = {
  $: { 'android:name': 'com.facebook.internal.FacebookInitProvider', 'tools:node': 'remove' },
};

// It starts the library together with the app, to ask Facebook for settings that nobody needs without that login.
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const [application] = mod.modResults.manifest.application;
    application.provider = [...(application.provider ?? []), provider];
    return mod;
  });
