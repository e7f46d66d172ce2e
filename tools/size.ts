/** What the first screen transfers before anybody signs in, against its budget: `npm run size`. */
import { chromium } from 'playwright-core';
import { browser } from './browser';
import { buildRelease, serveRelease } from './release';

const SCRIPT_BUDGET = 300_000;

if (!(await buildRelease())) process.exit(1);
const server = await serveRelease();
const visitor = await chromium.launch({ executablePath: browser });
const page = await visitor.newPage({ baseURL: `http://app.keystead.localhost:${server.port}` });

const files: { type: string; path: string; size: number }[] = [];
page.on('requestfinished', async (request) => {
  const { responseBodySize } = await request.sizes();
  files.push({ type: request.resourceType(), path: new URL(request.url()).pathname, size: responseBodySize });
});
await page.goto('/');
await page.locator('h1').waitFor();
// The script of a shared worker never counts as loaded, so the network is never idle.
await page.waitForTimeout(2000);
await visitor.close();
await server.stop();

const kilobytes = (size: number): string => (size / 1000).toFixed(1).padStart(7);
const total = (type: string): number => files.filter((file) => file.type === type).reduce((sum, { size }) => sum + size, 0);
console.log('     kB  before sign-in, compressed');
for (const type of new Set(files.map((file) => file.type))) console.log(`${kilobytes(total(type))}  ${type}`);

const script = total('script');
if (script === 0 || script > SCRIPT_BUDGET) {
  console.error(`\nScript has a budget of ${SCRIPT_BUDGET / 1000} kB. Its largest files:`);
  const largest = files.filter(({ type }) => type === 'script').sort((one, other) => other.size - one.size);
  for (const { path, size } of largest.slice(0, 10)) console.error(`${kilobytes(size)}  ${path}`);
  process.exitCode = 1;
}
