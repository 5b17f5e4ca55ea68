const { withAndroidManifest } = require('expo/config-plugins');
const {
  withFacebookAppIdString,
  withFacebookManifest,
} = require('react-native-fbsdk-next/plugin/build/withFacebookAndroid');

const provider = {
  $: { 'android:name': 'com.facebook.internal.FacebookInitProvider', 'tools:node': 'remove' },
};

// For builds without a Facebook login. Removes the provider that starts the Facebook library at launch, which would
// contact Facebook.
const withoutStart = (config) =>
  withAndroidManifest(config, (mod) => {
    const [application] = mod.modResults.manifest.application;
    application.provider = [...(application.provider ?? []), provider];
    return mod;
  });

// The library's own plugin would also change the iOS project. There is no Facebook login on iOS, where package.json
// excludes the library.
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
