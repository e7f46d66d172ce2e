/*
 * Runs the key screens against scripted answers of the host and checks what the user sees and
 * which requests were sent. Most tests go through `open`, which starts at a path with default
 * answers for two keys and two properties; the last one mounts a component directly. A test acts
 * through harnesses, then compares texts, the URL and `screen.sent`, which lists the requests made
 * to one endpoint.
 */
import { documentOf, refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { PropertyType } from '../api/property-terms';
import { PropertyKeyType } from '../api/property-key';
import { feature } from '../properties.lazy-states';
import { PropertyUnitSpecsKeysComponent } from '../view/records/property-unit-specs-keys.component';

const maple = {
  id: 102,
  name: 'Maple Court',
  type: PropertyType.Multi,
  fullAddress: '410 Maple Street',
  units: [{ id: 10201, name: '1A' }],
};
/**
 * Has no units, so a key assigned here goes out with a null unit.
 */
const oak = { id: 101, name: 'Oak House', type: PropertyType.Single, fullAddress: '27 Oak Avenue', units: [] };
/**
 * Hangs at unit 1A of Maple Court, and serves as the assigned key throughout.
 */
const hung = {
  id: 5,
  keyname: 'Front door',
  type: PropertyKeyType.MainDoor,
  comment: null,
  avatar: null,
  property: maple,
  unit: { id: 10201, name: '1A' },
};
/**
 * The same key with another id and name and without a place, so a difference in how the two are
 * treated comes from the assignment.
 */
const free = { ...hung, id: 7, keyname: 'Spare', property: null, unit: null };

/**
 * The test's own answers are spread last and replace a default with the same method and path.
 */
const open = (path: string, answers = {}) =>
  openScreen(path, {
    feature,
    answers: {
      'GET /property/keys': documentOf([hung, free]),
      'GET /property/keys/5': documentOf(hung),
      'GET /properties': documentOf([maple, oak]),
      'PATCH /property/keys/5': documentOf(hung),
      'PATCH /property/keys/7': documentOf(hung),
      ...answers,
    },
  });

it('offers to assign free keys alone, and says in the dialog why the host refuses', async () => {
  // Replaces the default success for key 7 with a refusal.
  const screen = await open('/keys?assignment_status=unassigned', {
    'PATCH /property/keys/7': refusal(422, { message: 'There can be 5 keys at most.' }),
  });
  // The menus come in the order of the default answer: the assigned key first, then the free one.
  const [ofHung, ofFree] = await screen.all(MenuHarness.with({ ancestor: 'assignable-cards' }));
  expect(await ofHung!.entries()).toEqual(['Unassign', 'Edit', 'Delete']);
  await ofFree!.choose('Assign');
  await (await screen.get(PickerHarness.with({ label: 'Property' }))).choose('Oak House');
  await screen.click('Assign');
  expect((await screen.texts('assign-modal'))[0]).toContain('There can be 5 keys at most.');
  // No general notice may appear, since the dialog already shows the message. This fails if the
  // request loses its IGNORE_ERROR_NOTIFY flag.
  expect(await screen.notices()).toEqual([]);
  // The numeric id 101 is sent as the string '101', and the missing unit as an explicit null.
  const { relationships } = (screen.sent('PATCH /property/keys/7')[0] as { data: { relationships: object } }).data;
  expect(relationships).toEqual({ property: { data: { type: 'property', id: '101' } }, unit: { data: null } });
});

it('saves of a key what has changed, once something has', async () => {
  const screen = await open('/keys/5/edit');
  const update = await screen.get(ButtonHarness.with({ name: 'Update' }));
  // Nothing has been changed yet, and the page is set to wait for a change.
  expect(await update.isDisabled()).toBe(true);
  await (await screen.get(InputHarness.with({ label: 'Key name' }))).setValue('Back door');
  await screen.click('Update');
  expect(screen.sent('PATCH /property/keys/5')).toMatchObject([{ data: { attributes: { keyname: 'Back door' }, relationships: {} } }]);
  // Saving an existing key leads to its view, not back to the list.
  expect(screen.url).toBe('/keys/5/view');
});

it('shows assigned keys in lanes of their properties, archived ones too, and counts anew once one has gone', async () => {
  // The count of 9 differs on purpose from the single key in the answer: the header must take it
  // from the property's `meta`, not from the cards it holds.
  const lane = { ...maple, archived_at: '2026-02-01 10:00:00', meta: { id: 102, keys_count: 9 } };
  const screen = await open('/keys', {
    'GET /property': documentOf([lane]),
    'GET /property/keys': documentOf([hung]),
    'DELETE /property/keys/5': {},
  });
  expect(await screen.texts('swimlane header')).toEqual(['Maple Court (archived)( 9 Keys )']);
  // Counts the card grids inside lanes. There is one at first and none after the switch to the
  // grid view, where the cards no longer sit in lanes.
  const cards = async () => (await screen.texts('swimlane .card-grid')).length;
  const before = await cards();
  await screen.click('Grid view');
  expect([before, await cards()]).toEqual([1, 0]);
  // The list has to ask for all properties, or the archived one would have no lane.
  expect(screen.sent('GET /property')).toMatchObject([{ 'filter[display]': 'all' }]);
  expect(await screen.texts('[data-test=property-info]')).toEqual(['Unit 1A']);
  await (await screen.get(MenuHarness.with({ ancestor: 'assignable-cards' }))).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  await screen.texts();
  // Each endpoint was asked once on opening and once more after the deletion, which makes 2 and 2;
  // the change of view adds no request.
  expect([screen.sent('GET /property').length, screen.sent('GET /property/keys').length]).toEqual([2, 2]);
});

it('shows the free keys to whoever has assigned none', async () => {
  // No property comes back, so there are no lanes to show, and the free key must appear instead of
  // an empty page.
  const screen = await open('/keys', { 'GET /property': documentOf([]), 'GET /property/keys': documentOf([free]) });
  expect(await screen.texts('card-title')).toEqual(['Spare']);
});

it('keeps a search that finds free keys alone, and offers to drop the filter that hides them', async () => {
  // An answer may be a function of the query. This one finds nothing as long as an assignment
  // status is asked for, and the spare key once that filter is gone.
  const answers = (query: Record<string, string>) => documentOf(query['filter[assignment_status]'] ? [] : [free]);
  const screen = await open('/keys?search=Spare', { 'GET /property': documentOf([]), 'GET /property/keys': answers });
  await screen.click('Show');
  // The search stays in the URL while the filter is dropped, and the empty property_id remains as
  // a parameter.
  expect([screen.url, await screen.texts('card-title')]).toEqual(['/keys?property_id=&search=Spare', ['Spare']]);
});

// The first key gets no property, so it ends at the list of unassigned keys in spite of the
// redirectUrl. The second takes property 101 from the address and ends at the list for that
// property.
it.each([
  ['/keys/add?redirectUrl=/property', null, '/keys?assignment_status=unassigned'],
  ['/keys/add?property_id=101', '101', '/keys?property_id=101'],
])('goes on from %s to where a new key is listed', async (path, property, end) => {
  const screen = await open(path, { 'GET /property': documentOf([]), 'POST /property/keys': documentOf(free) });
  await (await screen.get(InputHarness.with({ label: 'Key name' }))).setValue('Spare');
  await (await screen.get(SelectHarness.with({ label: 'Key type' }))).choose('Garage');
  await screen.click('Add');
  const [{ data }] = screen.sent('POST /property/keys') as [{ data: { relationships: object } }];
  // For the first case `property && …` is null, so the relationship itself must be null; for the
  // second it is `{ id: '101' }`.
  expect(data.relationships).toMatchObject({ property: { data: property && { id: property } } });
  expect([screen.url, await screen.notices()]).toEqual([end, [expect.stringContaining('Key has been created')]]);
});

it('creates a key for a house while the free ones are too few to fill it, and assigns it', async () => {
  // Two free keys and the two that hang at the house make 4, one short of the limit of 5, so a new
  // key is still offered. The array is shared with the answers below: the POST pushes into it, and
  // the next GET returns three keys.
  const there = [free, { ...free, id: 8 }];
  const created = { ...free, id: 9, keyname: 'Boiler' };
  const reload = vi.fn();
  // The place has no unitId, so it means the house itself.
  const screen = await openScreen(PropertyUnitSpecsKeysComponent, {
    inputs: {
      keys: [
        { ...hung, id: '5' },
        { ...hung, id: '6' },
      ],
      place: { propertyId: '102' },
      reload,
    },
    answers: {
      'GET /property/keys': () => documentOf(there),
      'POST /property/keys': () => (there.push(created), documentOf(created)),
      'PATCH /property/keys/9': documentOf(created),
    },
  });
  await screen.click('Assign');
  const picker = await screen.get(PickerHarness.with({ label: 'Key #' }));
  await picker.open();
  await screen.click('Add key');
  await (await screen.get(InputHarness.with({ label: 'Key name' }))).setValue('Boiler');
  await (await screen.get(SelectHarness.with({ label: 'Key type' }))).choose('Boiler room');
  await screen.click('Add');
  // Opened again to see the offer with the new key counted: 3 free and 2 assigned reach the limit.
  await picker.open();
  expect((await screen.texts('button')).includes('Add key')).toBe(false);
  await picker.close();
  await screen.click('Assign a key');
  // Key 9 is assigned although the test never picks it from the list, so the picker must have
  // taken the id of the key just created.
  expect(screen.sent('PATCH /property/keys/9')).toMatchObject([
    { data: { relationships: { property: { data: { id: '102' } }, unit: { data: null } } } },
  ]);
  // One reload for the whole course, though both a creation and an assignment were sent.
  expect(reload).toHaveBeenCalledOnce();
});
