const { withInfoPlist } = require('expo/config-plugins');

// What is generated puts the module's name in front of the class, which goes by its own name alone. An iPhone that does
// not find it shows nothing.
module.exports = (config) =>
  withInfoPlist(config, (mod) => {
    const { UISceneConfigurations: scenes } = mod.modResults.UIApplicationSceneManifest;
    scenes.UIWindowSceneSessionRoleApplication[0].UISceneDelegateClassName = 'SceneDelegate';
    return mod;
  });
