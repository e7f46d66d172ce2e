/*
 * Tests the listing sections in two ways. The first two tests open a section's dialog through the
 * edit action, work it by its harnesses and read the listing back from the API, so they judge what
 * was stored and not what the dialog shows. The last one draws the basic amenities alone, without
 * a host, and compares fields and validity for several types of home.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { firstValueFrom } from 'rxjs';
import { ListingEditActionService } from '../actions/listing-edit-action.service';
import type { SectionName } from '../actions/listing-section-modal.component';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import { basicAmenitiesForm } from './home-forms';
import { ListingBasicAmenitiesFormComponent } from './listing-basic-amenities-form.component';

/** Of Birch Court 3. */
async function open() {
  const features = ['properties', 'files', 'listings', 'screenings', 'leases', 'applications', 'accounting', 'contacts', 'timeline'];
  const screen = await openScreen('/', { host: await localHost(features, 'landlord') });
  // Asks the API anew on each call, so an expectation after a save sees the stored state.
  const listing = () => firstValueFrom(TestBed.inject(ListingApi).getItem(1, { include: ['gallery', 'avatar', 'property', 'unit'] }));
  // `void` drops the result of the action without waiting for it, so the test can go on to work
  // the dialog.
  const edit = async (section: SectionName) => void TestBed.inject(ListingEditActionService).actionFor(section, await listing()).run!();
  return { screen, listing, edit };
}

it('loses a deleted photo when the dialog is saved, and not before', async () => {
  const { screen, listing, edit } = await open();
  const { length } = (await listing()).gallery;
  // Cancel goes first: it must leave the photo in place, and the second round then needs that same
  // photo to delete.
  for (const [end, left] of [
    ['Cancel', length],
    ['Save', length - 1],
  ] as const) {
    await edit('photos');
    await screen.click(/^Delete Living room/);
    // Confirmed in both rounds, which shows that the confirmation alone deletes nothing.
    await (await screen.get(ConfirmHarness)).confirm();
    await screen.click(end);
    expect((await listing()).gallery).toHaveLength(left);
  }
});

it('keeps nothing of a pet policy once pets are no longer allowed', async () => {
  const { screen, listing, edit } = await open();
  const toggle = async () => (await screen.get(SwitchHarness.with({ label: 'Pets allowed' }))).toggle();
  await edit('petPolicy');
  await toggle();
  await (await screen.get(ChoiceGroupHarness.with({ name: 'pets' }))).choose('Cat');
  await (await screen.get(InputHarness.with({ label: 'Pet fee' }))).setValue('25');
  await screen.click('Save');
  // The label "Cat" is stored as its key, and the typed text as a number.
  expect(await listing()).toMatchObject({ pets_allowed: true, pets: ['cat'], pets_fee: 25 });

  await edit('petPolicy');
  // Only the switch is moved; the pets and the fee from the first save must go by themselves.
  await toggle();
  await screen.click('Save');
  expect(await listing()).toMatchObject({ pets_allowed: false, pets: [], pets_fee: null });
});

// Each row holds a type, the labels expected for it, and whether the form is valid with nothing
// filled in.
it.each([
  [UnitType.Apartment, ['Parking', 'Laundry', 'Air conditioning'], false],
  [UnitType.Commercial, ['Parking', 'Air conditioning'], false],
  [UnitType.Storage, [], true],
  [undefined, ['Parking', 'Laundry', 'Air conditioning'], false],
])('asks for the basic amenities that a home of type %s has', async (type, labels, isValidEmpty) => {
  // Starts with all three controls empty and required; the component has to lift the rule where a
  // field doesn't apply.
  const parentFormGroup = basicAmenitiesForm();
  const screen = await openScreen(ListingBasicAmenitiesFormComponent, {
    inputs: { listing: { unit: { type } } as unknown as Listing, parentFormGroup },
  });
  // Storage has no fields, so its empty form must be valid. A commercial home lacks just the
  // laundry and stays invalid, because two required fields are still empty.
  expect([await screen.texts('.pkl-label'), parentFormGroup.valid]).toEqual([labels, isValidEmpty]);
});
