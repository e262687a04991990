/*
 * The rules that the code is checked against, as a list of entries that add up. A file gets the
 * rules of each entry whose `files` match it: one in `src/app` meets the general TypeScript rules,
 * those for Angular and the project's own `borders`. Templates written inside components are taken
 * out by the processor and checked like HTML files.
 */
import angular from 'angular-eslint';
import eslint from '@eslint/js';
import tseslint from 'typescript-eslint';
import { borders } from './scripts/borders.mjs';

/**
 * An entry with nothing but `ignores` takes files out of the checks altogether; beside other keys
 * it would limit only its own entry. In `house/borders`, `house` is the name given to the plugin
 * below.
 */
export default tseslint.config(
  { ignores: ['dist', 'public', 'node_modules', '.angular', 'test-results', 'playwright-report'] },
  // What a deployment adds has nothing to do with the checks.
  { ignores: ['src/environments/deployment.online.ts', 'phone'] },
  {
    files: ['**/*.ts'],
    extends: [
      eslint.configs.recommended,
      ...tseslint.configs.recommended,
      ...tseslint.configs.stylistic,
    ],
    languageOptions: {
      parserOptions: {
        // Types tell a forgotten `await`. These two files belong to no project of the compiler.
        projectService: {
          allowDefaultProject: ['capacitor.config.ts', 'src/environments/deployment.template.ts'],
        },
      },
    },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      '@typescript-eslint/no-empty-function': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      '@angular-eslint/component-selector': [
        'error',
        { type: 'element', prefix: ['quorvane', 'app'], style: 'kebab-case' },
      ],
      '@angular-eslint/prefer-on-push-component-change-detection': 'error',
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
    rules: {
      // Its component fills the element.
      '@angular-eslint/template/elements-content': ['error', { allowList: ['quorvaneRow'] }],
    },
  },
  {
    files: ['src/app/**/*.ts'],
    plugins: { house: { rules: { borders } } },
    rules: { 'house/borders': 'error' },
  },
);
