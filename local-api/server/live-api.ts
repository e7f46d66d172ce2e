import { join } from 'node:path';
import { createServer, createServerModuleRunner } from 'vite';
import type { Api } from '../core/api';
import type { DataFolder } from '../core/data';

const folder = join(import.meta.dirname, '..');

/**
 * The local API as its files stand now: when one changes, the next request meets the new code.
 * The process and all data live on, and code that can't be loaded leaves the last one at work.
 */
export async function liveApi(data: DataFolder): Promise<() => Api> {
  const vite = await createServer({
    root: folder,
    configFile: false,
    appType: 'custom',
    logLevel: 'error',
    resolve: { tsconfigPaths: true },
    optimizeDeps: { noDiscovery: true },
    server: { middlewareMode: true, ws: false },
  });
  const runner = createServerModuleRunner(vite.environments.ssr, { hmr: false });
  const build = async (): Promise<Api> => {
    runner.clearCache();
    const { start } = await runner.import<typeof import('../core/start')>(join(folder, 'core/start.ts'));
    return start((file) => runner.import(file), data);
  };

  // As the release loads it: compiled files are kept between runs. The first change brings Vite's copy.
  const { start } = await import('../core/start');
  let api = await start((file) => import(file), data);
  let building = Promise.resolve();
  let waiting = false;
  vite.watcher.on('all', () => {
    if (waiting) return;
    waiting = true;
    building = building.then(async () => {
      // One save often touches several files.
      await new Promise((resolve) => setTimeout(resolve, 100));
      waiting = false;
      api = await build().catch((error) => {
        console.error('[local API] The change was not taken over:', error);
        return api;
      });
    });
  });
  return () => api;
}
