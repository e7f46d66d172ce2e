/*
 * Walks through the agreement wizard in two tests, one that ends without a signature and one that
 * asks for it. Both open the screen on a host that answers its requests, find buttons and fields
 * by their labels, and then look at the URL, the notices and the requests that were sent. The
 * browser features that the signature field needs are replaced before each test.
 */
import { HttpRequest } from '@angular/common/http';
import type { Feature } from '@app/core/portals/feature';
import { localHost } from '@app/core/testing/local-host';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ownerAgreementState } from '../shared/owner-agreement.states';
import './owner-agreement-email.component';
import './owner-agreement-wizard.component';

// Vitest lifts this call above the imports, so the components already get this class when they
// load. Its methods do nothing, as the tests type the signature instead of drawing it.
vi.mock('signature_pad', () => ({
  default: class {
    addEventListener(): void {}
    clear(): void {}
    off(): void {}
  },
}));

/**
 * The wizard's exit link leads to this state, so the last check of the first test needs it
 * registered.
 */
const view = { name: 'owners.view', url: '/{id:[0-9]+}/view?tab', template: '' };
const feature: Feature = {
  states: { landlord: [{ name: 'owners', parent: 'app.root', url: '/users/owners', abstract: true }, view, ownerAgreementState] },
};
const features = 'agreements contacts documents feed files leases messenger owner-agreements properties team timeline'.split(' ');
const ARTHUR = 519;
const IVY_COTTAGE = 122;

const off = { activate: false, amount_type: 'percent', amount: null };
const noFees = {
  is_flat_distribution: false,
  is_net_distribution: false,
  flat_distribution_recurring: null,
  net_distribution_recurring: null,
  reserve_amount: null,
  owner_settings: {
    management_fee_settings: { from_first_rent: off, from_going_rent: off },
    is_renewal_fee_enabled: false,
    renewal_fee_settings: { amount_type: 'percent', amount: null },
    is_service_fee_enabled: false,
    service_fee_settings: { amount_type: 'percent', amount: null },
  },
};

beforeEach(() => {
  // The context offers `scale` alone; code that calls another of its methods would throw here.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({ scale: () => undefined } as never);
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
});

it('makes nothing of no property, and an agreement that holds at once without a signature', async () => {
  const screen = await openScreen('/users/owners/201/agreements', { feature, host: await localHost(features, 'pm') });
  await (await screen.get(InputHarness.with({ label: 'Agreement #' }))).setValue('PM-8');
  await screen.click('Next');
  await screen.click('Continue');
  // Saving the terms puts the new id into the URL. That happens after the click, hence the
  // polling.
  await expect.poll(() => screen.url).toMatch(/agreements\?id=\d+$/);
  expect(await screen.texts('[data-test=property-row] th')).toEqual(['Oak House']);
  // The properties come selected, so one toggle leaves none and the step refuses to go on. The
  // second toggle further down selects them again.
  const [all] = await screen.all(ControlCheckboxHarness);
  await all!.toggle();
  await screen.click('Continue');
  expect(await screen.notices()).toContain('Select at least one property');
  await all!.toggle();
  await screen.click('Continue');
  // Takes the digits at the end of the URL: `agreements?id=12` gives 12.
  const path = `/landlord/owners/agreements/${/\d+$/.exec(screen.url)![0]}` as const;
  await (await screen.get(SelectHarness.with({ label: 'Select template' }))).choose('Property management agreement');
  await screen.click('Next');
  await screen.click('Create');
  const [{ agreements }] = screen.sent(`PUT ${path}/signature`) as [{ agreements: { text: string }[] }];
  // Expects exactly one text with the name filled in; a second row would fail as well.
  expect(agreements.map(({ text }) => text.includes('Grace Whitfield'))).toEqual([true]);
  await expect.poll(() => screen.url).toBe('/users/owners/201/view?tab=agreements');
});

it('asks for the address of whoever shall sign, and sends nothing without it', async () => {
  const host = await localHost(features, 'pm');
  const owners = [{ owner_id: ARTHUR, ownership: 100 }];
  // Has to come before the screen is opened, because the wizard reads ownership and properties
  // while it loads.
  await host.answer(new HttpRequest('PUT', `http://api.test/property/${IVY_COTTAGE}/owners`, { owners, ...noFees }));
  const screen = await openScreen(`/users/owners/${ARTHUR}/agreements`, { feature, host });
  await (await screen.get(InputHarness.with({ label: 'Agreement #' }))).setValue('PM-9');
  // The first two buttons get past the terms and the owners, the third past the properties. The
  // last one passes the templates untouched, as a single blank row is accepted.
  for (const button of ['Next', 'Continue', 'Continue', 'Next']) await screen.click(button);
  await (await screen.get(SwitchHarness.with({ label: 'Send to sign' }))).toggle();
  // A function, since the id is known only after the first save and the list of requests has to be
  // read anew for each check.
  const sent = () => screen.sent(`PUT /landlord/owners/agreements/${/\d+$/.exec(screen.url)![0]}/signature`);
  await screen.click('Type signature');
  await (await screen.get(InputHarness.with({ label: 'Initials' }))).setValue('MR');
  await (await screen.get(InputHarness.with({ label: 'Full name' }))).setValue('Marcus Reed');
  await screen.click('Send to sign');
  // The consent box isn't ticked yet, so the form is invalid and holds the request back.
  expect(sent()).toEqual([]);
  await (await screen.get(ControlCheckboxHarness)).toggle();
  await screen.click('Send to sign');
  await screen.click('Cancel');
  expect(sent()).toEqual([]);

  // Cancelling has left the address missing, so the same button asks for it again.
  await screen.click('Send to sign');
  await (await screen.get(InputHarness.with({ label: 'Arthur Pemberton' }))).setValue('arthur@mail.test');
  await screen.click('Save');
  await expect.poll(() => screen.notices()).toContain('Invitation to sign a property management agreement is sent!');
});
