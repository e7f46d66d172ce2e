import type { Page } from 'playwright-core';
import { LATE_WORKER, homeOf, journey } from './harness';

const field = (page: Page, name: string) => page.locator(`[data-test=${name}] input`);

async function enterPassword(page: Page, email: string, password = 'Demo-1234'): Promise<void> {
  await page.goto(`/login/form?email=${email}`);
  await field(page, 'password').fill(password);
  await page.keyboard.press('Enter');
}

journey('a code of the phone completes the sign-in, and a recovery code does so once', async ({ page, newTab, expectRefusals }) => {
  expectRefusals(422);
  await page.goto('/two_factor');
  await page.waitForURL('/login');
  const accounts = await newTab();
  await accounts.goto('/dev/accounts');
  const [recoveryCode] = (await accounts.locator('[data-test=recovery-codes]').innerText()).split(' ');

  await enterPassword(page, 'totp@demo.test');
  await page.waitForURL(/two_factor/);
  await accounts.reload();
  await field(page, 'confirmation-code').first().focus();
  await page.keyboard.type(await accounts.locator('[data-test=two-step-code]').innerText());
  await homeOf(page, 'Amara').waitFor();

  for (const answer of [homeOf(page, 'Amara'), page.getByText('has been used already').first()]) {
    await page.goto('/logout');
    await page.waitForURL('/login');
    await enterPassword(page, 'totp@demo.test');
    await page.getByText('Unable to check code?').click();
    await field(page, 'recovery-code').fill(recoveryCode!);
    await page.keyboard.press('Enter');
    await answer.waitFor();
  }
});

journey('whoever finds no code within five minutes starts again', async ({ page, expectFaults }) => {
  expectFaults(LATE_WORKER);
  await page.clock.install();
  await enterPassword(page, 'totp@demo.test');
  await page.waitForURL(/two_factor/);
  await field(page, 'confirmation-code').first().waitFor();
  await page.clock.fastForward('05:01');
  await page.waitForURL(/login/);
});

journey('a forgotten password is replaced with the link of an e-mail', async ({ page, mail }) => {
  await page.goto('/login/form?email=pm@demo.test');
  await page.getByText('Forgot password?').click();
  await page.getByRole('button', { name: 'Send code' }).click();
  await page.getByText('An email has been sent to pm@demo.test').waitFor();
  const [newest] = await mail();
  await page.goto(newest!.link!);
  await field(page, 'password').fill('Other-1234');
  await field(page, 'password-confirmation').fill('Other-1234');
  await page.keyboard.press('Enter');
  await page.getByText('Your password has been changed').waitFor();
  await page.waitForURL('/login?email=pm@demo.test');
  await enterPassword(page, 'pm@demo.test', 'Other-1234');
  await homeOf(page, 'Marcus').waitFor();
});
