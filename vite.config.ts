/// <reference types="vitest/config" />
import { readdirSync } from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import { resolve } from 'node:path';
import angular from '@analogjs/vite-plugin-angular';
import { type Plugin, defaultClientConditions, defineConfig } from 'vite';
import { cutIcons } from './tools/build/cut-icons.ts';
import { earlyPage } from './tools/build/early-page.ts';
import { fewFiles } from './tools/build/few-files.ts';
import { mapStyle } from './tools/build/map-style.ts';
import { pdfFiles } from './tools/build/pdf-files.ts';
import { silentIcons } from './tools/build/silent-icons.ts';
import { freshWorkers } from './tools/fresh-worker.ts';

const here = import.meta.dirname;
const pages = readdirSync(resolve(here, 'pages')).filter((file) => file.endsWith('.html'));

/** `--maxWorkers` reaches projects only where the configuration says nothing. */
const isToldWorkers = process.argv.some((argument) => argument.startsWith('--maxWorkers'));

/**
 * Angular's packages tell the members of their modules for compilers that run in the browser. The build plugin keeps them for these,
 * and with them every directive and pipe that nobody uses.
 */
const leanModules: Plugin = {
  name: 'lean-modules',
  apply: 'build',
  enforce: 'pre',
  transform: {
    filter: { id: /fesm2022/, code: 'ɵɵngDeclareNgModule' },
    handler: (code) =>
      code.replace(/ɵɵngDeclareNgModule\(\{[^}]*\}\)/g, (module) => module.replace(/,\s*(declarations|imports|exports): \[[^\]]*\]/g, '')),
  },
};

export default defineConfig(({ command, mode }) => ({
  root: here,
  appType: 'custom',
  resolve: {
    mainFields: ['module'],
    tsconfigPaths: true,
    // RxJS brings code for old browsers too, and more of it.
    ...(command === 'build' && { conditions: ['es2015', ...defaultClientConditions] }),
  },
  // Found only once they are asked for, they would load the page anew.
  optimizeDeps: {
    include: ['bigger-picture', 'interactjs', 'pdfjs-dist/legacy/build/pdf.mjs', 'pusher-js/worker', 'pusher-js/dist/web/pusher.js'],
  },
  build: {
    outDir: resolve(here, 'dist'),
    emptyOutDir: true,
    target: 'es2022',
    reportCompressedSize: false,
    rolldownOptions: {
      input: pages.map((page) => resolve(here, 'pages', page)),
      checks: { pluginTimings: false },
    },
  },
  // Tabs share a worker by its address, also across releases.
  worker: { format: 'es', rolldownOptions: { output: { entryFileNames: 'workers/[name].js' } } },
  plugins: [
    cutIcons,
    silentIcons,
    fewFiles(),
    earlyPage,
    pdfFiles,
    mapStyle,
    leanModules,
    angular({
      tsconfig: resolve(here, mode === 'test' ? 'tsconfig.spec.json' : 'tsconfig.app.json'),
      // The release is compiled, and its templates are checked, by Angular's own compiler.
      fastCompile: command === 'serve' || mode === 'test',
      disableTypeChecking: false,
    }),
  ],
  test: {
    globals: true,
    silent: 'passed-only',
    reporters: ['dot'],
    // Loading Angular anew for each file would take longer than its tests: the setup cleans up between them.
    pool: freshWorkers,
    isolate: false,
    execArgv: ['--import', resolve(here, 'tools/test-clock.mjs')],
    // Each does that loading once more: eight take half as much work again as three. One alone would get all files at once, and be full.
    maxWorkers: isToldWorkers ? undefined : Math.max(2, Math.floor(Math.min(4, availableParallelism() / 2, totalmem() / 5e9))),
    // A screen that is opened by its address loads its code within the test.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    // As in the page: what the API host refuses, the interceptors tell the user, and whoever has asked needn't catch it.
    onUnhandledError: ({ name }) => name !== 'HttpErrorResponse',
    projects: [
      {
        extends: true,
        test: {
          name: 'client',
          environment: 'jsdom',
          setupFiles: ['tools/test-setup.ts'],
          include: ['{app,legacy,frontend,workers,pages,website,widgets}/**/*.spec.{ts,tsx}'],
          // Else the router's outlets would have another copy of its core than the application.
          server: { deps: { inline: [/@uirouter/] } },
          // Screens are tested in front of the local API, which needs more of it than a browser has.
          alias: { ws: resolve(here, 'node_modules/ws/wrapper.mjs') },
        },
      },
      { extends: true, test: { name: 'node', include: ['{local-api,tools}/**/*.spec.ts'] } },
    ],
  },
}));
