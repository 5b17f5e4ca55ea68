module.exports = {
  presets: ['expo/internal/babel-preset'],
  // Jest runs without a bundler, so it needs this plugin for pages that are loaded with `import()`.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
};
