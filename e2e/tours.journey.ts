import { expect } from 'vitest';
import { journey } from './harness';

journey('the resource center starts a tour, which holds the sidebar open until it ends', async ({ page, signInAs, asked }) => {
  await signInAs('pm');
  const isPinned = () => page.evaluate(() => document.body.classList.contains('menu-pin'));
  const position = page.locator('[data-test=tour-step-position]');
  const startTour = async () => {
    await page.getByRole('button', { name: 'Resource center' }).click();
    await page.getByText('Start a tour').click();
    await position.getByText(/^1\/\d$/).waitFor();
  };

  await startTour();
  expect(await isPinned()).toBe(true);
  await page.keyboard.press('Escape');
  await position.waitFor({ state: 'detached' });
  expect(await isPinned()).toBe(false);

  await startTour();
  const steps = Number((await position.innerText()).split('/')[1]);
  for (let step = 2; step <= steps; step++) {
    await page.keyboard.press('Enter');
    await position.getByText(`${step}/${steps}`).waitFor();
  }
  await page.keyboard.press('Enter');
  await page.getByRole('dialog', { name: "That's it - you are all set!" }).getByTitle('Close').click();
  await expect.poll(isPinned).toBe(false);
  await expect.poll(async () => (await asked('/product_tours')).filter(({ method }) => method === 'POST').length).toBe(1);
});
