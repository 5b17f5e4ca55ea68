const { withAndroidManifest } = require('expo/config-plugins');
const {
  withFacebookAppIdString,
  withFacebookManifest,
} = require('react-native-fbsdk-next/plugin/build/withFacebookAndroid');

const provider = {
  $: { 'android:name': 'com.facebook.internal.FacebookInitProvider', 'tools:node': 'remove' },
};

// It starts the library together with the app, to ask Facebook for settings that nobody needs without that login.
const withoutStart = (config) =>
  withAndroidManifest(config, (mod) => {
    const [application] = mod.modResults.manifest.application;
    application.provider = [...(application.provider ?? []), provider];
    return mod;
  });

// The library's own plugin would change iPhones, too, which have no such login: package.json leaves the library out there.
module.exports = (config, { appID, clientToken }) => {
  if (!appID) return withoutStart(config);
  const settings = {
    appID,
    clientToken,
    displayName: config.name,
    scheme: `fb${appID}`,
    isAutoInitEnabled: false,
    autoLogAppEventsEnabled: false,
    advertiserIDCollectionEnabled: false,
  };
  return withFacebookManifest(withFacebookAppIdString(config, settings), settings);
};
