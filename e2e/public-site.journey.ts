import { expect } from 'vitest';
import { barriers } from './barriers';
import { journey } from './harness';

journey('a question on a landlord’s site becomes a lead, and nothing there shuts anybody out', async ({ page, quiet, signInAs }) => {
  await signInAs('landlord');
  await page.goto('/listings/1/details');
  const opened = page.context().waitForEvent('page');
  await page.getByRole('link', { name: 'Public page' }).click();
  const site = await opened;
  await site.getByRole('heading', { name: 'Birch Court, Unit 3' }).waitFor();

  await site.getByRole('button', { name: 'Ask a question' }).click();
  const dialog = site.getByRole('dialog', { name: 'Ask a question' });
  await dialog.getByLabel('Name').fill('Ada Wolf');
  await dialog.getByLabel('Email').fill('ada@mail.test');
  await dialog.getByLabel('Phone number').fill('(212) 555-0199');
  await dialog.getByLabel('Message').fill('Is there a garden?');
  expect(await barriers(site)).toEqual([]);
  await dialog.getByRole('button', { name: 'Send the question' }).click();
  await site.getByText('Your message has been sent').waitFor();

  await page.goto('/leads');
  await page.getByText('Ada Wolf').first().waitFor();

  await site.setViewportSize({ width: 375, height: 800 });
  const { origin } = new URL(site.url());
  const found: Record<string, string[]> = {};
  const search = `${origin.replace('bennett', 'www')}/rentals`;
  for (const address of [`${origin}/`, `${origin}/rentals`, `${origin}/contact`, search]) {
    // A map that is left while it loads reports what it never got.
    await quiet();
    await site.goto(address);
    if (address === search) await site.getByRole('combobox').or(site.getByPlaceholder('Search here...')).first().waitFor();
    const faults = await barriers(site);
    if (faults.length) found[address] = faults;
  }
  expect(found).toEqual({});
});
