const { copyFileSync } = require('node:fs');
const path = require('node:path');
const { withMainActivity, withMainApplication } = require('expo/config-plugins');
const changeCode = require('./change_code');

const start = 'override fun onCreate(savedInstanceState: Bundle?) {';
const loading = 'loadReactNative(this)';
const packagesOfOurs = '// add(MyReactNativePackage())';

/** Copies one of the files in `plugins/android` into the generated project. */
const add = (file, { modResults }) =>
  copyFileSync(`${__dirname}/android/${file}`, path.join(path.dirname(modResults.path), file));

const withLinksFollowedOnce = (config) =>
  withMainActivity(config, (mod) => {
    add('LinkActivity.kt', mod);
    changeCode(mod, ': ReactActivity()', ': LinkActivity()');
    changeCode(mod, start, `${start}\n    forgetFollowedLink(savedInstanceState)`);
    return mod;
  });

const withOrdersSentOnce = (config) =>
  withMainApplication(config, (mod) => {
    add('OnceOnly.kt', mod);
    changeCode(mod, loading, `sendChangesOnceOnly(this)\n    ${loading}`);
    return mod;
  });

const withPagesKeptIn = (config) =>
  withMainApplication(config, (mod) => {
    add('WebPages.kt', mod);
    changeCode(mod, packagesOfOurs, 'add(WebPages())');
    return mod;
  });

module.exports = (config) => withPagesKeptIn(withOrdersSentOnce(withLinksFollowedOnce(config)));
