/*
 * Walks through the page of a planned rent change: one lease is given a rise, which is then
 * cancelled, and another doesn't allow a change. The tests fill in the form as a user would, then
 * look at the requests sent and the page they end on.
 */
import type { Feature } from '@app/core/portals/feature';
import { localHost } from '@app/core/testing/local-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { rentEditState } from '../shared/rent-edit.states';

/**
 * The abstract parent gives the url its property and unit, each in digits alone, and can't be
 * opened by itself.
 */
const leases = { name: 'leases', parent: 'app.root', url: '/property/{property_id:[0-9]+}/units/{unit_id:[0-9]+}/leases', abstract: true };
const feature: Feature = { states: { landlord: [leases, rentEditState] } };
const features = ['accounting', 'contacts', 'files', 'leases', 'properties', 'team'];

/**
 * Unit and lease share one number here, so a single id fills both places in the url.
 */
const open = async (id: number) =>
  openScreen(`/property/107/units/${id}/leases/${id}/rent_edit`, { feature, host: await localHost(features, 'pm') });

it('plans a change in percent for tenants who pay individually, and cancels it', async () => {
  const screen = await open(10704);
  await (await screen.get(InputHarness.with({ name: 'percent' }))).setValue('3.33');
  expect(await screen.texts('[data-test=new-rent]')).toEqual(['New rent$2,221.60']);
  await screen.click('Update');
  // The test sets nothing but the percent: the type and the method are those the form starts with.
  expect(screen.sent('PUT /landlord/leases/10704/rent_change')).toMatchObject([{ type: 'increase', method: 'percent', percent: 3.33 }]);
  expect([screen.url, await screen.texts('modal-confirm')]).toEqual([
    '/users/tenants/256/leases/10704',
    [expect.stringContaining('You have successfully scheduled a Rent increase.')],
  ]);
  await screen.click('Ok, got it!');

  // Saving has left the form, so it is opened again, now with a planned change to cancel.
  await screen.goTo('/property/107/units/10704/leases/10704/rent_edit');
  await screen.click('Cancel the planned change');
  await screen.click("Yes, I'm sure");
  expect(screen.sent('DELETE /landlord/leases/10704/rent_change')).toHaveLength(1);
  expect(screen.url).toBe('/users/tenants/256/leases/10704');
});

it('leads to a lease whose rent can not change', async () => {
  expect((await open(90005)).url).toBe('/users/tenants/254/leases/90005');
});
