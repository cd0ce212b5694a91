/*
 * Sets the lint rules for the whole project as a list of entries, each for the files that its
 * patterns match. A file gets the rules of all entries that match it, with later ones winning: a
 * server file has the general TypeScript rules, those that need type information and the project's
 * own layer rules, while its spec goes without the last.
 */
import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';
import layers from './scripts/lint-rules.js';

/**
 * The processor in the first entry hands templates written inside components on as HTML, so the
 * entry for HTML files covers them too.
 */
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
    files: ['{src,server,e2e,scripts}/**/*.ts'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@typescript-eslint/no-floating-promises': [
        'error',
        // The runner of the browser walks waits for its tests itself.
        {
          allowForKnownSafeCalls: [
            { from: 'package', package: 'node:test', name: ['test', 'describe'] },
          ],
        },
      ],
    },
  },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
  },
  {
    files: ['src/**/*.ts', 'server/**/*.ts'],
    ignores: ['**/*.spec.ts', '**/testing/**'],
    plugins: { layers },
    rules: {
      'layers/import-direction': 'error',
      'layers/no-cycles': 'error',
      'layers/own-rows-only': 'error',
      'layers/own-company-only': 'error',
    },
  },
);
