/*
 * Runs the application pages and their report tabs in a rendered screen against a local host,
 * signed in once as a tenant and otherwise as a landlord. Each test opens its own screen at an
 * address, acts by the visible names of buttons and reads texts back from the page. The expected
 * names and numbers come from the host's sample data, so a change there can break these tests.
 */
import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../applications.lazy-states';

/**
 * The features whose sample data the local host is started with; every test here shares the list.
 */
const features = [
  ...[
    'accounting',
    'applications',
    'contacts',
    'documents',
    'files',
    'geocode',
    'leases',
    'listings',
    'merchant-accounts',
    'messenger',
    'payment-provider',
  ],
  ...['payments', 'properties', 'screening-bureaus', 'screenings'],
];

/** The code of a dialog takes its time, and the dialog before may still be closing. */
const acknowledge = async (screen: { click(name: string): Promise<void> }, button: string) => {
  // Looks the dialog up anew on each call and by the text of its button, since a closing dialog
  // can still be in the document next to the new one.
  const dialog = () => [...document.querySelectorAll('[role=dialog]')].find(({ textContent }) => textContent.includes(button));
  // As long as the dialog or its checkbox is absent, the expression throws and waitFor tries
  // again, for up to ten seconds. The first run that finds the checkbox clicks it and ends the
  // wait, so it is ticked once.
  await vi.waitFor(() => dialog()!.querySelector<HTMLInputElement>('[data-test=acknowledge] input')!.click(), 10_000);
  await screen.click(button);
};

it('opens a report at a tab that is there, and leaves the county’s records closed until the landlord agrees', async () => {
  // The tab named in the address does not exist; the credit score must appear all the same.
  const screen = await openScreen('/applications/122/screening/142?tab=nothing', { feature, host: await localHost(features, 'landlord') });
  await acknowledge(screen, 'Confirm');
  expect(await screen.texts('[data-test=credit-score]')).toEqual(['548']);
  expect(await screen.texts('screening-view-payment h3')).toContain('LAKESHORE BANK');
  await screen.click('Eviction');
  // Checked before the second acknowledgement, to prove that the records are absent from the
  // document and not just hidden.
  expect(document.querySelector('[data-test=eviction-record]')).toBeNull();
  await acknowledge(screen, 'Show the records');
  await vi.waitFor(() => expect(document.querySelectorAll('[data-test=eviction-record]')).toHaveLength(3), 10_000);
});

it('shows renters what they are asked for, and no report of others', async () => {
  const screen = await openScreen('/applications/120/screening/139', { feature, host: await localHost(features, 'tenant') });
  expect(await screen.texts('banner-title')).toEqual(['Basic Full Check Pending']);
  await screen.click('Decline');
  await screen.click("Yes, I'm sure");
  expect(await screen.texts('banner-title')).toEqual(['Basic Full Check Declined']);
  // The same report that the landlord opens above; for the tenant it must look like an address
  // that does not exist.
  await screen.goTo('/applications/122/screening/142');
  expect(await screen.texts('placeholder-title')).toContain('There is nothing at this address');
});

it('tells who has the home before somebody else is approved for it', async () => {
  const screen = await openScreen('/applications/125/details', { feature, host: await localHost(features, 'landlord') });
  await screen.click('Approve');
  await vi.waitFor(
    async () => expect(await screen.texts('other-tenants')).toEqual([expect.stringContaining('Lucy Hart lives here')]),
    10_000,
  );
  await screen.click('Confirm');
  // Exactly one request: the warning must neither swallow the approval nor send it twice.
  expect(screen.sent('POST /landlord/applications/125/approve')).toHaveLength(1);
});
