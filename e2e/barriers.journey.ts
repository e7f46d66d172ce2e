import type { UIRouter } from '@uirouter/core';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { barriers } from './barriers';
import { homeOf, journey } from './harness';

/** The pages on which most of a working day is spent, with what opens on them. */
const PAGES: [path: string, ...buttons: string[]][] = [
  ['/calendar', 'Add task'],
  ['/', 'Resource center'],
  ['/property', 'Properties', 'Filter', 'Actions'],
  ['/property/5/view/profile', 'Actions'],
  ['/property/5/edit'],
  ['/units'],
  ['/units/501/property/5/view/profile'],
  ['/users/tenants'],
  ['/users/tenants/103/view', 'Timeline'],
  ['/users/tenants/add'],
  ['/users/professionals'],
  ['/equipment'],
  ['/keys'],
  ['/maintenance', 'Requests'],
  ['/transactions'],
  ['/transactions/1015/details', 'Mark as paid'],
  ['/transactions/income/add'],
  ['/transactions/deposit/return?client_id=101'],
  ['/transactions/deposit/apply?client_id=105'],
  ['/maintenance', 'Actions'],
  ['/maintenance/add'],
  ['/transactions/bulk_payments?client_id=101'],
  ['/recurring'],
  ['/recurring/add_income'],
  ['/recurring/70012/details', 'Actions'],
  ['/payments'],
  ['/balances'],
  ['/todo'],
  ['/todo/1/view'],
  ['/documents/personal'],
  ['/file_manager'],
  ['/settings/team_management'],
  ['/settings/accounting/invoices'],
  ['/property/5/units/501/leases/wizard'],
  ['/listings/1/stats'],
  ['/listings', 'Listings'],
  ['/listings/1/details', 'Timeline'],
  ['/leads', 'Leads'],
  ['/leads/61/view', 'Actions'],
  ['/premium_leads'],
  ['/messages'],
];

/** Phones have them in the drawer alone. */
const CHIPS: typeof PAGES = [
  ['/users/tenants', 'Lease'],
  ['/transactions', 'Date'],
];

/** As a link does, without loading the application anew. */
async function open(page: Page, path: string): Promise<void> {
  const titles = 'main :is(h1, [aria-level="1"])';
  await page.evaluate(
    ([url, old]) => {
      // The old page stays until the new one is there.
      for (const title of document.querySelectorAll(old!)) title.classList.add('is-old');
      // At once: the old page may be about to write its filter into the address.
      const { $injector } = window;
      $injector!.get('$rootScope').$apply(() => $injector!.get<UIRouter>('$uiRouter').urlService.url(url));
    },
    [path, titles],
  );
  await page.locator(`${titles}:not(.is-old)`).first().waitFor({ state: 'attached' });
  await page.waitForFunction(() => !document.querySelector('main [aria-busy=true]'));
}

for (const [device, width] of Object.entries({ 'a desk': 1280, 'a phone': 375 })) {
  journey(`nothing shuts anybody out at ${device}`, async ({ page, signInAs }) => {
    await page.setViewportSize({ width, height: 800 });
    await signInAs('landlord');
    await homeOf(page, 'Olivia').waitFor();
    const found: Record<string, string[]> = {};
    const look = async (place: string) => {
      const faults = await barriers(page);
      if (faults.length) found[place] = faults;
    };
    for (const [path, ...buttons] of width < 768 ? PAGES : [...CHIPS, ...PAGES]) {
      await open(page, path);
      await look(path);
      for (const name of buttons) {
        await page.getByRole('button', { name, exact: true }).first().click();
        await page.locator('.cdk-overlay-pane:not(:empty)').first().waitFor();
        await look(`${path}: ${name}`);
        await page.keyboard.press('Escape');
        await page.locator('.cdk-overlay-pane:not(:empty)').waitFor({ state: 'detached' });
        // On the next page it would open what explains an icon.
        await page.mouse.move(width - 1, 400);
      }
    }
    expect(found).toEqual({});
  });
}
