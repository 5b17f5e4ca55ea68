const { existsSync, readFileSync } = require('node:fs');
const path = require('node:path');
const websitePaths = require('./consumer_app/shared/website_paths.json');

const settingsFile = process.env.DEPLOYMENT_SETTINGS || 'config/deployment.json';
const settings = JSON.parse(readFileSync(path.resolve(__dirname, settingsFile), 'utf8'));
/** True for builds that use the local back end. They need no account at Firebase, and no paid one at Apple. */
const isLocal = Boolean(settings.isLocal);

/**
 * Returns Expo's option for this Firebase settings file. `expo prebuild` fails if the file is missing, and names it.
 * `expo export` doesn't need the file, and would only print a warning.
 */
const firebaseFile = (name) => {
  const file = `./config/${isLocal ? 'development/' : ''}${name}`;
  const isUnused = process.argv[2] === 'export' && !existsSync(`${__dirname}/${file}`);
  return isUnused ? {} : { googleServicesFile: file };
};

const website = settings.websites?.UK;
if (!website) throw new Error(`${settingsFile} lacks "websites.UK": see docs/releases.md`);
const { hostname } = new URL(website.includes('://') ? website : `https://${website}`);

/**
 * Returns the Android filter that opens links to this path of our website in the app. In `pathPattern`, `..*` matches
 * one character or more, so a link to "/wines/" alone opens in the browser.
 */
const pathFilter = (websitePath) =>
  websitePath.endsWith('*')
    ? { pathPattern: websitePath.replace('*', '..*') }
    : { path: websitePath };

const networkUsage = {
  NSLocalNetworkUsageDescription: 'Load the app and its data from your computer.',
};

module.exports = ({ config }) => ({
  ...config,
  ios: {
    ...config.ios,
    ...firebaseFile('GoogleService-Info.plist'),
    ...(isLocal && { infoPlist: { ...config.ios.infoPlist, ...networkUsage } }),
    ...(settings.appleTeamId && { appleTeamId: settings.appleTeamId }),
    buildNumber: String(settings.buildNumber),
    // Local builds have no associated domains: with them, even a build for the simulator needs a signing certificate.
    ...(!isLocal && { associatedDomains: [`applinks:${hostname}`] }),
  },
  android: {
    ...config.android,
    ...firebaseFile('google-services.json'),
    versionCode: settings.buildNumber,
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: websitePaths.map((websitePath) => ({
          scheme: 'https',
          host: hostname,
          ...pathFilter(websitePath),
        })),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  plugins: [
    // Keep this plugin first in the list. Expo applies the changes of the first plugin last, so this one can remove the
    // entitlement that another plugin adds.
    ...(isLocal ? ['./plugins/ios_free_account'] : []),
    ...config.plugins,
    [
      './plugins/android_facebook',
      { appID: settings.facebookAppId, clientToken: settings.facebookClientToken },
    ],
    [
      'react-native-maps',
      settings.androidMapKey ? { androidGoogleMapsApiKey: settings.androidMapKey } : {},
    ],
    [
      './plugins/android_signing',
      settings.androidSigning && path.resolve(__dirname, settings.androidSigning),
    ],
  ],
});
