import type { IAngularStatic } from 'angular';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { homeOf, journey } from './harness';

declare const angular: IAngularStatic;

const pathOf = (page: Page): string => new URL(page.url()).pathname;

interface Waiting {
  printWithPreloader(path: string, options: object): Promise<void>;
}

interface LegacyHttp {
  get(path: string): Promise<unknown>;
}

/** Asks for a file through the current generation. */
const askFor = (page: Page, path: string): Promise<unknown> =>
  page.evaluate((file) => angular.element(document.body).injector().get<Waiting>('WaitingService').printWithPreloader(file, {}), path);

journey('screens of both generations open by address, each within the other', async ({ page, signInAs, api, asked }) => {
  await signInAs('landlord');
  await homeOf(page, 'Olivia').waitFor();

  await api('DELETE', '/dev/log');
  await page.goto('/legacy');
  await page.getByRole('heading', { name: 'Legacy generation' }).waitFor();
  await page.getByTitle('Account', { exact: true }).waitFor();
  expect(await asked('/config')).toHaveLength(1);

  await page.goto('/guideline/welcome');
  await page.getByRole('heading', { name: 'Welcome', level: 1 }).waitFor();

  await page.goto('/no/such/page');
  await homeOf(page, 'Olivia').waitFor();
  expect(pathOf(page)).toBe('/');
});

journey("a landlord's deep link leads a tenant home, and brings nothing of the landlord's portal", async ({ page, signInAs }) => {
  const scripts: string[] = [];
  page.on('request', (request) => request.resourceType() === 'script' && scripts.push(new URL(request.url()).pathname));
  const openAs = async (account: string, title: string) => {
    await signInAs(account);
    scripts.length = 0;
    await page.goto('/balances');
    await page.getByRole('heading', { name: title }).waitFor();
    return scripts.filter((path) => /landlord/i.test(path));
  };

  expect(await openAs('tenant', 'Dashboard')).toEqual([]);
  expect(pathOf(page)).toBe('/');
  // The same names do show up where they belong.
  expect(await openAs('landlord', 'Balances')).not.toEqual([]);
});

journey('each brand has its own title and icons', async ({ page, signInAs }) => {
  await signInAs('landlord');
  const icons = new Set<string | null>();
  for (const brand of ['Keystead', 'Dormly']) {
    await page.goto(page.url().replace('keystead', brand.toLowerCase()).replace(/\/$/, '/guideline/welcome'));
    await expect.poll(() => page.getAttribute('#favicon', 'href')).toContain('/brand/media/');
    icons.add(await page.getAttribute('#favicon', 'href'));
    expect(await page.title()).toContain(brand);
  }
  expect(icons.size).toBe(2);
});

journey(
  'requests of both generations that are refused together renew the access token once',
  async ({ page, signInAs, api, asked, quiet, expectRefusals }) => {
    await signInAs('landlord');
    await homeOf(page, 'Olivia').waitFor();
    // What the home page still asks for would be refused first, and renew the token.
    await quiet();
    await api('POST', '/dev/clock', { minutes: 60 });
    await api('DELETE', '/dev/log');

    expectRefusals(401);
    await page.evaluate(() => {
      const $injector = angular.element(document.body).injector();
      const current = $injector.get<Waiting>('WaitingService');
      const legacy = $injector.get<LegacyHttp>('HttpService');
      return Promise.all([
        current.printWithPreloader('/auth/user', {}),
        legacy.get('/auth/user'),
        current.printWithPreloader('/auth/user', {}),
        legacy.get('/auth/user'),
      ]).then(() => undefined);
    });
    const answers = (await asked('/auth/')).filter(({ method }) => method !== 'OPTIONS').map(({ path, status }) => `${path} ${status}`);
    expect(answers.sort()).toEqual(['/auth/token 200', ...Array(4).fill('/auth/user 200'), ...Array(4).fill('/auth/user 401')]);
  },
);

journey('a page that cannot start says so, and leaves no form to fill in', async ({ page, api, expectRefusals, expectFaults }) => {
  expectRefusals(500);
  expectFaults('Error bootstrapping');
  await api('POST', '/dev/faults', { path: '/config', status: 500, times: 1 });
  await page.goto('/login');
  await page.getByRole('button', { name: 'Try again' }).waitFor();
  expect(await page.locator('input').count()).toBe(0);
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByLabel('Email').waitFor();
});

journey('a failure is told once, and maintenance has a page of its own', async ({ page, signInAs, api, expectRefusals }) => {
  expectRefusals(500, 503);
  await signInAs('landlord');
  await homeOf(page, 'Olivia').waitFor();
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
