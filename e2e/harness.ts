import { mkdirSync } from 'node:fs';
import { request } from 'node:http';
import { join } from 'node:path';
import { type Browser, type Locator, type Page, chromium } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, it } from 'vitest';
import type { LogEntry } from '../local-api/core/data';
import type { Mail } from '../local-api/core/tables';

interface Journey {
  page: Page;
  /** Another tab of the same browser. */
  newTab(): Promise<Page>;
  /** As a demonstration account: landlord, pm, member, tenant, owner, pro or staff. */
  signInAs(account: string): Promise<void>;
  /** Asks the local API, also for its switches: `api('POST', '/dev/faults', { path: '/user', status: 500 })`. */
  api<Answer>(method: string, path: string, body?: unknown): Promise<Answer>;
  /** What the application has asked for under a path. */
  asked(path: string): Promise<LogEntry[]>;
  /** Until tabs, their workers and connections have asked for all that they begin with. Whatever a journey then counts is its own. */
  quiet(): Promise<void>;
  /** The outbox, newest first. */
  mail(): Promise<Mail[]>;
  /** The browser reports each refused request as an error. Those with these answers belong to the journey; 0 stands for none, offline. */
  expectRefusals(...statuses: number[]): void;
  /** What else the console tells on the way, known by a part of it. */
  expectFaults(...parts: string[]): void;
}

/** A busy machine pauses between two requests, in milliseconds. */
const QUIET = 2000;
/** The fault of a worker that still starts when the page's clock leaps. The page goes on without it. */
export const LATE_WORKER = 'Connection to worker timed out';
const FAILURES = join(import.meta.dirname, '../.data/failures');

let browser: Browser;
const args = [
  // Maps need a graphics card, or what stands in for it.
  '--enable-unsafe-swiftshader',
  // Where a page gives way to the next in a frame of its own, the tools' hold on the old one brings the tab down now and then.
  '--enable-features=RenderDocument:level/crashed-frame',
];
beforeAll(async () => void (browser = await chromium.launch({ executablePath: inject('browser'), args })));
afterAll(() => browser.close());

/** A whole journey through the application, in a browser of its own and on a data store of its own. */
export function journey(name: string, walk: (journey: Journey) => Promise<void>): void {
  it(name, async () => {
    // No part of a host's name may be longer.
    const store = name
      .toLowerCase()
      .replaceAll(/[^a-z0-9]+/g, '-')
      .slice(0, 63);
    const host = `${store}.keystead.localhost:${inject('port')}`;
    const api: Journey['api'] = (method, path, body) => ask(`api.${host}`, method, path, body);
    await api('DELETE', '/dev/store');

    const context = await browser.newContext({ baseURL: `http://app.${host}`, locale: 'en-US', timezoneId: 'America/New_York' });
    context.setDefaultTimeout(60_000);
    const page = await context.newPage();
    let moves = 0;
    const move = () => void moves++;
    context.on('request', move).on('requestfinished', move).on('requestfailed', move);
    const faults: string[] = [];
    const expected: string[] = [];
    context.on('weberror', (error) => faults.push(String(error.error().stack)));
    context.on('console', (line) => line.type() === 'error' && faults.push(line.text()));

    try {
      await walk({
        page,
        api,
        newTab: () => context.newPage(),
        asked: async (path) => (await api<LogEntry[]>('GET', '/dev/log')).filter((entry) => entry.path.startsWith(path)),
        async quiet() {
          // The host knows what workers ask for, the browser which files its pages still load.
          const state = async () => `${moves} ${(await api<LogEntry[]>('GET', '/dev/log')).at(-1)?.at}`;
          let before: string;
          let now = await state();
          do {
            before = now;
            await page.waitForTimeout(QUIET);
            now = await state();
          } while (now !== before);
        },
        mail: () => api('GET', '/dev/mail'),
        expectRefusals: (...statuses) =>
          void expected.push(
            ...statuses.map((status) => (status ? `responded with a status of ${status} ` : 'net::ERR_INTERNET_DISCONNECTED')),
          ),
        expectFaults: (...parts) => void expected.push(...parts),
        async signInAs(account) {
          await page.goto('/dev/accounts');
          await page.click(`button[value="${account}@demo.test"]`);
          await page.waitForURL('/');
        },
      });
      expect(faults.filter((fault) => !expected.some((part) => fault.includes(part)))).toEqual([]);
      expect(await api('GET', '/dev/log?status=501')).toEqual([]);
    } catch (error) {
      mkdirSync(FAILURES, { recursive: true });
      const pictures = context.pages().map((tab, index) => tab.screenshot({ path: join(FAILURES, `${store}-${index + 1}.png`) }));
      await Promise.allSettled(pictures);
      throw error;
    } finally {
      await context.close();
    }
  });
}

/** The first page of somebody who is signed in, told by the start of their name. */
export const homeOf = (page: Page, name: string): Locator =>
  page
    .locator('body', { has: page.getByRole('heading', { name: 'Dashboard', level: 1 }) })
    .locator(`[data-test=avatar-block] [data-test^="avatar-${name}"]`)
    .filter({ visible: true })
    .first();

/** Outside a browser the names under "localhost" are unknown, so the host is told apart from the address. */
const ask = <Answer>(host: string, method: string, path: string, body?: unknown): Promise<Answer> =>
  new Promise((resolve, reject) => {
    const [, port] = host.split(':');
    const headers = { host, 'content-type': 'application/json' };
    request({ host: '127.0.0.1', port, method, path, headers }, async (response) => {
      let text = '';
      for await (const part of response.setEncoding('utf8')) text += part;
      if (response.statusCode! >= 400) reject(new Error(`${method} ${path}: ${response.statusCode} ${text}`));
      else resolve(text ? JSON.parse(text) : undefined);
    })
      .on('error', reject)
      .end(body === undefined ? undefined : JSON.stringify(body));
  });
