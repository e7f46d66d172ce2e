/** The release in `dist/`, built anew only when a source is newer: `tsx tools/release.ts`. */
import { spawn } from 'node:child_process';
import { readdirSync, rmSync, statSync, utimesSync } from 'node:fs';
import { type AddressInfo, createServer } from 'node:net';
import { pathToFileURL } from 'node:url';
import { step } from './steps';

const SOURCES = [
  'app',
  'legacy',
  'frontend',
  'workers',
  'pages',
  'public',
  'website',
  'widgets',
  'tools/build',
  'vite.config.ts',
  'tsconfig.json',
  'tsconfig.app.json',
  'package-lock.json',
];

const changedAt = (path: string): number => statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? 0;

/** A folder counts as well: its time changes when a file in it comes or goes. */
const newest = (path: string): number =>
  statSync(path, { throwIfNoEntry: false })?.isDirectory()
    ? Math.max(changedAt(path), ...readdirSync(path, { recursive: true, encoding: 'utf8' }).map((file) => changedAt(`${path}/${file}`)))
    : changedAt(path);

/** Written at the end of a build, which begins by emptying the folder: without it the release is only half there. */
const LAST = 'dist/pages/index.html';

export async function buildRelease(): Promise<boolean> {
  if (changedAt(LAST) > Math.max(...SOURCES.map(newest))) return true;
  const started = new Date();
  const { ok } = await step('Release', '--max-old-space-size=10000', 'node_modules/vite/bin/vite.js', 'build', '--logLevel=warn');
  // What is saved while it builds is newer than it.
  if (ok) utimesSync(LAST, started, started);
  return ok;
}

export interface Served {
  port: number;
  stop(): Promise<void>;
}

/** Serves the release with a local API of its own, on a free port. */
export async function serveRelease(): Promise<Served> {
  const port = await freePort();
  const server = spawn(process.execPath, ['--import', 'tsx', 'local-api/main.ts', '--built'], {
    env: { ...process.env, PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  process.once('exit', () => server.kill());
  const ended = new Promise<void>((resolve) => server.once('exit', () => resolve()));
  await Promise.race([
    new Promise((resolve) => server.stdout.once('data', resolve)),
    ended.then(() => Promise.reject(new Error('The release could not be served.'))),
  ]);
  return {
    port,
    async stop() {
      server.kill();
      await ended;
      rmSync(`.data/${port}`, { recursive: true, force: true });
    },
  };
}

const freePort = (): Promise<number> =>
  new Promise((resolve) => {
    const server = createServer().listen(0, '127.0.0.1', () => {
      const { port } = server.address() as AddressInfo;
      server.close(() => resolve(port));
    });
  });

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href && !(await buildRelease())) process.exitCode = 1;
