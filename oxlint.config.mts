import { defineConfig } from 'oxlint';
import type { OxlintOverride } from 'oxlint';

/** The folders of `consumer_app`, from the top down. Each may import from its own layer and from those below. */
const layers = [
  ['testing'],
  ['pages', 'tabs'],
  ['widgets'],
  ['routes'],
  ['blocs'],
  ['services'],
  ['model', 'strings', 'images'],
  ['shared', 'platform'],
];

/** For each folder, the higher folders from which it may import, too. */
const exceptions: Record<string, string[] | undefined> = {
  // Routes load the code of a page when it first opens.
  routes: ['pages', 'widgets'],
  // Services send events to blocs.
  services: ['blocs'],
  // Records format their own texts.
  model: ['services'],
  // Colours and links refer to wine styles and subscriptions.
  shared: ['model'],
};

const importRules = layers.flatMap((layer, index) =>
  layer.map((folder): OxlintOverride => {
    const above = layers.slice(0, index).flat();
    const forbidden = above.filter((other) => !exceptions[folder]?.includes(other));
    const group = forbidden.map((other) => `**/${other}/**`);
    const message = 'Imports lead downwards. Hand in what is needed from above at the start.';
    return {
      files: [`consumer_app/${folder}/**`],
      excludeFiles: ['**/*.test.*'],
      rules: { 'eslint/no-restricted-imports': ['error', { patterns: [{ group, message }] }] },
    };
  }),
);

export default defineConfig({
  plugins: ['typescript', 'react', 'import', 'jest', 'oxc'],
  categories: { correctness: 'error' },
  rules: {
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'eslint/no-empty-pattern': ['error', { allowObjectPatternsAsParameters: true }],
    'eslint/no-unused-private-class-members': 'off',
    'typescript/no-floating-promises': 'error',
    'typescript/no-misused-promises': 'error',
    'typescript/no-explicit-any': 'error',
    'import/no-cycle': ['error', { ignoreTypes: false }],
  },
  ignorePatterns: ['dist'],
  overrides: [
    {
      files: ['consumer_app/**'],
      rules: {
        'eslint/no-restricted-properties': [
          'error',
          {
            property: 'toSorted',
            message: 'Phones lack it. Sort a copy: [...list].sort(compare).',
          },
          {
            object: 'Date',
            property: 'parse',
            message: 'On phones it reads ISO texts only. Read dates with shared/date_text.',
          },
        ],
      },
    },
    ...importRules,
  ],
});
