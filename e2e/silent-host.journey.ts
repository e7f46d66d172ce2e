import { expect } from 'vitest';
import { LATE_WORKER, journey } from './harness';

const PATIENCE = 30_000;

journey('a new tenant whose first steps never arrive reads why, tries again and leaves', async ({ page, api, expectFaults }) => {
  const [email, password] = ['ada@new.test', 'Demo-1234'];
  const entered = {
    email,
    password,
    password_confirmation: password,
    agree_with_terms: true,
    role: 'tenant',
    firstName: 'Ada',
    lastName: 'Wolf',
  };
  await api('POST', '/auth/signup', entered);
  await api('PATCH', '/dev/accounts', { email, is_unconfirmed: false });
  await api('POST', '/dev/faults', { path: '/on_boarding', delay: 600_000 });
  expectFaults('Resolve Error', 'Error bootstrapping', LATE_WORKER);
  await page.clock.install();
  const giveUp = async (begin: () => Promise<unknown>) => {
    const asked = page.waitForRequest((request) => request.url().includes('api.') && request.url().includes('/on_boarding'));
    await begin();
    await asked;
    await page.clock.fastForward(PATIENCE);
    await page.getByText("We couldn't reach our servers.").waitFor();
  };

  await page.goto(`/login/form?email=${email}`);
  await page.locator('[data-test=password] input').fill(password);
  await giveUp(() => page.keyboard.press('Enter'));
  await giveUp(() => page.getByRole('button', { name: 'Try again' }).click());
  await page.getByRole('button', { name: 'Log out' }).click();
  await page.getByLabel('Email').waitFor();
});

journey('a button pressed again because its answer was lost adds nothing twice', async ({ page, api, signInAs, expectFaults, quiet }) => {
  // Lists that wait for the next picture lose count when the page's clock leaps.
  expectFaults('executing a cancelled action', LATE_WORKER);
  await signInAs('landlord');
  await page.clock.install();
  await page.goto('/users/tenants/add');
  await page.getByLabel('First name').fill('Zoe');
  await page.getByLabel('Last name').fill('Lost');
  await api('POST', '/dev/faults', { path: '/landlord/tenants', method: 'POST', lost: true, times: 1 });
  const create = page.getByRole('button', { name: 'Add', exact: true });
  const asked = page.waitForRequest((request) => request.method() === 'POST' && request.url().endsWith('/landlord/tenants'));
  await create.click();
  await asked;
  // Given up before it has left the browser, it would leave the loss to the next one.
  await quiet();
  await page.clock.fastForward(PATIENCE);
  await page.getByText("Our servers don't answer.").waitFor();
  await create.click();
  await page.getByText('You have created a Tenant').waitFor();
  await page.goto('/users/tenants?search=Zoe');
  await page.getByText('1 Total').waitFor();
  expect(await page.getByText('Zoe Lost').count()).toBe(1);
});
