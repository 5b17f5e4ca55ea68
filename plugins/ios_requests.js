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

// iPhones keep replies, and would give them to the next customer, too. The app's code has no say in that. Cookies are
// taken as they are without this.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    changeCode(mod, start, askTheServer + start);
    return mod;
  });
