process.env.EXPO_OS = 'android';

const esm = '@shopify/flash-list|@noble/hashes';
// The device's facilities are scripted in tests: each has a fake beside it.
const platformFakes = { '^(\\.{1,2}/(?:.+/)?platform/[a-z_]+)$': '$1.fake' };

module.exports = {
  // A machine that builds other things beside takes its time.
  testTimeout: 60_000,
  projects: [
    {
      displayName: 'logic',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{consumer_app,local_backend}/**/*.test.ts'],
      transform: { '\\.[jt]sx?$': '@sucrase/jest-plugin' },
      transformIgnorePatterns: [`/node_modules/(?!(${esm})/)`],
      moduleNameMapper: {
        ...platformFakes,
        // The real one needs views to navigate between.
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
        `/node_modules/(?!(react-native|@react-native|expo|@expo|@react-navigation|standard-navigation|${esm}))`,
      ],
      moduleNameMapper: platformFakes,
    },
  ],
};
