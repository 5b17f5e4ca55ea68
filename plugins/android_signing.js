const { withAppBuildGradle } = require('expo/config-plugins');

/**
 * Returns code for the end of the app's `build.gradle`, which signs releases. The passwords stay in the signing file,
 * which Gradle reads during the build.
 */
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

// Signs releases with the key that the signing file names. Without that file, releases can only be used for testing:
// app stores refuse them.
module.exports = (config, file) =>
  file
    ? withAppBuildGradle(config, (mod) => {
        mod.modResults.contents += signWith(file);
        return mod;
      })
    : config;
