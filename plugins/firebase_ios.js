const { withAppDelegate } = require('expo/config-plugins');

// The Firebase library's own plugin finds no place for this call in the current app delegate.
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    const end = /^( *)return super\.application\(application, didFinishLaunchingWithOptions/m;
    if (!end.test(mod.modResults.contents)) throw new Error('No place for Firebase');
    if (!mod.modResults.contents.includes('FirebaseApp.configure()')) {
      mod.modResults.contents = mod.modResults.contents.replace(
        end,
        '$1FirebaseApp.configure()\n$&',
      );
    }
    return mod;
  });
