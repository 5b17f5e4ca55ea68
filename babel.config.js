module.exports = {
  presets: ['expo/internal/babel-preset'],
  // The app loads the code of its pages with `import()`. Jest can't run that without a bundler, so this plugin
  // translates it.
  env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
};
