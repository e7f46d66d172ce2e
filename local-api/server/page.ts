import { randomBytes } from 'node:crypto';
import { EventEmitter } from 'node:events';
import { readFileSync } from 'node:fs';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import { join } from 'node:path';
import type { ServerOptions } from 'vite';
import type { Api } from '../core/api';
import { sendBuiltFile } from './built-files';
import { NONCE, contentPolicy } from '../core/content-policy';
import { readHost } from '../core/host';

/** Pages beside the application: small, and at work when it can't start. */
const STAND_ALONE = /^\/(loading|maintenance-mode|old-browser|waiting)$/;

/**
 * The pages of the phone apps ask their own origin where the API host is, and for all that needn't wait until they know it.
 * Below "/config/" lie files with the texts of legacy screens.
 */
const FOR_PHONES = /^\/(config(?!\/)|statistic|broadcasting)\b/;

/** Answers with a file when the address names one. */
type SendFile = (request: IncomingMessage, response: ServerResponse) => Promise<boolean>;
/** The text of a page, with its scripts. */
type ReadPage = (file: string) => string | Promise<string>;

export type ServePage = (request: IncomingMessage, response: ServerResponse, api: Api) => Promise<void>;

const root = join(import.meta.dirname, '../..');

/** Only what pages are made of leaves this folder, and only for them: beside it lie the stores, with the secrets that sign tokens. */
export const PAGES_ALONE: ServerOptions = {
  cors: false,
  fs: { allow: ['app', 'legacy', 'frontend', 'workers', 'pages', 'website', 'widgets', 'public', 'node_modules'] },
};

export function builtPages(dist = join(root, 'dist')): ServePage {
  return servePages(
    (request, response) => sendBuiltFile(dist, request, response),
    (file) => readFileSync(join(dist, file), 'utf8'),
  );
}

export async function livePages(server: Server): Promise<ServePage> {
  const { createServer } = await import('vite');
  // While it restarts, after a change of its configuration, the old one listens too, and a socket answered twice ends the process.
  const sockets = new EventEmitter();
  server.on('upgrade', (...upgrade) => sockets.listeners('upgrade').at(-1)?.(...upgrade));
  const vite = await createServer({
    configFile: join(root, 'vite.config.ts'),
    html: { cspNonce: NONCE },
    server: { ...PAGES_ALONE, middlewareMode: true, ws: { server: sockets as Server }, allowedHosts: ['.localhost'] },
  });
  return servePages(
    (request, response) =>
      new Promise((resolve) => {
        response.once('finish', () => resolve(true));
        vite.middlewares(request, response, () => resolve(false));
      }),
    (file) => vite.transformIndexHtml(`/${file}`, readFileSync(join(root, file), 'utf8')),
  );
}

const servePages =
  (sendFile: SendFile, readPage: ReadPage): ServePage =>
  async (request, response, api) => {
    const { side, organization } = readHost(request.headers.host);
    const isPhone = side === 'phone';
    if (isPhone && FOR_PHONES.test(request.url!)) {
      request.headers.host = request.headers.host!.replace(/^phone/, 'api');
      return api.server.routing(request, response);
    }
    if (await sendFile(request, response)) return;
    const wanted = request.headers['sec-fetch-dest'] ?? 'document';
    // A script that is gone must not be answered with a page.
    if (!['document', 'iframe'].includes(wanted)) return void response.writeHead(404).end();

    const path = request.url!.split('?')[0]!;
    const [, name = 'index'] = side === 'public' ? [] : (STAND_ALONE.exec(path) ?? []);
    const nonce = randomBytes(16).toString('base64');
    let status = 200;
    const file = await readPage(`pages/${side === 'public' ? 'public' : name}.html`);
    let page = file.replace('<html', `<html data-brand="${organization}"`);
    if (side === 'public') [status, page] = await withContent(page, request, api);
    if (name === 'maintenance-mode') page = await withConfig(page, api, request.headers.host!.replace(/^\w+/, 'api'));
    if (isPhone) page = withPhone(page, await readPage('pages/phone.html'));
    response
      .writeHead(status, {
        'content-type': 'text/html; charset=utf-8',
        'cache-control': 'no-store',
        'content-security-policy': contentPolicy(nonce),
      })
      .end(page.replaceAll(NONCE, nonce));
  };

/** The frame of public pages is a file; what stands in it comes from the same rows as everything else. */
async function withContent(frame: string, { headers, url }: IncomingMessage, api: Api): Promise<[number, string]> {
  const { status, page } = await api.page(headers.host!, url!);
  // Says that somebody is signed in, and nothing more.
  const isSignedIn = /(^|; )signed_in=1/.test(headers.cookie ?? '');
  const text = frame
    .replace('<title></title>', () => page.head)
    .replace(
      '<body>',
      () => `<body style="--site: ${page.color}" data-config="${page.config}" data-authorized="${isSignedIn ? '1' : ''}">${page.body}`,
    );
  return [status, text];
}

/** What the native shell puts on the page first. Here, a stand-in does. */
const SHELL = `<script type="module" nonce="${NONCE}">
  import { installShell, readSettings } from '/dev/phone/shell';
  installShell(readSettings());
</script>`;

/** Whatever the phone apps have besides stands in the head of a page of its own. */
function withPhone(page: string, phonePage: string): string {
  const [, head = ''] = /<head>(.*)<\/head>/s.exec(phonePage) ?? [];
  return page.replace('<head>', () => `<head>${SHELL}${head}`);
}

/** During maintenance the API host can't be asked, so the page brings its configuration along. */
async function withConfig(page: string, api: Api, host: string): Promise<string> {
  const config = JSON.stringify(await api.config(host, ['webpack_public_path', 'organizations', 'socket'])).replaceAll('<', '\\u003c');
  return page.replace('<head>', () => `<head><script nonce="${NONCE}">window.apiConfig = ${config};</script>`);
}
