const { readFileSync } = require('node:fs');
const path = require('node:path');
const config = require('expo/metro-config').getDefaultConfig(__dirname);

// Keep class names: release builds use them in the logs of blocs and events.
config.transformer.minifierConfig.keep_classnames = true;

// The Expo command that loads this file. Gradle and Xcode run `export:embed`, but only for releases. `run:android` and
// `run:ios` build releases or development versions: NODE_ENV shows which.
const [, , command = '', ...options] = process.argv;
const isRelease =
  command === 'export:embed' || (/^run\b/.test(command) && process.env.NODE_ENV === 'production');

// The settings that every release needs. The others are for signing, or for features that a release can lack.
const requiredSettings = [
  'backEnds.UK PROD',
  'contents.UK PROD',
  'websites.UK',
  'buildNumber',
  'appStoreId',
  'wineBuyer.firstName',
  'wineBuyer.fullName',
  'wineDirector',
  'videoSite',
  'videoSiteThumbnails',
  'publicAddressEcho',
];

if (isRelease) {
  // Refuse a release without settings. It would call the example URLs in `config/deployment.json`.
  const settingsFile = process.env.DEPLOYMENT_SETTINGS;
  if (!settingsFile) {
    throw new Error('Set DEPLOYMENT_SETTINGS to a settings file: see docs/releases.md');
  }
  const firebaseFile =
    command === 'run:ios' || options.includes('ios')
      ? 'ios/TavirWines/GoogleService-Info.plist'
      : 'android/app/google-services.json';
  if (readFileSync(path.join(__dirname, firebaseFile), 'utf8').includes('NO_PROJECT')) {
    throw new Error(`${firebaseFile} is for development only: see "Building" in docs/releases.md`);
  }
  const text = readFileSync(path.resolve(__dirname, settingsFile), 'utf8');
  const settings = JSON.parse(text);
  const missing = requiredSettings.find(
    (name) => !name.split('.').reduce((value, key) => value?.[key], settings),
  );
  if (missing) throw new Error(`${settingsFile} lacks "${missing}": see docs/releases.md`);
  const [exampleHost] = /[\w.-]+\.example(?![\w.-])/i.exec(text) ?? [];
  if (exampleHost) {
    throw new Error(
      `${settingsFile} has example hosts, such as ${exampleHost}: see docs/releases.md`,
    );
  }
}

// Replace the deployment settings and the app's main file if these environment variables name other files. The app's
// code can't read the variables itself: Expo only passes on those that begin with `EXPO_PUBLIC_`.
const replacements = [
  ['/config/deployment.json', process.env.DEPLOYMENT_SETTINGS],
  ['./consumer_app/main_prod_uk', process.env.APP_ENTRY],
].filter(([, file]) => file);

if (replacements.length > 0) {
  config.resolver.resolveRequest = (context, moduleName, platform) => {
    const file = replacements.find(([ending]) => moduleName.endsWith(ending))?.[1];
    return file
      ? { type: 'sourceFile', filePath: path.resolve(__dirname, file) }
      : context.resolveRequest(context, moduleName, platform);
  };
}

module.exports = config;
