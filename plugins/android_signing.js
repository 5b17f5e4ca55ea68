const { withAppBuildGradle } = require('expo/config-plugins');

/** Gradle merges this block with the one in the generated file. The passwords stay in the signing file. */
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

// Without a signing file, a release can only be used for testing. App stores refuse it.
module.exports = (config, file) =>
  file
    ? withAppBuildGradle(config, (mod) => {
        mod.modResults.contents += signWith(file);
        return mod;
      })
    : config;
