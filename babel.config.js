module.exports = {
  presets: ['expo/internal/babel-preset'],
  // The app loads the code of its pages with `import()`. Jest can't run that by default, so tests use `require()`
  // instead.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
};
