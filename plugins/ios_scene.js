const { withInfoPlist } = require('expo/config-plugins');

// The generated name of this class begins with the module's name, but the class is registered without it. If iOS
// doesn't find the class, the screen stays blank.
module.exports = (config) =>
  withInfoPlist(config, (mod) => {
    const { UISceneConfigurations: scenes } = mod.modResults.UIApplicationSceneManifest;
    scenes.UIWindowSceneSessionRoleApplication[0].UISceneDelegateClassName = 'SceneDelegate';
    return mod;
  });
