import { expect } from 'vitest';
import { journey } from './harness';

journey('a new landlord corrects the e-mail address, confirms it and is welcomed', async ({ page, mail, expectRefusals }) => {
  expectRefusals(422);
  await page.goto('/signup');
  await page.waitForURL('/signup/role');
  await page.getByText('Landlord', { exact: true }).click();
  await page.getByRole('button', { name: 'Continue' }).click();

  await page.getByLabel('Email').fill('abc');
  await page.getByRole('button', { name: 'Continue with Email' }).click();
  await page.getByText('Email is not valid').waitFor();
  await page.getByLabel('Email').fill('adda@new.test');
  await page.getByLabel('Email').press('Enter');

  await page.getByLabel('First name').fill('Ada');
  await page.getByLabel('Last name').fill('Wolf');
  await page.getByLabel('Phone number').fill('+1 212 555 0123');
  await page.getByLabel('Number of units').fill('4');
  const choosePassword = async () => {
    await page.getByLabel('Create password').fill('Demo-1234');
    await page.getByLabel('Confirm password').fill('Demo-1234');
  };
  await choosePassword();
  const create = page.getByRole('button', { name: 'Create an account' });
  expect(await create.isDisabled()).toBe(true);
  await page.getByText('I agree to the').click();
  await create.click();

  await page.getByRole('button', { name: 'Change email' }).click();
  await page.getByLabel('Email').fill('ada@new.test');
  await choosePassword();
  await create.click();

  await page.getByText('sent to ada@new.test').waitFor();
  await page.getByLabel('Digit 1').click();
  await page.keyboard.type('000000');
  await page.getByText('This code is not right').waitFor();

  const [newest] = await mail();
  await page.getByLabel('Digit 1').click();
  await page.keyboard.type(/\d{6}/.exec(newest!.subject)![0]);
  await page.waitForURL('/');
  await page.getByRole('dialog', { name: 'Welcome to Keystead!' }).waitFor();
});

journey('an invitation fills the form and decides about the role, whatever the address says', async ({ page, mail }) => {
  await page.goto('/signup/form?role=admin&mode=1&invite_token=demo-tenant');
  await expect.poll(() => page.getByLabel('First name').inputValue()).toBe('Lucy');
  expect(await page.getByLabel('Number of units').count()).toBe(0);

  await page.getByLabel('Create password').fill('Demo-1234');
  await page.getByLabel('Confirm password').fill('Demo-1234');
  await page.getByText('I agree to the').click();
  await page.getByRole('button', { name: 'Create an account' }).click();
  await page.waitForURL(/signup\/verify/);
  const [newest] = await mail();
  await page.goto(newest!.link!);
  await page.getByText('Olivia Bennett').waitFor();
  await page.getByRole('button', { name: 'Get started' }).click();
  await page.getByText('You have successfully set up your Tenant account').waitFor();
});

journey('nobody becomes staff by asking for it', async ({ api }) => {
  const person = { firstName: 'Eve', lastName: 'Hart', email: 'eve@new.test', agree_with_terms: true };
  const password = { password: 'Demo-1234', password_confirmation: 'Demo-1234' };
  await expect(api('POST', '/auth/signup', { ...person, ...password, role: 'super' })).rejects.toThrow('422');
  // Only an address without an account passes.
  await api('POST', '/auth/signup/validation', { email: person.email });
});

journey('an account of another service opens one here, and signs in from then on', async ({ page }) => {
  page.on('dialog', (dialog) => dialog.accept('gina@new.test'));
  await page.goto('/signup?role=tenant');
  await page.getByRole('button', { name: 'Continue with Google' }).click();
  await page.getByLabel('First name').fill('Gina');
  await page.getByLabel('Last name').fill('Fox');
  await page.getByText('I agree to the').click();
  await page.getByRole('button', { name: 'Create an account' }).click();
  const question = page.getByText('Are you looking for a new place?');
  await question.waitFor();

  await page.goto('/logout');
  await page.getByRole('button', { name: 'Continue with Apple' }).click();
  await question.waitFor();
});
