const { withEntitlementsPlist } = require('expo/config-plugins');

// Apple's free developer accounts can't sign an app that receives push messages.
module.exports = (config) =>
  withEntitlementsPlist(config, (mod) => {
    delete mod.modResults['aps-environment'];
    return mod;
  });
