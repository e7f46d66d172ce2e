import type { IAngularStatic } from 'angular';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { SocketEvent } from '../app/core/realtime/socket-event';
import { journey } from './harness';

declare const angular: IAngularStatic;

/** Asks for a file, as a legacy screen does. */
const askFor = (page: Page, path: string): Promise<unknown> =>
  page.evaluate((file) => {
    const waitingService = angular
      .element(document.body)
      .injector()
      .get<{ printWithPreloader(file: string, options: object): unknown }>('WaitingService');
    return waitingService.printWithPreloader(file, {});
  }, path);

for (const { workers, requests } of [
  { workers: 'with shared workers', requests: 1 },
  { workers: 'without shared workers', requests: 2 },
]) {
  journey(`two tabs work as one ${workers}`, async ({ page, newTab, signInAs, api, asked, expectRefusals }) => {
    if (requests > 1) await page.context().addInitScript('delete window.SharedWorker');
    const sent = async (path: string) => (await asked(path)).filter(({ method }) => method !== 'OPTIONS').length;
    await signInAs('landlord');
    const other = await newTab();
    await other.goto('/');
    for (const tab of [page, other]) await tab.getByText('Welcome, Olivia').waitFor();
    await expect.poll(() => sent('/broadcasting/auth')).toBe(requests);

    // Figures that change are fetched once for all tabs, where a worker can do so.
    await api('DELETE', '/dev/log');
    const payload = { selected: ['module_messages'] };
    await api('POST', '/dev/events', { channel: 'private-user.1', event: SocketEvent.UpdateUserCounters, payload });
    await expect.poll(() => sent('/counters')).toBe(requests);

    // One renewal is enough for everybody.
    await api('POST', '/dev/clock', { minutes: 60 });
    await api('DELETE', '/dev/log');
    expectRefusals(401);
    await Promise.all([askFor(page, '/auth/user'), askFor(other, '/auth/user'), askFor(other, '/auth/user')]);
    expect(await sent('/auth/token')).toBe(1);

    // Whoever goes on as somebody else takes the other tab along.
    await signInAs('tenant');
    await page.evaluate(() => new BroadcastChannel('action').postMessage({ type: 'switch' }));
    await other.getByText('tenant@demo.test').waitFor();
  });
}
