import { readFileSync } from 'node:fs';
import js from '@eslint/js';
import angular from 'angular-eslint';
import { defineConfig } from 'eslint/config';
import typescript from 'typescript-eslint';

/** An exemption is one line with its reason: `// eslint-disable-next-line rule -- why`. */
const reasonForExemption = {
  create: (context) => ({
    Program() {
      for (const comment of context.sourceCode.ast.comments) {
        if (/^\s*eslint-disable/.test(comment.value) && !/\s--\s+\S/.test(comment.value)) {
          context.report({ loc: comment.loc, message: 'Say why: eslint-disable-next-line rule -- reason' });
        }
      }
    },
  }),
};

const project = {
  // Lint remembers what it has seen until the version of a plugin changes.
  meta: { name: 'project', version: readFileSync(import.meta.filename, 'utf8') },
  rules: { 'reason-for-exemption': reasonForExemption },
};

export default defineConfig(
  { ignores: ['dist/', '.data/', '.angular/'] },
  { linterOptions: { reportUnusedDisableDirectives: 'error', reportUnusedInlineConfigs: 'error' } },
  {
    files: ['**/*.{ts,tsx}'],
    extends: [js.configs.recommended, typescript.configs.recommended, angular.configs.tsRecommended],
    plugins: { project },
    processor: angular.processInlineTemplates,
    rules: {
      'project/reason-for-exemption': 'error',
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'no-console': ['error', { allow: ['warn', 'error'] }],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'CallExpression[callee.property.name="subscribe"] CallExpression[callee.property.name="subscribe"]',
          message: 'No subscription inside a subscription: use switchMap and its like.',
        },
        {
          selector: 'ObjectExpression > SpreadElement > ObjectExpression',
          message: 'Write these properties out: in here, the compiler finds no wrong names.',
        },
        {
          selector: 'CallExpression[callee.name="toDateTime"] > NewExpression[callee.name="Date"][arguments.length=0]',
          message: "It is that day in the browser's zone: toDateTime() knows the account's.",
        },
      ],
      '@angular-eslint/no-empty-lifecycle-method': 'off',
      // The names of the kit's attributes are part of its design.
      '@angular-eslint/no-input-rename': 'off',
      '@angular-eslint/no-output-rename': 'off',
      '@angular-eslint/no-output-on-prefix': 'off',
      '@angular-eslint/prefer-on-push-component-change-detection': 'error',
      '@angular-eslint/prefer-output-emitter-ref': 'error',
      '@angular-eslint/prefer-signals': 'error',
      // Without `type`, importing a name for its type alone loads the whole file, and may close a ring.
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports', disallowTypeAnnotations: false }],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true }],
    },
  },
  { files: ['{local-api,tools,e2e}/**/*.ts'], rules: { 'no-console': 'off' } },
  {
    files: ['app/**/*.html'],
    ignores: ['**/*.spec.ts/**'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    plugins: { project },
    rules: {
      'project/reason-for-exemption': 'error',
      '@angular-eslint/template/i18n': ['error', { checkAttributes: false, checkId: false }],
      'no-restricted-syntax': [
        'error',
        {
          selector: ':has(> [name="label"]) > TextAttribute[name="placeholder"][value=/^(Choose|Enter|Select|Type in|Type your)\\b/]',
          message: 'The label says that already. Leave it out: selects show "Choose…" by themselves.',
        },
      ],
      // The kit's own directive of that name knows when to leave the focus alone.
      '@angular-eslint/template/no-autofocus': 'off',
      // Without one, a button sends the form that it ever comes to stand in. These bring theirs along.
      '@angular-eslint/template/button-has-type': [
        'error',
        { ignoreWithDirectives: ['authSocialBtn', 'btnClose', 'headerPageOrder', 'notifyCloseBtn', 'tableToggleSizeBtn', 'tagBtnRemove'] },
      ],
      // These buttons bring their content along.
      '@angular-eslint/template/elements-content': [
        'error',
        {
          allowList: [
            'btnClose',
            'menuBtn',
            'menuBtnIcon',
            'notifyCloseBtn',
            'pageViewBackBtn',
            'tableIconMenuBtnIcon',
            'tagBtnRemove',
            'tooltip',
          ],
        },
      ],
    },
  },
  {
    // Demonstration pages are for ourselves and stay untranslated.
    files: ['**/*guideline*/**/*.html', '**/*.guideline.html'],
    rules: { '@angular-eslint/template/i18n': 'off' },
  },
);
