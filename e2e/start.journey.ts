import type { IAngularStatic } from 'angular';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { journey } from './harness';

declare const angular: IAngularStatic;

const pathOf = (page: Page): string => new URL(page.url()).pathname;

interface Waiting {
  printWithPreloader(path: string, options: object): Promise<void>;
}

/** Asks for files as a legacy screen does, all at once. */
const askFor = (page: Page, ...paths: string[]): Promise<unknown> =>
  page.evaluate((all) => {
    const waitingService = angular.element(document.body).injector().get<Waiting>('WaitingService');
    return Promise.all(all.map((path) => waitingService.printWithPreloader(path, {})));
  }, paths);

journey('screens of both generations open by address, each within the other', async ({ page, signInAs, api, asked }) => {
  await signInAs('landlord');
  await page.getByText('Welcome, Olivia').waitFor();

  await api('DELETE', '/dev/log');
  await page.goto('/legacy');
  await page.getByRole('heading', { name: 'Legacy generation' }).waitFor();
  await page.getByTitle('Account', { exact: true }).waitFor();
  expect(await asked('/config')).toHaveLength(1);

  await page.goto('/guideline/welcome');
  await page.getByRole('heading', { name: 'Welcome', level: 1 }).waitFor();

  await page.goto('/no/such/page');
  await page.getByText('Welcome, Olivia').waitFor();
  expect(pathOf(page)).toBe('/');
});

journey('each brand has its own title and icons', async ({ page, signInAs }) => {
  await signInAs('landlord');
  for (const brand of ['Keystead', 'Dormly']) {
    await page.goto(page.url().replace('keystead', brand.toLowerCase()).replace(/\/$/, '/guideline/welcome'));
    await expect.poll(() => page.getAttribute('#favicon', 'href')).toContain(`/brand/${brand.toLowerCase()}/`);
    expect(await page.title()).toContain(brand);
  }
});

journey('requests that are refused together renew the access token once', async ({ page, signInAs, api, asked, expectRefusals }) => {
  await signInAs('landlord');
  await page.getByText('Welcome, Olivia').waitFor();
  await api('POST', '/dev/clock', { minutes: 60 });
  await api('DELETE', '/dev/log');

  expectRefusals(401);
  await askFor(page, '/auth/user', '/auth/user', '/auth/user');
  const answers = (await asked('/auth/')).filter(({ method }) => method !== 'OPTIONS').map(({ path, status }) => `${path} ${status}`);
  expect(answers.sort()).toEqual([
    '/auth/token 200',
    ...['/auth/user 200', '/auth/user 200', '/auth/user 200'],
    ...['/auth/user 401', '/auth/user 401', '/auth/user 401'],
  ]);
});

journey('a failure is told once, and maintenance has a page of its own', async ({ page, signInAs, api, expectRefusals }) => {
  expectRefusals(500, 503);
  await signInAs('landlord');
  await page.getByText('Welcome, Olivia').waitFor();
  await api('POST', '/dev/faults', { path: '/auth/user', status: 500, body: { message: 'Boom' }, times: 1 });
  await askFor(page, '/auth/user');
  await page.getByText('Boom').waitFor();
  expect(await page.getByText('Boom').count()).toBe(1);

  await api('POST', '/dev/faults', { path: '/', status: 503 });
  await askFor(page, '/auth/user');
  await page.waitForURL('/maintenance-mode');
  await page.reload();
  await page.getByText('We are under scheduled maintenance').waitFor();
});
