/*
 * Tests the wizard in two ways. Some tests click through the rendered screen against a local host
 * with example data, others create the draft or the list of steps directly, where the timing, the
 * answers or the type of home must be set exactly. The screen tests depend on the names, ids and
 * gaps in the example data, so a change there can break them.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { UnitApi } from '@app/features/properties/api/unit.api';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ModalService } from '@app/ui/modal/modal.service';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { firstValueFrom } from 'rxjs';
import { ListingWellDoneModalComponent } from '../actions/listing-well-done-modal.component';
import type { Listing } from '../api/listing';
import { ListingStatus, type ListingSyndication } from '../api/listing-terms';
import { ListingApi } from '../api/listing.api';
import { feature } from '../listings.lazy-states';
import { ListingSyndicationService } from '../syndication/listing-syndication.service';
import './listing-required-data-modal.component';
import { ListingWizardDraft } from './listing-wizard-draft';
import { listingWizardSteps } from './listing-wizard-steps';
import './listing-wizard.component';
import { ListingWizardForm } from './listing-wizard.form';

const features = ['properties', 'files', 'listings', 'screenings', 'leases', 'applications', 'team', 'timeline', 'accounting', 'contacts'];

/**
 * Opens a path as the given account and returns two shortcuts next to the screen: one picks from a
 * select by its label, the other answers a choice by its step.
 */
async function open(path: string, account = 'landlord') {
  const screen = await openScreen(path, { feature, host: await localHost(features, account) });
  const select = async (label: string, option: string) => (await screen.get(SelectHarness.with({ label }))).choose(option);
  // The name is a value of the step enum, which the screen uses as the id of the element around
  // the question.
  const answer = async (name: string, option: string) =>
    (await screen.get(ChoiceGroupHarness.with({ ancestor: `#${name}` }))).choose(option);
  return { screen, select, answer };
}

// Walks the whole way once. The home lacks two values, one kept with the unit and one with the
// property, so both requests of the modal are used.
it('asks for what a home lacks alone, keeps it there, and lists the home after its last question', async () => {
  const { screen, select, answer } = await open('/listings/wizard');
  await (await screen.get(PickerHarness)).choose('Station Loft');
  await screen.click('Next');
  expect(await screen.texts('[role=dialog] .pkl-label')).toEqual(['Bathrooms', 'Year built']);
  await screen.click('Cancel');
  // Giving up in the modal ends begin() before a listing is created.
  expect(screen.sent('POST /listings')).toEqual([]);

  // The first step is still open after the cancelled attempt, so the same button asks again.
  await screen.click('Next');
  await select('Bathrooms', '1.5');
  await (await screen.get(InputHarness.with({ label: 'Year built' }))).setValue('1995');
  await screen.click('Save');
  for (const label of ['Parking', 'Laundry', 'Air conditioning']) await select(label, 'None');
  await screen.click('Next');
  // Leaves the amenities without a choice; the click before has left the basic ones.
  await screen.click('Next');
  await answer('property_features', 'Alarm');
  await screen.click('Continue');

  // The house has some.
  expect(await screen.texts('#property_photos header')).toEqual(['Gallery2 of 25']);
  // No upload is needed, as the two pictures of the house already fill the gallery.
  await screen.click('Next');
  await screen.click('Continue');
  await (await screen.get(DatePickerHarness.with({ label: 'Available from' }))).setDate('03/01/2030');
  await select('Lease length', '12 Months');
  await screen.click('Next');
  // A no leaves out the details about pets, so the question about online applications comes next.
  // No click is needed in between, because a choice moves on by itself.
  await answer('pet_ask', 'No');
  // Another no leaves out screening and fee, and the ribbon follows directly.
  await answer('application_online_ask', 'No');
  await answer('ribbon', 'No ribbon');
  await screen.click('Continue');
  await select('Contact', 'Olivia Bennett');
  await screen.click('Next');
  await screen.click('Submit listing');
  expect(screen.url).toBe('/listings');
  expect((await screen.texts('[data-test=description]')).join()).toContain('listing is posted. The listing will be active for 30 days.');

  // A second visit shows that a home on the market is no longer offered in the picker.
  await screen.goTo('/listings/wizard');
  await (await screen.get(PickerHarness)).open();
  expect((await screen.texts('[role=option]')).join()).not.toContain('Station Loft');
});

// A row has a name, the type of home, the country, the questions answered with yes, and the ids of
// the steps that must be left out, in the order of asking.
it.each([
  ['a flat in the USA', UnitType.Apartment, 'US', { isOnline: true, hasFee: true, arePetsAllowed: true }, []],
  [
    'a storage unit',
    UnitType.Storage,
    'US',
    { isOnline: true, hasFee: true },
    ['basic_amenities', 'property_amenities', 'property_features', 'pet_ask', 'pet'],
  ],
  ['a shop', UnitType.Commercial, 'US', { isOnline: true, hasFee: true }, ['property_amenities', 'pet_ask', 'pet']],
  ['a flat elsewhere', UnitType.Apartment, 'GB', { isOnline: true, hasFee: true, arePetsAllowed: true }, ['screening_ask', 'syndication']],
  [
    'one without online applications',
    UnitType.Apartment,
    'US',
    { arePetsAllowed: true, hasFee: true },
    ['screening_ask', 'fee_ask', 'fee'],
  ],
  ['one without pets and fee', UnitType.Apartment, 'US', { isOnline: true }, ['pet', 'fee']],
])('leaves out what makes no sense for %s', (_home, type, country, answers, absent) => {
  const form = new ListingWizardForm();
  // The cast is for the type checker alone; the three names used in the rows all belong to
  // yes-or-no controls.
  for (const [name, answer] of Object.entries(answers)) form[name as 'isOnline'].setValue(answer);
  const draft = { form, listing: () => ({ unit: { type }, property: { country } }) } as unknown as ListingWizardDraft;
  // Steps without a condition yield undefined, so comparing with false keeps them out of the
  // result.
  const left = listingWizardSteps(draft).filter(({ when }) => when?.() === false);
  expect(left.map(({ id }) => id)).toEqual(absent);
});

// Covers a link to a home that can't be chosen, a draft that is resumed, and leaving with and
// without unsaved changes.
it('goes on with what was answered on an earlier visit, and asks before it is left about the rest alone', async () => {
  const { screen, select } = await open('/listings/wizard');
  const listings = TestBed.inject(ListingApi);
  const [listed, draft] = await Promise.all([1, 2].map((id) => firstValueFrom(listings.getItem(id))));
  await screen.goTo(`/listings/wizard?unit_id=${listed!.unit_id}`);
  const home = async () => (await screen.get(PickerHarness)).value();
  // Listing 1 is on the market, so choose() puts null into the control and the picker stays empty.
  expect(await home()).toBe('');

  await screen.goTo(`/listings/wizard?unit_id=${draft!.unit_id}`);
  expect(await home()).toBe('Garden Cottage');
  await screen.click('Next');
  for (const label of ['Parking', 'Laundry', 'Air conditioning']) await select(label, 'Other');
  await screen.click('Next');
  // Goes through without a question, since the amenities were saved by the click before.
  await screen.goTo('/listings');

  await screen.goTo(`/listings/wizard?unit_id=${draft!.unit_id}`);
  await screen.click('Next');
  // The value comes from the host, through begin() and fill(), as the earlier screen and its draft
  // are gone.
  expect(await (await screen.get(SelectHarness.with({ label: 'Parking' }))).value()).toBe('Other');
  // This change isn't saved, which is why closing has to ask first.
  await select('Parking', 'Garage');
  // The screen waits until the question is answered.
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  // The confirmation appears later. Until then the query finds nothing, the click throws, and
  // waitFor tries again.
  await vi.waitFor(() => document.querySelector<HTMLElement>('modal-confirm [data-test=cancel]')!.click());
  expect(await home()).toBe('Garden Cottage');
});

// Prepares a draft in which later questions are answered and the photos are not, and expects the
// wizard to stop at the photos.
it('asks in a draft for the first thing that is still missing', async () => {
  const { screen } = await open('/listings/wizard');
  const listings = TestBed.inject(ListingApi);
  const draft = await firstValueFrom(listings.getItem(3));
  const done = { parking_type: 'none', laundry_type: 'none', air_conditioning_type: 'none', features: ['alarm'] };
  // The unit and its property are completed first; otherwise begin() would open the modal for
  // missing details and wait there.
  await TestBed.inject(UnitApi).update(draft.unit_id!, { bedrooms: 3, bathrooms: 2 });
  await TestBed.inject(PropertyApi).update(draft.property_id!, { year: 1990 });
  // A no to pets is an answer too, because findReached() compares with null. The draft has thus
  // come at least as far as PetAsk, and the photos, which lie before it, are shown because their
  // control is invalid.
  await listings.update(3, { ...done, available: '03/01/2030', pets_allowed: false } as object);
  await screen.goTo(`/listings/wizard?unit_id=${draft.unit_id}`);
  await screen.click('Next');
  expect([...document.querySelectorAll('ks-wizard-step')].map(({ id }) => id)).toEqual(['property_photos']);
});

it('begins with the home that was chosen last, though the answer for another one comes later', async () => {
  // A storage unit with size, price and year lacks nothing, so no modal opens between the two
  // choices.
  const unit = { id: 5, type: UnitType.Storage, size: 9, price: 90, property: { year: 1990 } };
  const listing = documentOf({ id: 7, price: 90 });
  await openScreen('/', { answers: { 'GET /units/5': documentOf(unit), 'POST /listings': listing, 'GET /listings/7': listing } });
  // The component normally provides the draft. Its fields call inject(), which needs an injection
  // context when it is created by hand.
  const draft = TestBed.runInInjectionContext(() => new ListingWizardDraft());
  draft.form.unitId.setValue(5);
  // Not awaited on purpose: begin() has noted home 5 and waits for the host while the next line
  // chooses 6. When the answer arrives the two differ, so it returns false and sets no listing.
  const begun = draft.begin();
  draft.form.unitId.setValue(6);
  expect([await begun, draft.listing()]).toEqual([false, undefined]);
});

it('lists nothing while the partner sites are unpaid, and has them paid once', async () => {
  const paid = { rent_path: { enabled: true, synced_until: '2999-01-01 00:00:00' } } as ListingSyndication;
  // Lets the host refuse the first attempt to list and accept the second.
  let isDown = true;
  await openScreen('/', { answers: { 'PUT /listings/7/list': () => (isDown ? refusal(422, { message: 'Not now' }) : {}) } });
  // The first call stands for a payment that was given up, the later ones for sites that are paid.
  const pay = vi.spyOn(TestBed.inject(ListingSyndicationService), 'pay').mockResolvedValueOnce(undefined).mockResolvedValue(paid);
  const draft = TestBed.runInInjectionContext(() => new ListingWizardDraft());
  draft.listing.set({ id: '7', syndication: draft.form.sites.value.syndication } as Listing);
  expect(await draft.publish()).toBe(false);
  // Payment succeeds here and listing fails with 422. The paid syndication is already in the draft
  // at that point, as publish() stores it before it calls the host.
  await expect(draft.publish()).rejects.toThrow();
  isDown = false;
  expect(await draft.publish()).toBe(true);
  // The last call received the listing with the paid sites, so the service can see that nothing is
  // due any more.
  expect(pay).toHaveBeenLastCalledWith(expect.objectContaining({ syndication: paid }));
});

it('promises nothing for a home that was declined before', async () => {
  const screen = await openScreen('/');
  const property = { type: PropertyType.Single, fullAddress: '9 Elm Street' };
  // The same four values that leave() hands to the modal, with a status that changes its text.
  const data = { id: 7, property, unit: { name: '1' }, status: ListingStatus.Rejected };
  TestBed.inject(ModalService).open(ListingWellDoneModalComponent, { data });
  expect(await screen.texts('[data-test=description]')).toEqual(['9 Elm Street was declined before, so our team looks at it first.']);
});
