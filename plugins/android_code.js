const { copyFileSync } = require('node:fs');
const path = require('node:path');
const { withMainActivity, withMainApplication } = require('expo/config-plugins');
const changeCode = require('./change_code');

const onCreate = 'override fun onCreate(savedInstanceState: Bundle?) {';
const loadCall = 'loadReactNative(this)';
const packagesMarker = '// add(MyReactNativePackage())';

/** Copies one of the files in `plugins/android` into the generated project. */
const copyFile = (file, { modResults }) =>
  copyFileSync(`${__dirname}/android/${file}`, path.join(path.dirname(modResults.path), file));

const withLinksFollowedOnce = (config) =>
  withMainActivity(config, (mod) => {
    copyFile('LinkActivity.kt', mod);
    changeCode(mod, ': ReactActivity()', ': LinkActivity()');
    changeCode(mod, onCreate, `${onCreate}\n    forgetFollowedLink(savedInstanceState)`);
    return mod;
  });

const withOrdersSentOnce = (config) =>
  withMainApplication(config, (mod) => {
    copyFile('OnceOnly.kt', mod);
    changeCode(mod, loadCall, `sendChangesOnceOnly(this)\n    ${loadCall}`);
    return mod;
  });

const withRestrictedWebPages = (config) =>
  withMainApplication(config, (mod) => {
    copyFile('WebPages.kt', mod);
    changeCode(mod, packagesMarker, 'add(WebPages())');
    return mod;
  });

module.exports = (config) =>
  withRestrictedWebPages(withOrdersSentOnce(withLinksFollowedOnce(config)));
