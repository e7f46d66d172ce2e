import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { homeOf, journey } from './harness';

const field = (page: Page, name: string) => page.locator(`[data-test=${name}] input`);

async function signIn(page: Page, email: string): Promise<void> {
  await field(page, 'email').fill(email);
  await page.keyboard.press('Enter');
  await field(page, 'password').fill('Demo-1234');
  await page.keyboard.press('Enter');
}

journey('people sign in by keyboard, and mistakes show at their field', async ({ page, expectRefusals }) => {
  expectRefusals(422);
  await page.goto('/');
  await page.getByRole('heading', { name: 'Sign in', level: 1 }).waitFor();
  await expect.poll(() => page.evaluate(() => (document.activeElement as HTMLInputElement).name)).toBe('email');
  await page.keyboard.type('abc\n');
  await page.getByText('Email is not valid').waitFor();

  // As a password manager does it, which can't see that the second field is hidden.
  await field(page, 'email').fill('landlord@demo.test');
  await page.locator('input[name=password]').evaluate((input: HTMLInputElement) => {
    input.value = 'wrong';
    input.dispatchEvent(new Event('input'));
  });
  await page.keyboard.press('Enter');
  await page.waitForURL('/login/form?email=landlord@demo.test');
  expect(await field(page, 'password').inputValue()).toBe('wrong');

  await page.evaluate(() => document.body.setAttribute('data-same-page', ''));
  await page.getByRole('button', { name: 'Sign in' }).click();
  await page.getByText('The email or the password is wrong').waitFor();
  expect(await page.locator('[data-same-page]').count()).toBe(1);

  await field(page, 'password').fill('Demo-1234');
  await page.keyboard.press('Enter');
  await homeOf(page, 'Olivia').waitFor();
  await page.goto('/login');
  await page.waitForURL('/');
});

/** The page alone, until its application may come. */
async function openAlone(page: Page): Promise<() => void> {
  let arrive!: () => void;
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  await page.route(/\/(assets|app)\/.*\.[jt]s/, async (route) => {
    await arrival;
    await route.continue();
  });
  await page.goto('/login', { waitUntil: 'commit' });
  await page.getByLabel('Email').focus();
  return arrive;
}

journey('who signs in may type before the application is there', async ({ page }) => {
  const arrive = await openAlone(page);
  await page.keyboard.type('landlord@dmo.test');
  for (let letter = 0; letter < 7; letter++) await page.keyboard.press('ArrowLeft');
  arrive();
  await page.locator('auth-layout[ng-non-bindable]').waitFor({ state: 'detached' });
  await page.keyboard.type('e');
  await page.keyboard.press('Enter');
  await page.waitForURL('/login/form?email=landlord@demo.test');
});

journey('a password typed before the application is there is not taken for the address', async ({ page }) => {
  const arrive = await openAlone(page);
  await page.keyboard.type('landlord@demo.test');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Demo-1234');
  arrive();
  await page.waitForURL('/login/form?email=landlord@demo.test');
  expect(await field(page, 'password').inputValue()).toBe('Demo-1234');
});

journey('people sign in on a slow line too', async ({ page }) => {
  const arrive = await openAlone(page);
  // The time is over that the host has for its first answers.
  await page.waitForTimeout(17_000);
  arrive();
  await signIn(page, 'landlord@demo.test');
  await homeOf(page, 'Olivia').waitFor();
});

journey('whoever follows a link signs in first, and then sees what it leads to', async ({ page }) => {
  await page.goto('/transactions?page=2');
  await page.waitForURL('/login');
  await signIn(page, 'landlord@demo.test');
  await page.getByRole('heading', { name: 'Transactions' }).waitFor();
  await page.goto('/logout');
  await page.waitForURL('/login');
  await signIn(page, 'landlord@demo.test');
  await homeOf(page, 'Olivia').waitFor();
});

journey('all tabs follow a sign-in and a sign-out', async ({ page, newTab, expectRefusals }) => {
  // What another tab has just asked for may reach the host after the sign-out.
  expectRefusals(401);
  const other = await newTab();
  await other.goto('/login');
  await other.getByRole('heading', { name: 'Sign in', level: 1 }).waitFor();
  await page.goto('/login');
  await signIn(page, 'tenant@demo.test');
  await page.waitForURL('/');
  await other.waitForURL('/');

  await page.goto('/logout');
  for (const tab of [page, other]) {
    await tab.waitForURL('/login');
    await tab.reload();
    await tab.getByRole('heading', { name: 'Sign in', level: 1 }).waitFor();
    expect(new URL(tab.url()).pathname).toBe('/login');
  }
});

journey('an e-mailed code completes the sign-in, typed or by its link', async ({ page, api, mail, expectRefusals }) => {
  expectRefusals(422);
  await api('PATCH', '/dev/accounts', { email: 'pm@demo.test', email_2fa: true });
  await page.goto('/login/verify_email');
  await page.waitForURL('/login');
  await signIn(page, 'pm@demo.test');

  const boxes = field(page, 'confirmation-code');
  await boxes.first().waitFor();
  await page.keyboard.type('000000');
  await page.getByText('This code is not right').waitFor();
  await page.getByRole('button', { name: 'Resend code' }).click();
  await page.getByText('Confirmation email has been re-sent!').waitFor();

  const [newest] = await mail();
  await page.goto(newest!.link!);
  await homeOf(page, 'Marcus').waitFor();
  await page.goBack();
  expect(page.url()).not.toContain('confirmation_code');
});
