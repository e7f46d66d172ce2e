/*
 * Plays the unit screens from address to request against a table of canned answers. Each test
 * opens a path, acts through harnesses, and then checks the requests sent and the address reached.
 * Two properties carry the cases: a multi one whose unit has its own pages, and a single one whose
 * unit leads to the property.
 */
import { documentOf } from '@app/core/testing/played-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { PropertyType } from '../api/property-terms';
import { Bathrooms, Bedrooms, UnitType } from '../api/unit-terms';
import { feature } from '../properties.lazy-states';

const address = { address1: '410 Maple Street', cityAddress: 'Austin, TX 78704', fullAddress: '', country: 'US', state: 'TX' };
/**
 * Multi against Single is the difference the tests turn on; apart from id and name the two
 * properties are alike.
 */
const maple = { id: 102, name: 'Maple Court', type: PropertyType.Multi, currency: 'USD', ...address };
const oak = { id: 101, name: 'Oak House', type: PropertyType.Single, currency: 'USD', ...address };

const empty = { gallery: [], files: [], features: [], custom_features: [], description: null };
const flat = {
  id: 10201,
  name: '1A',
  type: UnitType.Apartment,
  price: 1450,
  deposit: 900,
  size: 68,
  ...empty,
  bedrooms: Bedrooms.Two,
  bathrooms: Bathrooms.One,
  is_rented: false,
  residents: [{ names: ['Ada Lee'], from: '2027-01-01' }],
  property: maple,
};
/**
 * Copies the flat, so price, rooms and residents are equal and only identity, type and property
 * differ.
 */
const house = { ...flat, id: 10101, name: '1', type: UnitType.SingleUnit, property: oak };

/**
 * The answers are fixed per method and path and ignore the query, so `GET /units` returns both
 * homes even when the address asks for property 102. Property 101 is answered too, since the pages
 * of its unit lead there.
 */
const host = {
  'GET /units': documentOf([flat, house]),
  'GET /units/10201': documentOf(flat),
  'GET /units/10101': documentOf(house),
  'GET /property/101': documentOf({ ...oak, ...empty, amenities: [], custom_amenities: [], meta: { id: 101 }, unitSingle: house }),
  'GET /property/101/finances': [],
  'GET /property/102': documentOf(maple),
  'GET /properties': documentOf([maple]),
  'DELETE /units/10201': {},
  'PUT /units/10201': { id: 10201, name: '1A' },
  'POST /units': { id: 7, name: '5A' },
  'GET /leases': documentOf([]),
  'GET /units/7': documentOf({ ...flat, id: 7, name: '5A' }),
};
const open = (path: string) => openScreen(path, { feature, answers: host });

it('lists the homes of all properties: a single one leads to its property, and is not deleted alone', async () => {
  const screen = await open('/units?q=map&property=102');
  // `toMatchObject` with a one-item array also proves that opening the page sends exactly one list
  // request.
  expect(screen.sent('GET /units')).toMatchObject([{ 'filter[q]': 'map', 'filter[property]': '102', page: '1', take: '12' }]);
  expect(await screen.texts('[data-test=unit-name] a')).toEqual(['Maple Court, Unit 1A', 'Oak House']);
  // The first row belongs to the multi property, so the link for adding keeps the filtered
  // property.
  expect(document.querySelector('[data-test=add-unit]')?.getAttribute('href')).toBe('/units/property/102/add');
  const links = [...document.querySelectorAll('.row-link')].map((link) => link.getAttribute('href'));
  expect(links).toEqual(['/units/10201/property/102/view/profile', '/property/101/view/profile']);

  const [ofFlat, ofHouse] = await screen.all(MenuHarness.with({ ancestor: 'column-table' }));
  // `Delete` is absent from the enabled entries of the single home.
  expect(await ofHouse!.entries({ isEnabled: true })).toEqual(['Edit', 'List', 'Move in']);
  await ofFlat!.choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  // Reading the texts lets the screen settle first, so that the second `GET /units`, the reload
  // after the deletion, is counted.
  await screen.texts();
  expect([screen.sent('DELETE /units/10201').length, screen.sent('GET /units').length]).toEqual([1, 2]);
});

// The first two rows are redirected to the property, view to view and edit to edit; the third
// shows that a unit of a multi property stays where it is.
it.each([
  ['/units/10101/property/101/view/profile', '/property/101/view/profile'],
  ['/units/10101/property/101/edit', '/property/101/edit'],
  ['/units/10201/property/102/view/profile', '/units/10201/property/102/view/profile'],
])('opens %s as %s', async (path, end) => {
  const screen = await open(path);
  await screen.texts();
  expect(screen.url).toBe(end);
});

it('sends what was changed in a unit', async () => {
  const screen = await open('/units/10201/property/102/edit');
  await (await screen.get(InputHarness.with({ label: 'Market rent' }))).setValue('1500');
  await screen.click('Update');
  // An exact match: only the changed price goes out, as a number although it was typed as text,
  // and none of the untouched fields.
  expect(screen.sent('PUT /units/10201')).toEqual([{ price: 1500 }]);
  expect(screen.url).toBe('/units/10201/property/102/view/profile');
});

it('adds a unit to the property that is chosen', async () => {
  const screen = await open('/units/property/add');
  await screen.click('Add');
  // The first click comes with nothing filled in and must send no request; the same button sends
  // one after property and name are given.
  expect(screen.sent('POST /units')).toEqual([]);
  await (await screen.get(PickerHarness.with({ label: 'Property' }))).choose('Maple Court');
  await (await screen.get(InputHarness.with({ label: 'Unit name' }))).setValue('5A');
  await screen.click('Add');
  expect(screen.sent('POST /units')).toMatchObject([{ property_id: 102, name: '5A' }]);
  // The 7 is the id from the answer to `POST /units`, so the page that follows depends on what the
  // host returns.
  expect(screen.url).toBe('/units/7/property/102/view/profile');
});
