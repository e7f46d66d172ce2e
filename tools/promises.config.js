import { resolve } from 'node:path';
import typescript from 'typescript-eslint';

/**
 * Finds a forgotten `await` in the host, which mixes plain reads with promised writes. Only types tell which is which: that takes
 * longer than all other lint, so it runs beside it.
 */
export default [
  {
    files: ['local-api/**/*.ts'],
    linterOptions: { reportUnusedDisableDirectives: 'off' },
    languageOptions: {
      parser: typescript.parser,
      parserOptions: { project: 'tsconfig.node.json', tsconfigRootDir: resolve(import.meta.dirname, '..') },
    },
    plugins: { '@typescript-eslint': typescript.plugin },
    rules: { '@typescript-eslint/no-floating-promises': 'error' },
  },
];
