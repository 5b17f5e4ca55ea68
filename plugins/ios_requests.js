const { withAppDelegate } = require('expo/config-plugins');
const changeCode = require('./change_code');

const start = '    let delegate = ReactNativeDelegate()\n';

const askTheServer = `    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let configuration = URLSessionConfiguration.default
      configuration.urlCache = nil
      configuration.httpCookieAcceptPolicy = .always
      return configuration
    }
`;

// Turns off the cache of iOS for responses, which could return them to the next customer. JavaScript code can't do
// that. The cookie policy is the same as without this change.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    changeCode(mod, start, askTheServer + start);
    return mod;
  });
