import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { journey } from './harness';

const signInPage = (page: Page) => page.getByRole('heading', { name: 'Sign in', level: 1 });

journey(
  'all tabs of a session that has run out reach the sign-in page, and lead back from there',
  async ({ page, newTab, signInAs, api, expectRefusals }) => {
    await signInAs('landlord');
    const others = [await newTab(), await newTab()];
    for (const tab of others) {
      await tab.goto('/transactions');
      await tab.getByRole('heading', { name: 'Transactions' }).waitFor();
    }

    expectRefusals(401);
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

journey('whoever signs out offline is signed out in all tabs, and stays so', async ({ page, newTab, signInAs, asked, expectRefusals }) => {
  await signInAs('landlord');
  const other = await newTab();
  for (const tab of [page, other]) {
    await tab.goto('/');
    await tab.getByText('Welcome, Olivia').waitFor();
  }

  expectRefusals(0);
  await page.context().setOffline(true);
  await page.getByTitle('Account', { exact: true }).click();
  await page.getByRole('link', { name: 'Log out' }).click();
  for (const tab of [page, other]) await tab.getByRole('heading', { name: 'You are signed out' }).waitFor();

  await page.context().setOffline(false);
  for (const tab of [page, other]) await signInPage(tab).waitFor();
  // By now the host knows as well: no cookie opens the session again.
  expect((await asked('/auth/logout')).map(({ status }) => status)).toContain(200);
});
