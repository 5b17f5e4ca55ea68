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

// Prevents iOS from caching responses, which the next customer could then get. JavaScript code can't turn the cache
// off. This configuration replaces the library's own, so it repeats the library's cookie policy.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    changeCode(mod, delegateLine, disableCache + delegateLine);
    return mod;
  });
