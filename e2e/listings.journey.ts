import { expect } from 'vitest';
import { journey } from './harness';

journey('a home gets on the market with paid partner sites, and leaves it after 30 days', async ({ page, signInAs, api }) => {
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const choose = async (label: string, option: string) => {
    await page.getByRole('combobox', { name: label }).click();
    await page.getByRole('option', { name: option, exact: true }).click();
  };
  const answer = (step: string, option: string) => page.locator(`#${step}`).getByText(option, { exact: true }).click();

  await signInAs('landlord');
  await page.goto('/listings/wizard');
  await choose('Property', 'Garden Cottage');
  await press('Next');
  for (const label of ['Parking', 'Laundry', 'Air conditioning']) await choose(label, 'None');
  await press('Next');
  await press('Next');
  await answer('property_features', 'Fireplace');
  await press('Continue');
  await press('Next');
  await press('Continue');
  await press('Next');
  await answer('pet_ask', 'No');
  await answer('application_online_ask', 'No');
  await answer('ribbon', 'No ribbon');
  await press('Continue');
  await press('Next');

  await answer('syndication', 'Premium syndication');
  await press('Pay & submit listing');
  await press('Cancel');
  await press('Pay & submit listing');
  await page.getByLabel('Cardholder name').fill('Olivia Bennett');
  const card = page.frameLocator('checkout-modal iframe');
  await card.getByLabel('Card number').fill('4242 4242 4242 4242');
  await card.getByLabel('Expiration date').fill('12/39');
  await card.getByLabel('Security code').fill('123');
  await page.getByRole('button', { name: 'Submit payment' }).dblclick();
  await page.getByText('listing is posted').waitFor();
  const payments = await api<{ id: string }[]>('GET', '/dev/payments');
  expect(payments.filter(({ id }) => !id.includes('seed'))).toMatchObject([{ status: 'succeeded', taken: 29 }]);

  await page.getByText('Back to list').click();
  // An open page would go on asking with what has run out by then.
  await page.goto('/dev/accounts');
  await api('POST', '/dev/clock', { minutes: 31 * 1440 });
  await signInAs('landlord');
  await page.goto('/listings/2/details');
  await page
    .getByText(/^Expired on /)
    .first()
    .waitFor();
});
