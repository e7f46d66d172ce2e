/*
 * Tests the dialog for a listing's application settings from the details screen down to the
 * requests it sends. Each test calls `edit`, which opens the details at a local host and presses
 * the button in the online application card; the test then moves switches, saves, and reads the
 * card again through `card`. The card shows what was really stored, so it tells a refused save
 * from one that went through.
 */
import { HttpRequest } from '@angular/common/http';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { type LocalHost, localHost } from '@app/core/testing/local-host';
import { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../listings.lazy-states';

const hosts = ['properties', 'files', 'listings', 'screenings', 'leases', 'applications', 'team', 'timeline', 'geocode'];
const packages = { [ScreeningPackageType.TransUnionTazWorksFullBasic]: { price: 40 } };

/**
 * Returns with the dialog already open. `toggle` and `card` look up their elements on each call,
 * so they still work after the dialog has redrawn its fields or has closed.
 */
async function edit(path: string, host: LocalHost) {
  // Long texts measure themselves.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  const config = { organizations: {}, external_api_url: 'http://api.test', screenings: { packages } };
  const providers = [{ provide: APP_CONFIG, useValue: config }];
  const screen = await openScreen(path, { feature, host, providers });
  await (await screen.get(ButtonHarness.with({ ancestor: 'listing-view-application-online' }))).click();
  const toggle = async (label: string) => (await screen.get(SwitchHarness.with({ label }))).toggle();
  const card = () => screen.texts('listing-view-application-online panel-main-item-text');
  return { screen, toggle, card };
}

it('asks for the fee again when online applications have been off meanwhile, and says whom a change concerns', async () => {
  const { screen, toggle, card } = await edit('/listings/10/details', await localHost(hosts, 'pm'));
  const banners = () => screen.texts('[data-test=data-changed-banner]');
  expect(await banners()).toEqual([]);
  // A function, so that the field is searched for afresh after the switches have moved.
  const fee = () => screen.get(InputHarness.with({ name: 'fee_amount' }));
  await (await fee()).setValue('');
  // Off and on again: the first click takes the fee out of the form's checks, the second has to
  // bring it back, still empty.
  await toggle('Renters can apply online');
  await toggle('Renters can apply online');
  expect(await banners()).toHaveLength(1);
  await screen.click('Save');
  expect(await (await fee()).errorText()).toBe('Required field');
  // The empty fee stops the form before `save` runs, so no request leaves.
  expect(screen.sent('PATCH /listings/10')).toEqual([]);

  // With the fee off, its empty amount no longer blocks the save, and the card ends at "None".
  await toggle('Applicants pay an application fee');
  await toggle('A screening report is required');
  await screen.click('Save');
  expect(await card()).toEqual(['None', 'Not required']);
});

it('saves nothing as long as the bureaus lack something', async () => {
  const { screen, toggle, card } = await edit('/listings/1/details', await localHost(hosts, 'landlord'));
  expect(await card()).toEqual(['As in your settings', 'Not required']);
  await toggle('A screening report is required');
  await (await screen.get(ChoiceGroupHarness)).choose('Full Check');
  await screen.click('Save');
  // Cancelling here makes the validation fail, so `save` is refused and the settings dialog stays
  // open with the reason.
  await (await screen.get(ButtonHarness.with({ ancestor: 'screening-validation-modal', name: 'Cancel' }))).click();
  expect(await screen.texts('listing-application-settings-modal')).toEqual([expect.stringContaining('Nothing has been saved yet')]);
  expect(await card()).toEqual(['As in your settings', 'Not required']);
});

it('asks for no report outside the USA, whatever the listing says', async () => {
  const host = await localHost(hosts, 'pm');
  // Talks to the host directly, past the screen, to prepare data. The return type serves both
  // answers: a list for the search, one record for the POST.
  const ask = (method: string, path: string, data?: object) =>
    host.answer(new HttpRequest(method, `http://api.test${path}`, data && { data })) as Promise<{
      data: { id: string }[] & { id: string };
    }>;
  const { data: camden } = await ask('GET', '/units?filter[search]=Camden');
  const unit = { data: { type: 'units', id: camden[0]!.id } };
  const { id } = (await ask('POST', '/listings', { type: 'listings', attributes: {}, relationships: { unit } })).data;
  // The stored listing demands a report although its home is outside the USA, which is the
  // contradiction under test.
  const attributes = { enable_receive_online: true, screening_required: true };
  await ask('PATCH', `/listings/${id}`, { type: 'listings', id, attributes, relationships: {} });

  const { screen, toggle, card } = await edit(`/listings/${id}/details`, host);
  expect(await screen.texts('screening-package-select')).toEqual([]);
  await toggle('Applicants pay an application fee');
  await (await screen.get(InputHarness.with({ name: 'fee_amount' }))).setValue('20');
  await screen.click('Save');
  // One text instead of two: the card has no entry for screening here.
  expect(await card()).toEqual(['£20.00']);
});
