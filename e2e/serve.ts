import type { TestProject } from 'vitest/node';
import { browser } from '../tools/browser';
import { buildRelease, serveRelease } from '../tools/release';

declare module 'vitest' {
  interface ProvidedContext {
    port: number;
    browser: string;
  }
}

/** Journeys run against the release; with `E2E_PORT=4200` against the application that runs there already. */
export default async function serve(project: TestProject): Promise<(() => Promise<void>) | undefined> {
  project.provide('browser', browser);
  const running = Number(process.env['E2E_PORT']);
  if (running) return void project.provide('port', running);
  if (!(await buildRelease())) process.exit(1);
  const server = await serveRelease();
  project.provide('port', server.port);
  return server.stop;
}
