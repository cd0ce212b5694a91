import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';

/** Forbids imports against the direction in which the house is built. */
const only = (...group) => ({
  'no-restricted-imports': ['error', { patterns: [{ group, message: 'Imports run one way.' }] }],
});

export default defineConfig(
  globalIgnores(['dist/', 'data/', '.angular/']),
  {
    files: ['**/*.ts'],
    extends: [
      tseslint.configs.recommended,
      tseslint.configs.stylistic,
      angular.configs.tsRecommended,
    ],
    processor: angular.processInlineTemplates,
    rules: {
      // Screens are told apart by their names alone.
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          name: '@ionic/angular',
          message: 'Import its parts one by one: the whole makes the app start slowly.',
          allowTypeImports: true,
        },
      ],
    },
  },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
  },
  {
    files: ['src/app/**'],
    ignores: ['**/*.spec.ts'],
    rules: only('@screens/*', '**/screens/**', '**/server/**'),
  },
  {
    files: ['src/app/core/**'],
    ignores: ['**/*.spec.ts'],
    rules: only('@screens/*', '@app/!(core)/**', '**/server/**'),
  },
  { files: ['src/screens/**'], ignores: ['**/*.spec.ts'], rules: only('**/server/**') },
  {
    files: ['server/**'],
    ignores: ['**/*.spec.ts'],
    rules: only('@screens/*', '@app/*/service/**', '@app/*/util/**'),
  },
);
