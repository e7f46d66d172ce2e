/*
 * Plays the check of a property against a local or a failing host. Each test opens a screen, calls
 * validateScreening for the same property and looks at the modal that asks for corrections. Where
 * the modal is expected, the promise is kept and awaited last, because it settles only once
 * somebody saves or cancels.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { GeoHarness } from '@app/ui/forms/address/testing/geo.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { type ScreenedProperty, ScreeningValidationService } from '../api/screening-validation.service';

const birchCourt: ScreenedProperty = { id: '5', address1: '88 Birch Street', city: 'Austin', state: 'TX', zip: '78704', country: 'US' };
const host = () => localHost(['properties', 'screenings', 'applications', 'leases', 'contacts', 'geocode'], 'landlord');
const validate = () => TestBed.inject(ScreeningValidationService).validateScreening(birchCourt);

it('asks for what the bureaus miss, and keeps it for the next time', async () => {
  const screen = await openScreen('/', { host: await host() });
  const asked = validate();
  expect(await screen.texts('screening-validation-modal .pkl-error')).toHaveLength(4);
  // Looks the input up by its label on each call. A label that isn't there makes the test fail,
  // since the first match is taken unchecked.
  const fill = async (label: string, text: string) => (await screen.all(InputHarness.with({ label })))[0]!.setValue(text);
  await (await screen.all(GeoHarness))[0]!.type('12 Elm Street');
  await fill('City', 'Austin');
  await fill('State / region', 'TX');
  // A ZIP code that doesn't fit TX: Save has to leave the modal open with this one error.
  await fill('ZIP / Postal code', '10001');
  await screen.click('Save');
  expect(await screen.texts('screening-validation-modal .pkl-error')).toEqual(['This ZIP code belongs to another state than TX.']);
  await fill('ZIP / Postal code', '78704');
  await screen.click('Save');
  expect(await asked).toMatchObject(birchCourt);
  // Nothing is filled in here: the second call has to settle without further input.
  expect(await validate()).toEqual(birchCourt);
});

it('gives nothing back to who leaves it', async () => {
  const screen = await openScreen('/', { host: await host() });
  const asked = validate();
  await screen.texts('screening-validation-modal');
  await screen.click('Cancel');
  expect(await asked).toBeUndefined();
});

it('asks for nothing when the host has failed', async () => {
  const screen = await openScreen('/', { answers: { 'POST /screenings/validate_landlord': refusal(500) } });
  await expect(validate()).rejects.toMatchObject({ status: 500 });
  expect(await screen.texts('screening-validation-modal')).toEqual([]);
});
