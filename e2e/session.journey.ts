import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { homeOf, journey } from './harness';

const signInPage = (page: Page) => page.getByRole('heading', { name: 'Sign in', level: 1 });

journey(
  'all tabs of a session that has run out reach the sign-in page, and lead back from there',
  async ({ page, newTab, signInAs, api, expectRefusals, expectFaults }) => {
    await signInAs('landlord');
    const others = [await newTab(), await newTab()];
    for (const tab of others) {
      await tab.goto('/transactions');
      await tab.getByRole('heading', { name: 'Transactions' }).waitFor();
    }

    expectRefusals(401);
    // Whatever the weeks bring, the open tabs ask for with a session that has run out.
    expectFaults('fetchCounters: failed');
    await api('POST', '/dev/clock', { minutes: 60 * 24 * 40 });
    // All are on their way before the first one learns that it is over.
    await api('POST', '/dev/faults', { path: '/auth/user', delay: 1000 });
    await Promise.all([page, ...others].map((tab) => tab.reload()));
    for (const tab of [page, ...others]) {
      await signInPage(tab).waitFor();
      await tab.getByText('Your session has ended. Please sign in again.').waitFor();
    }

    await api('DELETE', '/dev/faults');
    await signInAs('landlord');
    for (const tab of others) await tab.getByRole('heading', { name: 'Transactions' }).waitFor();
  },
);

journey(
  'whoever signs out offline is signed out in all tabs, and stays so',
  async ({ page, newTab, signInAs, asked, quiet, expectRefusals }) => {
    await signInAs('landlord');
    const other = await newTab();
    for (const tab of [page, other]) {
      await tab.goto('/');
      await homeOf(tab, 'Olivia').waitFor();
    }
    // Whatever the pages still load would fail.
    await quiet();

    expectRefusals(0);
    await page.context().setOffline(true);
    await page.getByTitle('Account', { exact: true }).click();
    await page.getByRole('link', { name: 'Log out' }).click();
    for (const tab of [page, other]) await tab.getByRole('heading', { name: 'You are signed out' }).waitFor();

    await page.context().setOffline(false);
    for (const tab of [page, other]) await signInPage(tab).waitFor();
    // By now the host knows as well: no cookie opens the session again.
    expect((await asked('/auth/logout')).map(({ status }) => status)).toContain(200);
  },
);

journey(
  'a tab that is older than the last release says why a page does not open, and signs out',
  async ({ page, newTab, signInAs, expectRefusals, expectFaults }) => {
    await signInAs('landlord');
    const other = await newTab();
    await other.goto('/');
    for (const tab of [page, other]) await homeOf(tab, 'Olivia').waitFor();

    expectRefusals(404);
    expectFaults('Failed to fetch dynamically imported module', 'Unable to preload CSS');
    await page.context().route('**/assets/**', (route) => route.fulfill({ status: 404 }));
    await page.getByRole('navigation', { name: 'Main' }).getByRole('button', { name: 'Accounting' }).focus();
    await page.keyboard.press('Enter');
    await page.getByRole('link', { name: 'Transactions' }).click();
    await page.getByText("This page can't be opened right now.").waitFor();
    await other.getByTitle('Account', { exact: true }).click();
    await other.getByRole('link', { name: 'Log out' }).click();
    await homeOf(page, 'Olivia').waitFor({ state: 'detached' });
    await page.context().unroute('**/assets/**');
    for (const tab of [page, other]) {
      await tab.goto('/');
      await signInPage(tab).waitFor();
    }
  },
);

journey(
  'whoever the host turns away reads why, and may sign in as somebody else',
  async ({ page, signInAs, api, expectRefusals, expectFaults }) => {
    await signInAs('landlord');
    expectRefusals(403);
    expectFaults('Error bootstrapping');
    await api('POST', '/dev/faults', { path: '/auth/user', status: 403, body: { message: 'This office is closed.' } });
    await page.goto('/transactions');
    await page.getByText('This office is closed.').waitFor();
    await page.goto('/login');
    await signInPage(page).waitFor();
    await page.goto('/');
    await page.getByRole('button', { name: 'Log out' }).click();
    await signInPage(page).waitFor();
  },
);

journey(
  'a host that takes requests but answers none keeps nobody signed in, and nobody waiting for ever',
  async ({ page, signInAs, api, expectFaults }) => {
    await signInAs('landlord');
    await homeOf(page, 'Olivia').waitFor();
    expectFaults('Error bootstrapping');
    await api('POST', '/dev/faults', { path: '/auth', delay: 60_000 });
    await page.reload();
    await page.getByRole('button', { name: 'Try again' }).waitFor({ timeout: 20_000 });
    await page.goto('/logout');
    await signInPage(page).waitFor();
  },
);

journey('after a lost connection figures and rights are read again', async ({ signInAs, api, asked, quiet }) => {
  await signInAs('tenant');
  await expect.poll(async () => (await asked('/broadcasting/auth')).length).toBeGreaterThan(0);
  // Each worker learns who has signed in before it has anything to read again.
  await quiet();
  await api('DELETE', '/dev/log');
  await api('DELETE', '/dev/sockets');
  await expect.poll(async () => [(await asked('/auth/user')).length > 0, (await asked('/counters')).length > 0]).toEqual([true, true]);
});
