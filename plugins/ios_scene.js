const { withInfoPlist } = require('expo/config-plugins');

// Corrects the name of the scene delegate, without which the screen stays blank. The generated name begins with the
// module's name, but the class is registered without it.
module.exports = (config) =>
  withInfoPlist(config, (mod) => {
    const { UISceneConfigurations: scenes } = mod.modResults.UIApplicationSceneManifest;
    scenes.UIWindowSceneSessionRoleApplication[0].UISceneDelegateClassName = 'SceneDelegate';
    return mod;
  });
