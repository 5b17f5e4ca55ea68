process.env.EXPO_OS = 'android';

const esmPackages = '@shopify/flash-list|@noble/hashes';
// Outside of `platform`, tests use the `.fake` files of its modules, which simulate the device.
const platformFakes = { '^(\\.{1,2}/(?:.+/)?platform/[a-z_]+)$': '$1.fake' };

module.exports = {
  // The time limit for each test: a minute, because machines that also run other builds can be slow.
  testTimeout: 60_000,
  projects: [
    {
      displayName: 'logic',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{consumer_app,local_backend}/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': '@sucrase/jest-plugin' },
      transformIgnorePatterns: [`/node_modules/(?!(${esmPackages})/)`],
      moduleNameMapper: {
        ...platformFakes,
        // Tests of logic render nothing, but the real navigator needs rendered views. So replace it by its `.fake`
        // file.
        '^(.+/navigation/page_navigator)$': '$1.fake',
      },
      setupFiles: ['./jest.globals.js'],
    },
    {
      displayName: 'screens',
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/consumer_app/**/*.test.tsx'],
      setupFiles: ['./jest.setup.js'],
      fakeTimers: { enableGlobally: true },
      transform: {
        '/node_modules/(?!(react-native|@react-native.*|react-native-(gesture-handler|web)|@expo/vector-icons)/).+\\.js$':
          '@sucrase/jest-plugin',
      },
      transformIgnorePatterns: [
        `/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|standard-navigation|${esmPackages}))`,
      ],
      moduleNameMapper: platformFakes,
    },
  ],
};
