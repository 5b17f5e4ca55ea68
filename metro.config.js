const path = require('node:path');
const config = require('expo/metro-config').getDefaultConfig(__dirname);

// The logs of a release build name the blocs and events by their classes.
config.transformer.minifierConfig.keep_classnames = true;

// A build takes its hosts and keys from the file that DEPLOYMENT_SETTINGS names. A path of its
// own, rather than environment variables in the code, keeps the bundler's cache honest.
const settings = process.env.DEPLOYMENT_SETTINGS;
if (settings) {
  const filePath = path.resolve(__dirname, settings);
  config.resolver.resolveRequest = (context, moduleName, platform) =>
    moduleName.endsWith('/config/deployment.json')
      ? { type: 'sourceFile', filePath }
      : context.resolveRequest(context, moduleName, platform);
}

module.exports = config;
