/*
 * Checks how options and sites turn into each other, what is sent on saving, and what the form and
 * the modal tell. The first specs call plain functions on made-up sites, the next opens the form
 * alone, and the last walks through modal and checkout on a local host. The sites are built by one
 * helper, so a case differs from the next just in what it is about.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { openScreen } from '@app/ui/testing/open-screen';
import { firstValueFrom } from 'rxjs';
import type { Listing } from '../api/listing';
import { ListingApi } from '../api/listing.api';
import { ListingSyndicationHelper, ListingSyndicationOption as Option, toOptions, toSites } from '../api/listing-syndication';
import { ListingSyndicationFormComponent } from './listing-syndication-form.component';
import { ListingSyndicationService } from './listing-syndication.service';
import { changedSites, syndicationForm } from './syndication-form';

const off = { enabled: false };
const none = { apartments: off, realtor: off, dwelio: off, zillow: off, dormly: off };
/**
 * The paid site is written last, so extra sites can't replace it by accident.
 */
const sites = (enabled: boolean, synced_until: string | null, more = {}) => ({ ...none, ...more, rent_path: { enabled, synced_until } });
/**
 * Both dates lie far from the present, so the outcome doesn't depend on the day of the run.
 */
const [past, future] = ['2020-01-01 00:00:00', '2999-01-01 00:00:00'];

// One free site is enough to show the basic option. The advanced one takes both the switch and an
// end in the future: with the switch on, an end in 2020 or none at all shows nothing.
it.each([
  ['any free site', sites(false, null, { zillow: { enabled: true } }), [Option.Basic]],
  ['a paid period that runs', sites(true, future), [Option.Advanced]],
  ['one that is over', sites(true, past), []],
  ['one that was never paid', sites(true, null), []],
])('shows as chosen: %s', (_what, syndication, chosen) => {
  expect(toOptions(syndicationForm({ syndication }).getRawValue().syndication)).toEqual([Option.ListingWebsite, ...chosen]);
});

it('switches on all free sites, and keeps a paid period that isn’t used', () => {
  const chosen = toSites([Option.Basic], sites(true, future));
  expect(chosen).toMatchObject({
    apartments: { enabled: true },
    zillow: { enabled: true },
    rent_path: { enabled: false, synced_until: future },
  });
  // Choosing the advanced option again costs nothing, because its end in 2999 outlived being
  // switched off.
  expect(ListingSyndicationHelper.isAdvancedOptionEnabledAndUnpaid(toSites([Option.Advanced], chosen))).toBe(false);
});

it('sends the sites that were changed, and no others', () => {
  const stored = sites(true, past);
  // Choosing student housing alone switches dormly on and the paid site off. The other four are
  // off before and after, so they aren't sent.
  expect(changedSites(toSites([Option.StudentHousing], stored), stored)).toEqual({
    dormly: { enabled: true },
    rent_path: { enabled: false, synced_until: past },
  });
});

// Each case fails one condition alone: the first has an allowed type without verification, the
// second a verified user with a type that isn't taken.
it.each([
  [
    'nobody knows who they are',
    null,
    UnitType.Apartment,
    'Verify your identity to be able to publish your listings to the ILS listed below.',
  ],
  ['it is a storage', '2020-01-01', UnitType.Storage, 'Syndication to ILS is not available for Storage.'],
])('says why partner sites don’t take a home: %s', async (_why, verified_at, type, told) => {
  const listing = { unit: { type }, syndication: sites(false, null) } as unknown as Listing;
  const screen = await openScreen(ListingSyndicationFormComponent, {
    user: { verification: { verified_at } },
    inputs: { listing, parentFormGroup: syndicationForm(listing) },
  });
  const banners = await screen.texts('explanation-banner');
  // Zero enabled inputs proves that the whole choice is locked, besides the banner that says why.
  expect([banners, document.querySelectorAll('control-radio-point input:enabled').length]).toEqual([[told], 0]);
});

it('tells what somebody has chosen who leaves the checkout', async () => {
  const host = await localHost(
    ['listings', 'screenings', 'payments', 'payment-provider', 'accounting', 'leases', 'properties', 'contacts', 'files', 'maintenance'],
    'landlord',
  );
  const screen = await openScreen('/', { host });
  const service = TestBed.inject(ListingSyndicationService);
  // Not awaited yet, because edit settles when its modal closes, and that takes the clicks below.
  const saved = service.edit(await firstValueFrom(TestBed.inject(ListingApi).getItem(2, { include: ['unit', 'property'] })));
  await screen.texts('listing-syndication-form');
  document.querySelector<HTMLElement>('[data-test=advanced] input')!.click();
  await screen.click('Save');
  expect(await screen.texts('checkout-modal')).toHaveLength(1);
  await screen.click('Cancel');
  // The first Cancel leaves the checkout alone: one of the two modals remains, and the second
  // Cancel closes it.
  expect(await screen.texts('checkout-modal, listing-syndication-modal')).toHaveLength(1);
  await screen.click('Cancel');
  // The choice was stored before the checkout opened, so it is told although nobody paid.
  expect((await saved)?.rent_path.enabled).toBe(true);
});
