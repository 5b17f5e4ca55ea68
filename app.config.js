const { existsSync } = require('node:fs');

const ifPresent = (file) =>
  existsSync(`${__dirname}/${file}`) ? { googleServicesFile: file } : {};

// Each deployment brings its own Firebase files; only a native build cannot do without them.
module.exports = ({ config }) => ({
  ...config,
  ios: { ...config.ios, ...ifPresent('./config/GoogleService-Info.plist') },
  android: { ...config.android, ...ifPresent('./config/google-services.json') },
});
