import type { IAngularStatic } from 'angular';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { HttpService } from '../legacy/core/http/http.service';
import { homeOf, journey } from './harness';

declare const angular: IAngularStatic;

const readNews = (page: Page): Promise<unknown> =>
  page.evaluate(async () => {
    await angular.element(document.body).injector().get<HttpService>('HttpService').put('/feeds/viewed');
  });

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
  journey(`two tabs work as one ${workers}`, async ({ page, newTab, signInAs, api, asked, quiet, expectRefusals }) => {
    if (requests > 1) await page.context().addInitScript('delete window.SharedWorker');
    const sent = async (path: string) => (await asked(path)).filter(({ method }) => method !== 'OPTIONS').length;
    await signInAs('tenant');
    const other = await newTab();
    await other.goto('/');
    const figures = [page, other].map((tab) => tab.locator('[data-test=feed-bell]'));
    const shown = () => Promise.all(figures.map((figure) => figure.innerText()));
    await expect.poll(shown).toEqual([expect.stringMatching(/^\d+$/), expect.stringMatching(/^\d+$/)]);
    await expect.poll(async () => [await sent('/counters'), await sent('/broadcasting/auth')]).toEqual([2, requests]);

    // Allowed to listen, a tab still has to join.
    await quiet();
    // A figure that changes is fetched once for all tabs, where a worker can do so, and all of them show it.
    await api('DELETE', '/dev/log');
    await readNews(page);
    await expect.poll(shown).toEqual(['', '']);
    expect(await sent('/counters')).toBe(requests);

    // One renewal is enough for everybody.
    await api('DELETE', '/dev/log');
    expectRefusals(401);
    await api('POST', '/dev/clock', { minutes: 60 });
    await Promise.all([askFor(page, '/auth/user'), askFor(other, '/auth/user'), askFor(other, '/auth/user')]);
    expect(await sent('/auth/token')).toBe(1);

    // Whoever goes on as somebody else takes the other tab along.
    await signInAs('landlord');
    await homeOf(other, 'Olivia').waitFor();
  });

  journey(`a page ${workers} hears what is new, although the host has failed to let it in`, async (journey) => {
    const { page, signInAs, api, asked, quiet, expectRefusals, expectFaults } = journey;
    if (requests > 1) await page.context().addInitScript('delete window.SharedWorker');
    expectRefusals(503);
    expectFaults('Pusher');
    await api('POST', '/dev/faults', { path: '/broadcasting/auth', method: 'POST', status: 503, times: 1 });
    await signInAs('tenant');
    const letIn = async () => (await asked('/broadcasting/auth')).flatMap(({ method, status }) => (method === 'POST' ? status : []));
    await expect.poll(letIn).toEqual([503, 200]);
    await quiet();
    const figure = page.locator('[data-test=feed-bell]');
    expect(await figure.innerText()).toMatch(/^\d+$/);
    await readNews(page);
    await expect.poll(() => figure.innerText()).toBe('');
  });
}
