module.exports = {
  presets: ['expo/internal/babel-preset'],
  // Pages are loaded with `import()`. Jest runs without a bundler, so it needs this plugin for them.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
};
