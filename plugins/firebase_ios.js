const { withAppDelegate } = require('expo/config-plugins');
const changeCode = require('./change_code');

const returnStatement = 'return super.application(application, didFinishLaunchingWithOptions';

// Starts Firebase when the app launches. The library's own plugin can't add this call to the current AppDelegate.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    changeCode(mod, returnStatement, `FirebaseApp.configure()\n    ${returnStatement}`);
    return mod;
  });
