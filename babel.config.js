module.exports = {
  presets: ['expo/internal/babel-preset'],
  // Jest runs pages that are loaded with import() without a bundler.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
};
