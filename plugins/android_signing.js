const { withAppBuildGradle } = require('expo/config-plugins');

/** A later block adds to what the project says before. The passwords stay in the file. */
const signWith = (file) => `

android {
    signingConfigs {
        release {
            def details = new File('${file}')
            def signing = new Properties()
            details.withInputStream { signing.load(it) }
            storeFile details.toPath().resolveSibling(signing.storeFile).toFile()
            storePassword signing.storePassword
            keyAlias signing.keyAlias
            keyPassword signing.keyPassword
        }
    }
    buildTypes.release.signingConfig = signingConfigs.release
}
`;

// Without a key of its own, a release is signed for trying it out, and no store takes it.
module.exports = (config, file) =>
  file
    ? withAppBuildGradle(config, (mod) => {
        mod.modResults.contents += signWith(file);
        return mod;
      })
    : config;
