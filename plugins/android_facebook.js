const { withAndroidManifest } = require('expo/config-plugins');
const {
  withFacebookAppIdString,
  withFacebookManifest,
} = require('react-native-fbsdk-next/plugin/build/withFacebookAndroid');

const provider = {
  $: { 'android:name': 'com.facebook.internal.FacebookInitProvider', 'tools:node': 'remove' },
};

// Prevents the Facebook library from contacting Facebook at launch. For builds without a Facebook login.
const withoutAutoInit = (config) =>
  withAndroidManifest(config, (mod) => {
    const [application] = mod.modResults.manifest.application;
    application.provider = [...(application.provider ?? []), provider];
    return mod;
  });

// Replaces the library's own plugin, which would also change the iOS project. Facebook login is only available on
// Android: package.json excludes the library on iOS.
module.exports = (config, { appID, clientToken }) => {
  if (!appID) return withoutAutoInit(config);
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
