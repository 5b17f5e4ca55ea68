const { withInfoPlist } = require('expo/config-plugins');

// Corrects the class name by which iOS looks for the scene delegate. The generated name begins with the module's name:
// iOS would find no such class, and show a blank screen.
module.exports = (config) =>
  withInfoPlist(config, (mod) => {
    const { UISceneConfigurations: scenes } = mod.modResults.UIApplicationSceneManifest;
    scenes.UIWindowSceneSessionRoleApplication[0].UISceneDelegateClassName = 'SceneDelegate';
    return mod;
  });
