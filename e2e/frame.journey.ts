import type { IAngularStatic, IRootScopeService } from 'angular';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { barriers } from './barriers';
import { homeOf, journey } from './harness';

declare const angular: IAngularStatic;

const isOpen = (page: Page): Promise<boolean> => page.locator('.m-sidebar.visible').isVisible();

/** Where the icons of the sidebar stand. */
const icons = (page: Page): Promise<string> =>
  page
    .locator('.m-sidebar .item-link .icon')
    .evaluateAll((elements) => elements.map((element) => Object.values(element.getBoundingClientRect().toJSON()).join()).join(' '));

journey('the sidebar opens at the pointer without a jump, and stays when it is pinned', async ({ page, signInAs }) => {
  await page.setViewportSize({ width: 1280, height: 800 });
  await signInAs('landlord');
  await homeOf(page, 'Olivia').waitFor();
  expect(await isOpen(page)).toBe(false);
  const places = await icons(page);
  await page.mouse.move(35, 300);
  await expect.poll(() => isOpen(page)).toBe(true);
  expect(await icons(page)).toBe(places);
  expect(await barriers(page)).toEqual([]);
  await page.mouse.move(700, 500);
  await expect.poll(() => isOpen(page)).toBe(false);

  await page.getByRole('button', { name: 'Open sidebar' }).click();
  await page.reload();
  await homeOf(page, 'Olivia').waitFor();
  expect(await isOpen(page)).toBe(true);
  expect((await page.getByRole('main').boundingBox())?.x).toBe(255);
});

journey('pages change within the frame, which names the way to them', async ({ page, signInAs, api, asked }) => {
  await signInAs('landlord');
  await homeOf(page, 'Olivia').waitFor();
  const frame = await page.locator('.m-sidebar').elementHandle();
  await api('DELETE', '/dev/log');

  // With the keyboard alone.
  const navigation = page.getByRole('navigation', { name: 'Main' });
  await navigation.getByRole('button', { name: 'Accounting' }).focus();
  await page.keyboard.press('Enter');
  await navigation.getByRole('link', { name: 'Transactions' }).waitFor();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.getByRole('heading', { name: 'Transactions' }).waitFor();
  expect(await page.getByRole('navigation', { name: 'Breadcrumbs' }).getByRole('listitem').allInnerTexts()).toEqual([
    'Dashboard',
    'Transactions',
  ]);
  await expect.poll(() => page.title()).toBe('Transactions - Keystead');
  expect(await frame?.evaluate((element) => element.isConnected)).toBe(true);
  // The frame itself asks for nothing anew.
  expect((await Promise.all(['/auth', '/config', '/counters', '/brand'].map(asked))).flat()).toEqual([]);
});

journey('the pointer over a page costs the legacy views no pass', async ({ page, signInAs, quiet }) => {
  await signInAs('landlord');
  await homeOf(page, 'Olivia').waitFor();
  await page.evaluate(() => {
    const scope = angular.element(document.body).injector().get<IRootScopeService>('$rootScope');
    scope.$watch(() => void (document.body.dataset['passes'] = `${Number(document.body.dataset['passes'] ?? 0) + 1}`));
    scope.$digest();
  });
  const passesDuring = async (act: () => Promise<void>): Promise<number> => {
    const count = async () => Number(await page.getAttribute('body', 'data-passes'));
    const before = await count();
    await act();
    return (await count()) - before;
  };
  // What the start has left to do is over, also the charts, which come with a file of their own.
  await quiet();
  await expect.poll(() => passesDuring(() => page.waitForTimeout(500))).toBe(0);
  await page.mouse.move(300, 100);
  expect(await passesDuring(() => page.mouse.move(900, 600, { steps: 50 }))).toBe(0);
  // The sidebar opens there.
  expect(await passesDuring(() => page.mouse.move(35, 300))).toBeGreaterThan(0);
});

journey('a phone has its navigation at the bottom, and the other pages behind a button', async ({ page, signInAs }) => {
  await page.setViewportSize({ width: 375, height: 760 });
  await signInAs('landlord');
  const bar = page.getByRole('navigation', { name: 'Quick access' });
  await bar.waitFor();
  expect((await bar.innerText()).match(/[A-Z][a-z]+/g)).toEqual(['Dashboard', 'Messaging', 'Notifications', 'Account']);
  expect(await barriers(page)).toEqual([]);

  await page.getByRole('button', { name: 'Open sidebar' }).click();
  await page.getByRole('button', { name: 'Leasing' }).click();
  await page
    .getByRole('navigation', { name: 'Main' })
    .getByRole('link', { name: /^Leads/ })
    .click();
  await page.getByRole('heading', { name: 'Leads' }).waitFor();
  await expect.poll(() => page.locator('.m-sidebar').isVisible()).toBe(false);
});
