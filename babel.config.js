module.exports = {
  presets: ['expo/internal/babel-preset'],
  // Translates `import()`, with which the app loads the code of its pages. Jest can't run it without a bundler.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
};
