const { withAppDelegate } = require('expo/config-plugins');
const changeCode = require('./change_code');

const end = 'return super.application(application, didFinishLaunchingWithOptions';

// The Firebase library's own plugin finds no place for this call in the current app delegate.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    changeCode(mod, end, `FirebaseApp.configure()\n    ${end}`);
    return mod;
  });
