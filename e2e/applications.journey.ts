import { expect } from 'vitest';
import { journey } from './harness';

journey('whoever is asked to apply together signs up by the e-mail, and goes on in an application of their own', async (walk) => {
  const { page, mail, expectRefusals } = walk;
  // The wizard asks what is still missing.
  expectRefusals(422);
  const invitation = '/signup?application_invitation=demo-co-applicant';
  await page.goto(invitation);
  await page.getByLabel('Email').fill('nora@new.test');
  await page.getByRole('button', { name: 'Continue with Email' }).click();
  await page.getByLabel('First name').fill('Nora');
  await page.getByLabel('Last name').fill('Hill');
  await page.getByLabel('Create password').fill('Demo-1234');
  await page.getByLabel('Confirm password').fill('Demo-1234');
  await page.getByText('I agree to the').click();
  await page.getByRole('button', { name: 'Create an account' }).click();
  await page.getByLabel('Digit 1').click();
  const [newest] = await mail();
  await page.keyboard.type(/\d{6}/.exec(newest!.subject)![0]);
  await page.waitForURL('/applications/8/edit');

  await page.goto(invitation);
  await page.waitForURL('/applications/8/edit');
  await page.goto('/applications');
  await page.getByText('Foundry Lofts, Unit 201').waitFor();
  expect(await page.getByRole('link', { name: 'Continue application' }).count()).toBe(1);
});

journey('a renter pays the fee of an application, and reads that it is looked at', async ({ page, signInAs, api }) => {
  await signInAs('tenant');
  await page.goto('/applications');
  await page.getByRole('button', { name: 'Pay application fee' }).click();
  await page.getByRole('button', { name: 'Checkout' }).click();
  await page.getByText('Credit card').first().click();
  await page.getByText('Pay with saved method').click();
  await page.getByRole('button', { name: 'Submit payment' }).click();
  await page.getByText('Checkout complete').waitFor();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.waitForURL('/applications/6/details');
  await page.getByText('In review').waitFor();
  const payments = await api<{ id: string }[]>('GET', '/dev/payments');
  expect(payments.filter(({ id }) => !id.includes('seed'))).toMatchObject([{ status: 'succeeded', taken: 36.35 }]);
});

journey('a renter adds what the landlord still asks for, and submits the application', async ({ page, signInAs, expectRefusals }) => {
  // The wizard asks what is still missing.
  expectRefusals(422);
  await signInAs('tenant');
  await page.goto('/applications/5/edit');
  const next = page.getByRole('button', { name: 'Next', exact: true });
  const reach = async (title: string) => {
    await next.click();
    await page.getByRole('group', { name: title, exact: true }).waitFor();
  };
  await reach('Applicant information');
  await page.getByLabel('Preferred move-in date').fill('03/01/2031');
  await reach('Additional occupants');
  await reach('Pet information');
  expect(await next.isDisabled()).toBe(true);
  await page.locator('[data-test=record-menu-2]').click();
  await page.getByRole('menuitem', { name: 'Edit' }).click();
  await page.getByLabel('Name', { exact: true }).fill('Pepper');
  await page.getByRole('button', { name: 'Update' }).click();

  await reach('Vehicle information');
  await reach('Residential history');
  await reach('Additional residence history information');
  await reach('Income history');
  expect(await next.isDisabled()).toBe(true);
  await page.getByRole('button', { name: 'Add income' }).click();
  await page.getByLabel('Start date').fill('03/01/2025');
  await page.getByLabel('Employer').fill('Acme');
  await page.getByLabel('Monthly income').fill('900');
  await page.getByRole('button', { name: 'Add', exact: true }).click();

  await reach('Additional income history information');
  await reach('Emergency contact');
  await reach('Attachments');
  await reach('Terms');
  await page.getByText('By submitting this application').click();
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByText('The application has been submitted successfully.').waitFor();
  expect(new URL(page.url()).pathname).toBe('/applications/5/details');
});
