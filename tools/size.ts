/** What a first visit transfers, against its budget: `npm run size`. */
import { chromium } from 'playwright-core';
import { browser } from './browser';
import { buildRelease, serveRelease } from './release';

interface Budget {
  requests: number;
  script: number;
}

if (!(await buildRelease())) process.exit(1);
const server = await serveRelease();
const visitor = await chromium.launch({ executablePath: browser });
const page = await visitor.newPage({ baseURL: `http://app.keystead.localhost:${server.port}` });

const files = new Map<string, { type: string; path: string; size: number }>();
let moves = 0;
const network = await page.context().newCDPSession(page);
// Addresses of data are answered as well, from the page itself.
network.on(
  'Network.responseReceived',
  ({ requestId, type, response }) =>
    response.url.startsWith('http') && files.set(requestId, { type: type.toLowerCase(), path: new URL(response.url).pathname, size: 0 }),
);
network.on('Network.loadingFinished', ({ requestId, encodedDataLength: size }) => {
  Object.assign(files.get(requestId) ?? {}, { size });
  moves++;
});
await network.send('Network.enable');

await weigh('Before sign-in', { requests: 16, script: 243_000 }, async () => {
  await page.goto('/');
  // Until the application has come, the page shows one that it has drawn by itself.
  await page.locator('auth-layout:not([ng-non-bindable]) h1').waitFor();
});
await page.goto('/dev/accounts');
// With the cards of the dashboard, each of which asks for its own data. Their charts come after the frame.
await weigh("The landlord's home, after that", { requests: 32, script: 306_000 }, async () => {
  await page.click('button[value="landlord@demo.test"]');
  await page.getByRole('heading', { name: 'Dashboard', level: 1 }).waitFor();
});
await visitor.close();
await server.stop();

async function weigh(name: string, budget: Budget, open: () => Promise<void>): Promise<void> {
  files.clear();
  await open();
  // The script of a shared worker never counts as loaded, so the network is never idle.
  for (let before = -1; before !== moves; await page.waitForTimeout(1500)) before = moves;

  // What an idle page loads ahead is for others, and what the browser has kept is not transferred.
  const all = [...files.values()];
  const ahead = all.findIndex(({ path }) => path.includes('/load-ahead'));
  const sent = all
    .slice(0, ahead < 0 ? all.length : ahead)
    .filter(({ size }) => size > 0)
    .sort((one, other) => other.size - one.size);
  const sum = (those: typeof sent): number => those.reduce((total, { size }) => total + size, 0);
  const line = (count: number, size: number, what: string) =>
    `${String(count).padStart(4)} ${(size / 1000).toFixed(1).padStart(7)} kB  ${what}`;
  console.log(`\n${name}\n${line(sent.length, sum(sent), 'together')}`);
  const ofType = (type: string) => sent.filter((file) => file.type === type);
  for (const type of new Set(sent.map((file) => file.type))) console.log(line(ofType(type).length, sum(ofType(type)), type));

  const script = sum(ofType('script'));
  if (script > 0 && script <= budget.script && sent.length <= budget.requests) return;
  console.error(`\nThe budget: ${budget.requests} requests, ${budget.script / 1000} kB of script. What was sent:`);
  for (const { path, size } of sent) console.error(line(1, size, path));
  process.exitCode = 1;
}
