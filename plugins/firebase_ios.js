const { withAppDelegate } = require('expo/config-plugins');
const changeCode = require('./change_code');

const end = 'return super.application(application, didFinishLaunchingWithOptions';

// Starts Firebase when the app launches. The library's own plugin can't add this call to the current AppDelegate.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    changeCode(mod, end, `FirebaseApp.configure()\n    ${end}`);
    return mod;
  });
