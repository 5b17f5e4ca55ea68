const { existsSync, readFileSync } = require('node:fs');
const path = require('node:path');

const ifPresent = (file) =>
  existsSync(`${__dirname}/${file}`) ? { googleServicesFile: file } : {};

const settingsFile = process.env.DEPLOYMENT_SETTINGS || 'config/deployment.json';
const { androidMapKey } = JSON.parse(readFileSync(path.resolve(__dirname, settingsFile), 'utf8'));

// Each deployment brings its own Firebase files and keys; only a native build cannot do without them.
module.exports = ({ config }) => ({
  ...config,
  ios: { ...config.ios, ...ifPresent('./config/GoogleService-Info.plist') },
  android: { ...config.android, ...ifPresent('./config/google-services.json') },
  plugins: [
    ...config.plugins,
    ['react-native-maps', androidMapKey ? { androidGoogleMapsApiKey: androidMapKey } : {}],
  ],
});
