const { withAppDelegate } = require('expo/config-plugins');
const changeCode = require('./change_code');

const delegateLine = '    let delegate = ReactNativeDelegate()\n';

const disableCache = `    ExpoFetchCustomExtension.setCustomURLSessionConfigurationProvider {
      let configuration = URLSessionConfiguration.default
      configuration.urlCache = nil
      configuration.httpCookieAcceptPolicy = .always
      return configuration
    }
`;

// Turns off iOS's cache of responses, so that a customer never gets the previous customer's data. JavaScript code can't
// do this. The cookie policy is that of Expo's own configuration, which this one replaces.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    changeCode(mod, delegateLine, disableCache + delegateLine);
    return mod;
  });
