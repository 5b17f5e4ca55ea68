const { withInfoPlist } = require('expo/config-plugins');

// Corrects the class name of the scene delegate. With the generated name, which begins with the module's name, iOS
// doesn't find the class, and the screen stays blank.
module.exports = (config) =>
  withInfoPlist(config, (mod) => {
    const { UISceneConfigurations: scenes } = mod.modResults.UIApplicationSceneManifest;
    scenes.UIWindowSceneSessionRoleApplication[0].UISceneDelegateClassName = 'SceneDelegate';
    return mod;
  });
