/*
 * Plays the page through its harnesses against a table of answers in place of the host. Most tests
 * open an address, fill fields by their labels, and then compare the requests sent, the address
 * reached or the texts shown. The data at the top describes one house, which the tests vary by
 * overriding single answers. Together they cover adding, editing, locked currency, uploads, phones
 * and permissions.
 */
import { TestBed } from '@angular/core/testing';
import { UserRole } from '@app/core/user/user-role';
import type { Feature } from '@app/core/portals/feature';
import { documentOf, refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { UploadHarness } from '@app/ui/files/testing/upload.harness';
import { GeoHarness } from '@app/ui/forms/address/testing/geo.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ModalService } from '@app/ui/modal/modal.service';
import { ModalHarness } from '@app/ui/modal/testing/modal.harness';
import { ImageType } from '@app/ui/services/media/image-type';
import { openScreen } from '@app/ui/testing/open-screen';
import { CommunityAmenity, PropertyManagementStatus, PropertyType } from '../api/property-terms';
import { Bedrooms, UnitFeature, UnitType } from '../api/unit-terms';
// Else the first test would wait for their code.
import '../forms/dialogs/property-create-well-done-modal.component';
import './property-edit.component';
import { states } from './property-edit.states';

/**
 * The abstract parent gives the states their "/property" prefix and can't be opened itself.
 */
const feature: Feature = { states: { landlord: [{ name: 'property', parent: 'app.root', url: '/property', abstract: true }, ...states] } };

const address = { address1: '27 Oak Avenue', city: 'Austin', state: 'TX', zip: '78704', country: 'US' };
/**
 * One listed amenity and one custom one: the phone test counts them as "2 chosen".
 */
const house = {
  id: 1,
  type: PropertyType.Single,
  name: 'Oak House',
  ...address,
  currency: 'CAD',
  year: 2004,
  mls: null,
  property_status: PropertyManagementStatus.Active,
  amenities: [CommunityAmenity.Pool],
  custom_amenities: ['Sauna'],
};
const unit = {
  id: 101,
  name: '1',
  type: UnitType.SingleUnit,
  price: 3100,
  deposit: 900,
  size: 168,
  bedrooms: Bedrooms.Four,
  bathrooms: null,
  features: [UnitFeature.Dishwasher],
  custom_features: [],
  description: null,
  insurance_is_mobile_home: false,
};
/**
 * What the host answers after saving. The unit's id is needed for the links that lead on from the
 * closing dialog.
 */
const saved = { id: 1, name: 'Oak House', units: [{ id: 101, name: '1' }] };

/**
 * The count of 3 shows up just for the property with several units, as the hint is empty for a
 * single one.
 */
const meta = { id: 1, units_count: 3, has_transactions: false };
const record = documentOf({ ...house, meta, unitSingle: unit });
const several = documentOf({ ...house, type: PropertyType.Multi, unitSingle: null, meta });

/**
 * The address in parts, as the geocoder gives it. Number and street together must yield address1
 * above, "27 Oak Avenue".
 */
const place = {
  street_number: '27',
  street_name: 'Oak Avenue',
  locality: 'Austin',
  state_code: 'TX',
  postal_code: '78704',
  country_code: 'US',
};
const host = {
  'GET /property/1': record,
  'POST /property': saved,
  'PUT /property/1': saved,
  'GET /geocode/autocomplete': [{ place_id: '1', name: '27 Oak Avenue' }],
  'GET /geocode/place': place,
};

/**
 * Answers given by a test come last and so replace those of the host with the same key.
 */
const open = (path: string, answers: object = {}, width?: number) => openScreen(path, { feature, width, answers: { ...host, ...answers } });
type Page = Awaited<ReturnType<typeof open>>;

const field = (page: Page, label: string) => page.get(InputHarness.with({ label }));

async function fill(page: Page, values: Record<string, string>): Promise<void> {
  // One field after the other, in the order of the object, so that no two are typed into at once.
  for (const [label, value] of Object.entries(values)) await (await field(page, label)).setValue(value);
}

/**
 * Typing brings the suggestions, and choosing the first one fetches the place that fills the
 * address.
 */
async function fillAddress(page: Page): Promise<void> {
  await fill(page, { 'Property name': 'Oak House' });
  const street = await page.get(GeoHarness);
  await street.type('27 oak');
  await street.choose(0);
}

const chooseSeveral = async (page: Page) => (await page.get(ChoiceGroupHarness.with({ name: 'type' }))).choose('Multi-unit');
const names = async (page: Page) => Promise.all((await page.all(InputHarness.with({ label: 'Name' }))).map((name) => name.value()));

it('adds a house with its only unit, and says so on its page', async () => {
  const page = await open('/property/add');
  await page.click('Add');
  // The name and address are still empty, so the first click must not send anything.
  expect(page.sent('POST /property')).toEqual([]);
  await fillAddress(page);
  await fill(page, { 'Market rent': '3100' });
  await page.click('Add');
  // The type wasn't chosen here: Apartment is what the form starts with. The rent is typed as text
  // and sent as a number.
  expect(page.sent('POST /property')).toMatchObject([
    { ...address, currency: 'USD', unit_single: { type: UnitType.Apartment, price: 3100 } },
  ]);
  // Checked apart, because toMatchObject ignores keys that it isn't told about.
  expect(page.sent('POST /property')[0]).not.toHaveProperty('units');
  expect(page.url).toBe('/property/1/view/profile');
  // The dialog is looked for after the address has changed, as it opens with the page that
  // follows.
  expect(await (await page.get(ModalHarness)).getText()).toContain('You have created the property Oak House.');
});

it('leads on from a new property to its listing and to its lease, once there are pages for them', async () => {
  const later = ['/listings/wizard', '/property/:id/units/:unit/leases/scenario'];
  const pages = later.map((url, index) => ({ name: `later${index}`, parent: 'app.root', url }));
  const page = await openScreen('/property/add', {
    feature: { states: { landlord: [...feature.states!.landlord!, ...pages] } },
    answers: host,
  });
  await fillAddress(page);
  await page.click('Add');
  await page.click('List property');
  // The 101 is the id of the first unit in the saved answer, handed on through the closing dialog.
  expect(page.url).toBe('/listings/wizard?unit_id=101');
});

it('adds several units: each gets a name of its own, and what the host refuses stands at its field', async () => {
  // The index counts from 0, so this error belongs to the fourth row.
  const error = { errors: { 'units.3.price': ['Too much'] } };
  const page = await open('/property/add', { 'POST /property': refusal(422, error) });
  await chooseSeveral(page);
  await fillAddress(page);
  await page.click('Add unit');
  await page.click('Add unit');
  await page.click('Remove');
  // One unit is there from the start, so two more make 1, 2 and 3. Removing the first leaves 2 and
  // 3.
  expect(await names(page)).toEqual(['2', '3']);
  await page.click('Copy');
  await page.click('Add unit');
  // The copy stands right after its original. With two units the search starts at 3, which is
  // taken, and gives 4. With three it starts at 4, also taken, and gives 5.
  expect(await names(page)).toEqual(['2', '4', '3', '5']);

  await page.click('Add');
  const prices = await page.all(InputHarness.with({ label: 'Market rent' }));
  expect(await Promise.all(prices.map((price) => price.errorText()))).toEqual([undefined, undefined, undefined, 'Too much']);
  expect(page.sent('POST /property')).toMatchObject([{ units: [{ name: '2' }, { name: '4' }, { name: '3' }, { name: '5' }] }]);
  // After a refusal the page stays open with what was entered.
  expect(page.url).toBe('/property/add');
});

it('sends what was changed in a house, and nothing of its unit', async () => {
  const page = await open('/property/1/edit?redirectUrl=/property');
  await fill(page, { 'Property name': 'Oak Villa' });
  await page.click('Update');
  // An exact comparison: any unchanged field in the request would fail it.
  expect(page.sent('PUT /property/1')).toEqual([{ name: 'Oak Villa' }]);
  // The redirectUrl of the address decides where saving leads.
  expect([page.url, ...(await page.notices())]).toEqual(['/property', expect.stringContaining('Changes have been saved')]);
});

it.each([true, false])('locks the currency once money is booked: %s', async (has_transactions) => {
  const booked = documentOf({ ...house, meta: { ...meta, has_transactions }, unitSingle: unit });
  const page = await open('/property/1/edit', { 'GET /property/1': booked });
  expect(await (await page.get(SelectHarness.with({ label: 'Currency' }))).isDisabled()).toBe(has_transactions);
  // Number turns true into 1 and false into 0, so the explanation is expected once or not at all.
  expect((await page.texts('explanation-message')).length).toBe(Number(has_transactions));
});

it('waits for a picture that is on its way', async () => {
  const picture = { id: 7, token: 'house', type: ImageType.PropertyAva, name: 'House.png' };
  // The answer takes 50 ms, so that Update is clicked while the upload is still under way.
  const send = async () => {
    await new Promise((resolve) => setTimeout(resolve, 50));
    return picture;
  };
  const page = await open('/property/1/edit', { 'POST /files': send });
  await (await page.get(UploadHarness.with({ name: 'avatar' }))).choose(new File([new Uint8Array(2048)], 'House.png'));
  await page.click('Update');
  // The request follows once the upload is done, hence the repeated check instead of a single one.
  await vi.waitFor(() => expect(page.sent('PUT /property/1')).toMatchObject([{ avatar: picture }]));
});

it('leaves the units of a property alone that has several', async () => {
  const page = await open('/property/1/edit', { 'GET /property/1': several });
  expect(await names(page)).toEqual([]);
  expect((await page.texts())[0]).toContain('Oak House has 3 units');
  await page.click('Update');
  // Nothing was changed, so the request is sent with an empty object and without units.
  expect(page.sent('PUT /property/1')).toEqual([{}]);
});

it('asks before a new property is lost', async () => {
  const page = await open('/property/add');
  // Answers the question with "stay", without showing a dialog.
  const confirmLeave = vi.spyOn(TestBed.inject(ModalService), 'confirmLeave').mockResolvedValue(false);
  await fill(page, { 'Property name': 'Oak House' });
  await page.click('Cancel');
  // Asked once, still on the same page, and the name still there.
  expect([confirmLeave.mock.calls.length, page.url, await (await field(page, 'Property name')).value()]).toEqual([
    1,
    '/property/add',
    'Oak House',
  ]);
});

it('on phones, parts of it are changed in dialogs, and a dialog that is given up changes nothing', async () => {
  // A width of 375 makes the page count as a phone, on which the summary takes the place of the
  // fields.
  const page = await open('/property/1/edit', {}, 375);
  const summary = async () => (await page.texts('[data-test=amenities]'))[0];
  const add = async (amenity: string) => {
    await page.click(/^Amenities/);
    await (await page.get(ChoiceGroupHarness.with({ name: 'amenities' }))).choose(amenity);
  };
  expect(await summary()).toBe('Amenities2 chosen');
  await add('Elevator');
  // The page has a Cancel of its own, so the button is looked up within the dialog.
  await (await page.get(ButtonHarness.with({ ancestor: 'modal-container', name: 'Cancel' }))).click();
  expect(await summary()).toBe('Amenities2 chosen');
  await add('Elevator');
  await page.click('Save');
  expect(await summary()).toBe('Amenities3 chosen');
  await page.click(/^Details/);
  await fill(page, { 'Year built': '1700' });
  await page.click('Save');
  // The year 1700 is below the limit, so the dialog stays open with the error and the field can be
  // filled again.
  expect(await (await field(page, 'Year built')).errorText()).toContain('1800');
  await fill(page, { 'Year built': '1900' });
  await page.click('Save');
  await page.click('Update');
  // The added amenity is keyed by its place in the list: Pool stands at 0, Elevator at 1. The
  // cancelled attempt leaves no trace here.
  expect(page.sent('PUT /property/1')).toEqual([{ year: 1900, amenities: { added: { 1: CommunityAmenity.Elevator } } }]);
});

it('members who may not create properties are kept away', async () => {
  // Without any permissions the route isn't entered, and the user ends up at the root.
  const page = await openScreen('/property/add', { feature, user: { role: UserRole.LandlordAdmin, permissions: {} } as never });
  expect(page.url).toBe('/');
});
