import { existsSync, rmSync } from 'node:fs';
import { type IncomingMessage, type ServerResponse, createServer } from 'node:http';
import { join } from 'node:path';
import type { Api } from './core/api';
import { DataFolder } from './core/data';
import { readHost } from './core/host';
import { fileOf } from './core/journal';
import { forward } from './core/own-host';
import { type ServePage, builtPages, livePages } from './server/page';
import { takeUpgrades } from './server/upgrades';

/**
 * The one process of the application: `app.*` is the page, `api.*` the local API, on one port.
 * `--built` serves the release from `dist/`, `--fresh` forgets what earlier runs have kept.
 */
const port = Number(process.env['PORT'] ?? 4200);
const address = `http://app.keystead.localhost:${port}`;
const folder = join(import.meta.dirname, '../.data', String(port));
const isBuilt = process.argv.includes('--built');

const data = new DataFolder(folder);
// A feature that forgets to await something must not end the application for everybody.
process.on('unhandledRejection', (error) => console.error('[local API] Nobody has awaited this:', error));

function end(reason: string): never {
  console.error(reason);
  process.exit(1);
}

const server = createServer();
server.on('error', ({ code, message }: NodeJS.ErrnoException) =>
  end(code === 'EADDRINUSE' ? `Port ${port} is in use. End the other program, or choose another port: PORT=4300 npm start` : message),
);

async function load(): Promise<[() => Api, ServePage]> {
  if (isBuilt) {
    if (!existsSync(join(import.meta.dirname, '../dist/pages/index.html'))) end('There is no release to show yet. Make one: npm run build');
    const { start } = await import('./core/start');
    const api = await start((file) => import(file), data);
    return [() => api, builtPages()];
  }
  const { liveApi } = await import('./server/live-api');
  return Promise.all([liveApi(data), livePages(server)]);
}

/** Whatever the local API itself shows to people, on either host. */
const OWN_PAGES = /^\/(dev|brand)\//;
const ICONS = /^\/((?:favicon|safari-pinned-tab|apple-touch-icon|logo)[\w-]*\.\w+)$/;

// The port is taken at once, so that one in use shows before anything is built; early requests wait.
server.listen(port, '127.0.0.1', () => {
  // Not before: the port of another program is a folder in use too.
  if (process.argv.includes('--fresh')) rmSync(folder, { recursive: true, force: true });
});
const loaded = load();
takeUpgrades(server, loaded, !isBuilt);

async function answer(request: IncomingMessage, response: ServerResponse): Promise<unknown> {
  const [api, servePage] = await loaded;
  const { side, organization } = readHost(request.headers.host);
  if (side === 'app' && forward(request)) return api().server.routing(request, response);
  if (!side || (side !== 'api' && !api().knows(request.headers.host))) return response.writeHead(302, { location: address }).end();
  const [, icon] = ICONS.exec(request.url!) ?? [];
  if (side !== 'api' && icon) request.url = `/brand/${organization}/${icon}`;
  // Nobody signs in on a public page.
  const isOwn = icon || (side === 'public' ? /^\/brand\// : OWN_PAGES).test(request.url!);
  if (side === 'api' || isOwn) return api().server.routing(request, response);
  return servePage(request, response, api());
}

server.on('request', (request, response) =>
  answer(request, response).catch((error) => {
    console.error(error);
    if (response.headersSent) return response.destroy();
    return response
      .writeHead(500, { 'content-type': 'text/plain; charset=utf-8' })
      .end('This page can’t be shown. The console of the application says why.');
  }),
);

const [api] = await loaded;
// What was under way goes on before anybody looks. Other stores are for tests, and wait for whoever opens them.
if (existsSync(fileOf(folder, 'main'))) {
  try {
    data.get('main');
  } catch (error) {
    console.error(error);
  }
}
setInterval(() => api().tick(), 1000);
console.log(`
Keystead runs at ${address}

Demonstration accounts, all with the password Demo-1234:
  landlord@demo.test  pm@demo.test     member@demo.test  tenant@demo.test
  owner@demo.test     pro@demo.test    staff@demo.test
One click signs in as any of them: ${address}/dev/accounts
`);
