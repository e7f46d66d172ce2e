import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createApi } from '../core/api';
import { DataFolder } from '../core/data';
import { loadParts } from '../core/load-parts';
import { builtPages } from './page';

/** What a browser gets that opens an address of a host. */
async function openRelease() {
  const dist = mkdtempSync(join(tmpdir(), 'pages-'));
  mkdirSync(join(dist, 'pages'));
  mkdirSync(join(dist, 'config/en'), { recursive: true });
  writeFileSync(join(dist, 'config/en/en.json'), '{"general":{}}');
  writeFileSync(join(dist, 'pages/index.html'), '<html><head><script src="/application.js"></script></head></html>');
  writeFileSync(join(dist, 'pages/phone.html'), '<html><head><script src="/phone.js"></script></head></html>');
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
