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

// iOS caches responses, and would return them to the next customer, too. JavaScript code can't prevent this. The cookie
// policy is the same as without this change.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    changeCode(mod, start, askTheServer + start);
    return mod;
  });
