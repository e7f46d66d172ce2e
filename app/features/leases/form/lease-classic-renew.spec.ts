import { HttpRequest } from '@angular/common/http';
import type { Feature } from '@app/core/portals/feature';
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { LandlordLease } from '../api/lease-write';
import { renewState, unitClassicState } from '../shared/lease-classic.states';
import { getNextLease } from './lease-classic-renew-editor';

const leases = { name: 'leases', parent: 'app.root', url: '/property/{property_id:[0-9]+}/units/{unit_id:[0-9]+}/leases', abstract: true };
const feature: Feature = { states: { landlord: [leases, renewState, unitClassicState] } };
const features = ['accounting', 'contacts', 'files', 'leases', 'properties', 'team'];
const RENEW = 'PUT /landlord/leases/10203/renew';

const open = async (answers = {}, id = 10203) =>
  openScreen(`/property/102/units/${id}/leases/classic/${id}/renew`, { feature, host: await localHost(features, 'pm'), answers });

it('checks each part, and makes the next lease once, at the end', async () => {
  const screen = await open();
  for (const button of ['Next', 'Next']) await screen.click(button);
  expect(screen.sent(RENEW)).toMatchObject([{ only_validation: true }, { only_validation: true }]);
  await screen.click('Renew lease');
  const sent = screen.sent(RENEW).at(-1) as { lease_transactions: { deposits: unknown[] }; renewal_fee: object };
  expect([sent.lease_transactions.deposits, sent.renewal_fee]).toEqual([[], { is_enabled: true, amount_type: 'fixed', amount: 150 }]);
  expect(sent).not.toHaveProperty('only_validation');
  expect(screen.url).toMatch(/^\/users\/tenants\/215\/leases\/\d+$/);
});

it('proposes the rent as it is planned by then, and says so', async () => {
  const host = await localHost(features, 'pm');
  const screen = await openScreen('/property/106/units/10601/leases/classic/10601/renew', { feature, host });
  await screen.click('Next');
  expect(await screen.texts('[data-test=rent-explanation]')).toEqual([
    expect.stringMatching(/^\$2,040.00 monthly.*With the change of rent that is planned for/s),
  ]);
});

it('says that rent from behind the end of a lease counts again', async () => {
  const host = await localHost(features, 'pm');
  const date = new Date(Date.now() - 40 * 86_400_000).toISOString().slice(0, 10);
  await host.answer(new HttpRequest('PUT', 'http://api.test/landlord/leases/10601/end', { date }));
  const screen = await openScreen('/property/106/units/10601/leases/classic/10601/renew', { feature, host });
  await screen.click('Next');
  expect(await screen.texts('[data-test=rent-explanation]')).toEqual([
    expect.stringMatching(/Rent that was posted until .* counts again, up to the first invoice\./),
  ]);
});

it.each([
  ['2027-03-31', '2028-04-01'],
  ['2026-11-30', '2027-12-01'],
  ['2019-06-30', '2027-12-29'],
])('proposes a last day to come after a lease until %s', (rent_to, expected) => {
  const lease = {
    rent_from: '2019-01-01',
    rent_to,
    move_out_date: null,
    increase_rent: null,
    lease_transactions: { rent: null, additional: [] },
  };
  expect(getNextLease(lease as unknown as LandlordLease, '2026-12-29').rent_to).toBe(expected);
});

it('says at its field what is wrong with a part', async () => {
  const screen = await open({ [RENEW]: refusal(422, { errors: { name: ['This number is taken.'] } }) });
  await screen.click('Next');
  expect(await screen.texts('[data-test=lease-name]')).toEqual([expect.stringContaining('This number is taken.')]);
});

it('asks before a renewal is left of which a part was checked', async () => {
  const screen = await open();
  await screen.click('Next');
  // The screen waits for the way out to be open, or closed.
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  await vi.waitFor(() => expect(document.querySelector('modal-confirm')!.textContent).toContain('You will lose any changes made'));
  document.querySelector<HTMLElement>('modal-confirm [data-test=confirm]')!.click();
  await vi.waitFor(() => expect(screen.url).not.toContain('/renew'));
});

it('opens no form for a lease that was renewed', async () => {
  const screen = await open({}, 10702);
  expect(screen.url).toBe('/users/tenants/232/leases/10702');
});

it('offers to delete a new lease that is left after its first part', async () => {
  const host = await localHost(features, 'pm');
  const screen = await openScreen('/property/102/units/10203/leases/classic', { feature, host });
  await (await screen.get(PickerHarness.with({ label: 'Tenants' }))).choose('Claire Dawson');
  await screen.click('Next');
  const id = /lease_id=(\d+)/.exec(screen.url)![1];
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  await vi.waitFor(() => expect(document.querySelector('modal-confirm')!.textContent).toContain("You're about to delete this lease"));
  document.querySelector<HTMLElement>('modal-confirm [data-test=confirm]')!.click();
  await vi.waitFor(() => expect(screen.sent(`DELETE /landlord/leases/${id}`)).toHaveLength(1));
  await vi.waitFor(() => expect(screen.url).not.toContain('/classic'));
});
