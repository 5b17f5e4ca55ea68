const path = require('node:path');
const config = require('expo/metro-config').getDefaultConfig(__dirname);

// The logs of a release build name the blocs and events by their classes.
config.transformer.minifierConfig.keep_classnames = true;

// A release without settings of its own would look for its back end at made-up addresses.
if (process.argv.includes('export:embed') && !process.env.DEPLOYMENT_SETTINGS) {
  throw new Error('DEPLOYMENT_SETTINGS names no settings: see docs/releases.md');
}

// A build takes its hosts and keys from the file that DEPLOYMENT_SETTINGS names. A path of its
// own, rather than environment variables in the code, keeps the bundler's cache honest.
// APP_ENTRY bundles another program in the same way, for comparisons.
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
