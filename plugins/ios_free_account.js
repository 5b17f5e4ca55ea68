const { withEntitlementsPlist, withXcodeProject } = require('expo/config-plugins');

const identifier = 'PRODUCT_BUNDLE_IDENTIFIER';

// Appends the developer's team to the app's identifier in builds for iPhones. Apple reserves an identifier forever for
// the first team that uses it. The original one must stay free for the company's releases.
const withTeamInIdentifier = (config) =>
  withXcodeProject(config, (mod) => {
    const configurations = Object.values(mod.modResults.pbxXCBuildConfigurationSection());
    for (const { buildSettings } of configurations) {
      if (buildSettings?.[identifier]) {
        buildSettings[`"${identifier}[sdk=iphoneos*]"`] =
          `"${config.ios.bundleIdentifier}$(DEVELOPMENT_TEAM)"`;
      }
    }
    return mod;
  });

// Removes the entitlement for push messages: with it, Apple's free developer accounts can't sign the app.
const withoutPushMessages = (config) =>
  withEntitlementsPlist(config, (mod) => {
    delete mod.modResults['aps-environment'];
    return mod;
  });

module.exports = (config) => withTeamInIdentifier(withoutPushMessages(config));
