import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createServer as createLiveServer } from 'vite';
import { createApi } from '../core/api';
import { DataFolder } from '../core/data';
import { loadParts } from '../core/load-parts';
import { PAGES_ALONE, builtPages } from './page';

/** What a browser gets that opens an address of a host. */
async function openRelease() {
  const dist = mkdtempSync(join(tmpdir(), 'pages-'));
  mkdirSync(join(dist, 'pages'));
  mkdirSync(join(dist, 'config/en'), { recursive: true });
  writeFileSync(join(dist, 'config/en/en.json'), '{"general":{}}');
  writeFileSync(join(dist, 'pages/index.html'), '<html><head><script src="/application.js"></script></head></html>');
  writeFileSync(join(dist, 'pages/phone.html'), '<html><head><script src="/phone.js"></script></head></html>');
  writeFileSync(join(dist, 'pages/public.html'), '<html><head><title></title></head><body></body></html>');
  const api = await createApi(await loadParts((file) => import(file), ['accounts', 'configuration']), new DataFolder());
  const servePage = builtPages(dist);
  const server = createServer((asked, answer) => void servePage(asked, answer, api)).listen(0);
  onTestFinished(() => {
    server.close();
    rmSync(dist, { recursive: true });
  });
  const { port } = server.address() as AddressInfo;
  return (host: string, path: string) =>
    new Promise<string>((resolve, reject) => {
      const sent = request({ port, path, headers: { host }, agent: false }, async (answer) => {
        resolve((await answer.setEncoding('utf8').toArray()).join(''));
      });
      sent.on('error', reject).end();
    });
}

it('gives the pages of the phone apps their own script before the others, and tells them where the API host is', async () => {
  const open = await openRelease();
  const scriptsOf = (page: string) => Array.from(page.matchAll(/(?:src=|from )["'](.*?)["']/g), ([, source]) => source);
  expect(scriptsOf(await open('app.keystead.localhost', '/'))).toEqual(['/application.js']);
  expect(scriptsOf(await open('phone.t1.keystead.localhost', '/?rn=1'))).toEqual(['/dev/phone/shell', '/phone.js', '/application.js']);
  const config = JSON.parse(await open('phone.t1.keystead.localhost', '/config?keys[]=external_api_url'));
  expect(config.data).toEqual({ external_api_url: 'http://api.t1.keystead.localhost' });
  expect(await open('phone.t1.keystead.localhost', '/config/en/en.json?v=1')).toBe('{"general":{}}');
});

it('says in words that a public page can’t be made', async () => {
  const open = await openRelease();
  for (const path of ['//', '/rentals/%ff', '/rentals']) {
    expect([path, await open('bennett.t1.keystead.localhost', path)]).toEqual([
      path,
      expect.stringMatching(/<h1>This page can’t be shown/),
    ]);
  }
});

it('hands out what pages are made of in development, to their own scripts, and nothing else of the project', async () => {
  const root = join(import.meta.dirname, '../..');
  const still = { configFile: false, logLevel: 'silent', optimizeDeps: { noDiscovery: true } } as const;
  const vite = await createLiveServer({ root, ...still, server: { ...PAGES_ALONE, port: 0, host: '127.0.0.1', watch: null } });
  onTestFinished(() => vite.close());
  await vite.listen();
  const { port } = vite.httpServer!.address() as AddressInfo;
  const ask = (path: string) => fetch(`http://127.0.0.1:${port}${path}`, { headers: { origin: 'http://elsewhere.localhost' } });
  const source = await ask('/app/core/environment.ts?raw');
  expect([source.status, source.headers.get('access-control-allow-origin')]).toEqual([200, null]);
  for (const path of ['/package.json', '/package.json?import', '/local-api/core/data.ts?raw', `/@fs${root}/package.json`]) {
    expect([path, (await ask(path)).status]).toEqual([path, 403]);
  }
});
