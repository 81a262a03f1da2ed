/*
 * Puts together the lint rules for the whole program. Two categories of built-in rules count as
 * errors, a list of single rules is added to them or switched off, and overrides then change this
 * for certain folders. The app's own rules come from the tools folder: a plugin brings rules such
 * as the one on restricted paths, and the imported pieces are overrides that say where rules
 * apply.
 */
import { join } from 'node:path';
import { defineConfig } from 'oxlint';
import { layerRules } from './tools/lint/layers.ts';
import { phoneRules } from './tools/lint/phoneRules.ts';
import { scrollRules } from './tools/lint/scrollRules.ts';
import { sharedPiecesRule } from './tools/lint/sharedPieces.ts';

export default defineConfig({
  plugins: ['typescript', 'import', 'react', 'unicorn', 'oxc'],
  jsPlugins: [join(import.meta.dirname, 'tools/lint/appRules.ts')],
  categories: { correctness: 'error', suspicious: 'error' },
  ignorePatterns: ['app/resources/images/index.ts'],
  rules: {
    'app/no-restricted-paths': 'error',
    'import/no-default-export': 'error',
    'typescript/consistent-type-imports': ['error', { disallowTypeAnnotations: false }],
    'typescript/no-explicit-any': 'error',
    'typescript/no-floating-promises': 'error',
    'typescript/no-misused-promises': 'error',

    'eslint/no-shadow': 'off',
    'eslint/no-underscore-dangle': 'off',
    'import/no-unassigned-import': 'off',
    'react/react-in-jsx-scope': 'off',
    'react/static-components': 'off',
    'typescript/consistent-return': 'off',
    'typescript/no-base-to-string': 'off',
    'typescript/no-meaningless-void-operator': 'off',
    'typescript/no-unnecessary-type-parameters': 'off',
    'typescript/no-unsafe-class-instance-assignment': 'off',
    'typescript/no-unsafe-declaration-merging': 'off',
    'typescript/no-unsafe-type-assertion': 'off',
    'typescript/restrict-template-expressions': 'off',
    'unicorn/consistent-function-scoping': 'off',
    'unicorn/no-array-reverse': 'off',
    'unicorn/no-array-sort': 'off',
    'unicorn/no-useless-spread': 'off',
    'unicorn/prefer-add-event-listener': 'off',
  },
  overrides: [
    {
      files: ['simulator/jest/**', '*.config.mts'],
      rules: { 'import/no-default-export': 'off', 'eslint/preserve-caught-error': 'off' },
    },
    {
      // What the server has left out would be read as "undefined".
      files: ['app/**'],
      rules: {
        'typescript/restrict-template-expressions': [
          'error',
          { allowAny: true, allowBoolean: true, allowNullish: false, allowNumber: true },
        ],
      },
    },
    { files: ['**/*.test.ts', '**/*.test.tsx'], rules: { 'typescript/restrict-template-expressions': 'off' } },
    ...layerRules,
    phoneRules,
    scrollRules,
    sharedPiecesRule,
  ],
});
