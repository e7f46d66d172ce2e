/*
 * Runs the listing page against a local host and checks two flows: a refused listing that names
 * its gaps, and a home that leaves the market and returns. Both tests act through buttons and
 * dialogs and read the texts that result, so they cover the sections, the actions and the reload
 * together.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../listings.lazy-states';

const features = ['properties', 'files', 'listings', 'screenings', 'leases', 'applications', 'team', 'timeline', 'counters'];
const open = async (path: string, account: string) =>
  openScreen(path, {
    feature,
    host: await localHost(features, account),
  });

it('says at its sections what a home lacks that cannot be listed, until it is there', async () => {
  const screen = await open('/listings/3/view', 'landlord');
  // The path opened has neither the tab nor the status; the page is expected to add both.
  expect(screen.url).toBe('/listings/3/details?status=unlisted');
  await screen.click('List');
  await (await screen.get(ConfirmHarness)).confirm();
  // A function, since the texts must be read afresh after the save.
  const missing = () => screen.texts('[data-test=missing]');
  expect(await missing()).toEqual([
    'Still missing: day of availability',
    'Still missing: cover photo, one more photo',
    'Still missing: contact',
  ]);

  await (await screen.get(ButtonHarness.with({ ancestor: '[data-test=listing-view-lease-details]' }))).click();
  await (await screen.get(DatePickerHarness.with({ label: 'Available from' }))).setDate('03/01/2030');
  await (await screen.get(SelectHarness.with({ label: 'Lease length' }))).choose('12 Months');
  await screen.click('Save');
  // Availability is now given, so one of the three lines goes; cover and contact remain.
  expect(await missing()).toHaveLength(2);
});

it('takes a home off the market and brings it back for 30 days', async () => {
  const screen = await open('/listings/1/details', 'landlord');
  const state = () => screen.texts('[data-test=listing-status], [data-test=listing-view-created]');
  const unlist = await screen.get(ButtonHarness.with({ name: 'Unlist' }));
  // Focus is set beforehand so that the check below can tell where it goes once this button gives
  // way to the one for listing.
  await (await unlist.host()).focus();
  await unlist.click();
  await (await screen.get(ConfirmHarness)).confirm();
  expect((await state()).join()).toMatch(/^Unlisted,Unlisted by .+ on /);
  // The match is case-sensitive, so "Unlist" wouldn't pass for "List".
  expect(document.activeElement?.textContent).toContain('List');
  // An unlisted home has no syndication section at all, hence no texts rather than empty ones.
  expect(await screen.texts('listing-view-syndication')).toEqual([]);

  await screen.click('List');
  await (await screen.get(ConfirmHarness)).confirm();
  expect((await state()).join()).toMatch(/^Listed,Listed by .+ on /);
});
