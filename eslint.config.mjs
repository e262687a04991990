import angular from 'angular-eslint';
import eslint from '@eslint/js';
import tseslint from 'typescript-eslint';

const areas = ['employeeArea', 'membership', 'dispense', 'drh', 'public'];

/** Forbids imports by a pattern on the path, written with "@app/" or relatively alike. */
const border = (files, folders, message, allowTypeImports = false) => ({
  files,
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        patterns: [{ regex: `(^@app|\\.\\.)/(${folders.join('|')})/`, message, allowTypeImports }],
      },
    ],
  },
});

export default tseslint.config(
  { ignores: ['dist', 'public', 'node_modules', '.angular', 'test-results', 'playwright-report'] },
  {
    files: ['**/*.ts'],
    extends: [
      eslint.configs.recommended,
      ...tseslint.configs.recommended,
      ...tseslint.configs.stylistic,
    ],
    rules: {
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
  },
  border(
    ['src/app/core/**/*.ts'],
    [...areas, 'login', 'shell', 'routing'],
    'The core knows no area, no page and no widget.',
  ),
  border(
    ['src/app/shell/**/*.ts'],
    [...areas, 'login', 'routing'],
    'What areas draw alike knows none of them.',
  ),
  ...[...areas, 'login'].map((area) =>
    border(
      [`src/app/${area}/**/*.ts`],
      [
        'routing',
        ...[...areas, 'login']
          .filter((other) => other !== area)
          .map((other) => `${other}(?!/.*-service$|/.*service$)`),
      ],
      'An area may use the services and types of another, never its screens.',
      true,
    ),
  ),
);
