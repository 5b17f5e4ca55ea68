const { withEntitlementsPlist } = require('expo/config-plugins');

// Removes the entitlement for push messages: with it, Apple's free developer accounts can't sign the app.
module.exports = (config) =>
  withEntitlementsPlist(config, (mod) => {
    delete mod.modResults['aps-environment'];
    return mod;
  });
