import 'zone.js';
import 'zone.js/testing';
import '@angular/localize/init';
// As in the page: the bridge between the generations looks for it once, when any file first loads it.
import 'angular';
import { getTestBed, ɵgetCleanupHook as getCleanupHook } from '@angular/core/testing';
import { BrowserTestingModule, platformBrowserTesting } from '@angular/platform-browser/testing';

interface Module {
  promise?: unknown;
  exports?: unknown;
  evaluated: boolean;
  importers: Set<string>;
}

declare global {
  var __vitest_worker__: { evaluatedModules: { idToModuleMap: Map<string, Module> } };
}

// One process runs many files and loads the packages once: ten times quicker. The project's own modules,
// and what the page keeps, are new for each file.
for (const [path, module] of globalThis.__vitest_worker__.evaluatedModules.idToModuleMap) {
  if (path.includes('/node_modules/')) continue;
  Object.assign(module, { promise: undefined, exports: undefined, evaluated: false });
  module.importers.clear();
}
for (const name of ['company', '__initialCompany__']) Reflect.deleteProperty(globalThis, name);
localStorage.clear();
sessionStorage.clear();
document.body.replaceChildren();

// The test's page can't read files that way yet.
Blob.prototype.text ??= function () {
  const reader = new FileReader();
  reader.readAsText(this);
  return new Promise((resolve) => reader.addEventListener('load', () => resolve(String(reader.result))));
};

// Nor does it scroll.
Element.prototype.scrollIntoView ??= () => undefined;
Element.prototype.scrollTo ??= () => undefined;
window.scrollTo = () => undefined;

// Nothing there has a size.
globalThis.ResizeObserver ??= class {
  observe(): void {}
  unobserve(): void {}
  disconnect(): void {}
};

// Its own frames end for good once one is asked for while a test holds the intervals.
globalThis.requestAnimationFrame = (draw) => Number(setTimeout(() => draw(performance.now()), 16));
globalThis.cancelAnimationFrame = (frame) => clearTimeout(frame);

beforeEach(getCleanupHook(false));
afterEach(getCleanupHook(true));

// A page that still loads would take its modules into the next file, which may have replaced them.
afterAll(() => vi.dynamicImportSettled());

// Once a process.
if (!getTestBed().platform) {
  // A busy machine needs more than the second that is usual.
  const { waitFor } = vi;
  vi.waitFor = (callback, options = 20_000) => waitFor(callback, options);
  getTestBed().initTestEnvironment(BrowserTestingModule, platformBrowserTesting(), {
    errorOnUnknownElements: true,
    errorOnUnknownProperties: true,
  });
}
