/*
 * Drives both maintenance forms through their real addresses against a local host and checks what
 * they send. open starts a screen for one role and returns helpers that find fields by their
 * label. Most of the tests follow one path: fill in, press Add or Update, then compare the
 * recorded request bodies. The member test opens its own screen, because it needs a narrower set
 * of permissions.
 */
import { HttpRequest } from '@angular/common/http';
import { localHost } from '@app/core/testing/local-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';

const features = [
  'contacts',
  'equipment',
  'files',
  'geocode',
  'inspections',
  'leases',
  'maintenance',
  'messenger',
  'properties',
  'accounting',
];

/**
 * Clicks the first match in the document and throws if there is none, so an element that has not
 * been rendered yet fails the test at once.
 */
const press = (selector: string) => document.querySelector<HTMLElement>(selector)!.click();

/**
 * The role is called 'professional' on the screen but 'pro' on the host, so it is translated here.
 * The harnesses are looked up anew on each call, which keeps the helpers usable after the form has
 * rendered again.
 */
async function open(address: string, user: 'pm' | 'professional' = 'pm') {
  const host = await localHost(features, user === 'pm' ? 'pm' : 'pro');
  const screen = await openScreen(address, { feature, user, host });
  const choose = async (label: string, option: string) => (await screen.get(SelectHarness.with({ label }))).choose(option);
  const enter = async (label: string, value: string) => (await screen.get(InputHarness.with({ label }))).setValue(value);
  const title = () => document.querySelector<HTMLInputElement>('[data-test=title] input')!.value;
  // Takes the `data` out of each recorded body, so a test compares attributes and relationships
  // directly.
  const sent = (request: 'POST /maintenances' | `PATCH /maintenances/${number}`) =>
    screen.sent(request).map((body) => (body as { data: { attributes: object; relationships?: object } }).data);
  return { choose, enter, host, screen, sent, title };
}

// Each choice of a category rewrites the title, so it ends as 'Plumbing / Sink' after the second
// one. Choosing a property afterwards must leave the typed words alone, because only a change of
// category touches the title.
it('names a new request by its category, until somebody types a title', async () => {
  const { choose, enter, screen, sent, title } = await open('/maintenance/add');
  await choose('Category', 'Plumbing');
  await choose('Sub-category', 'Sink');
  expect(title()).toBe('Plumbing / Sink');
  await enter('Title', 'The tap drips');
  await choose('Property', 'Oak House');
  expect(title()).toBe('The tap drips');
  await screen.click('Add');
  expect(sent('POST /maintenances')).toMatchObject([{ attributes: { title: 'The tap drips', property_id: 101 } }]);
});

it('leaves tenants and equipment of the former property behind', async () => {
  const { choose, screen, sent } = await open('/maintenance/add');
  await choose('Category', 'Plumbing');
  await choose('Property', 'Oak House');
  // The tenants turn up some time after the property is chosen, so the test waits for both of them
  // before it ticks a box.
  await expect.poll(() => screen.texts('maintenance-add-tenant [role=group]')).toHaveLength(2);
  press('maintenance-add-tenant input[type=checkbox]');
  press('[data-test=equipment-switch] input');
  const equipment = await screen.get(PickerHarness.with({ label: 'Equipment' }));
  await equipment.choose((await equipment.options())[0]!);
  await equipment.close();
  await choose('Property', 'Maple Court');
  // The first press switched equipment on and this one switches it off. That lifts the demand for
  // at least one piece, which would otherwise keep an emptied list from being sent.
  press('[data-test=equipment-switch] input');
  await screen.click('Add');
  const [{ attributes }] = sent('POST /maintenances') as [{ attributes: object }];
  expect(attributes).toMatchObject({ tenants: [], equipment: [] });
});

// The property comes from the address and only the unit is chosen by hand.
it('offers the equipment of a unit and that of its whole home, but none of its neighbours', async () => {
  const { choose, screen } = await open('/maintenance/add?property_id=102');
  await choose('Unit', '1A');
  press('[data-test=equipment-switch] input');
  const options = await (await screen.get(PickerHarness.with({ label: 'Equipment' }))).options();
  const ofHome = ['Other', 'Household / Carbon monoxide detector', 'Exterior / Garage door'];
  // Three entries belong to the whole home and one to unit 1A, which is what the pair of unit ids
  // in isHere asks for: the unit itself and 0. Both lists are sorted, so the order of the options
  // does not matter here.
  expect(options.sort()).toEqual([...ofHome, 'Appliance / Air conditioner'].sort());
});

it('sends what was changed, and keeps the equipment of the request', async () => {
  const { host, screen, choose, sent } = await open('/maintenance/add');
  // Asks the host directly for the request, so the test depends on a search word and not on a
  // fixed id.
  const found = await host.answer(new HttpRequest('GET', 'http://api.test/maintenance_requests?filter[search]=Radiator'));
  const { id } = (found as { data: { id: string }[] }).data[0]!;
  await screen.goTo(`/maintenance/edit/${id}`);
  await choose('Priority', 'Critical');
  await screen.click('Update');
  // toEqual is strict on purpose: an untouched field among the attributes, or equipment among the
  // relationships, would fail here. Only the priority was changed, and Critical is sent as 4.
  expect(sent(`PATCH /maintenances/${Number(id)}`)).toEqual([
    { id, type: 'maintenance_request', attributes: { priority: 4 }, relationships: {} },
  ]);
});

it('lets members save who may not see the property', async () => {
  // These permissions cover work orders and leave out properties, so the form has to be valid
  // without the user being able to look up the place.
  const permissions = [{ section: 'workorders', actions: { view: true, edit: true } }];
  const screen = await openScreen('/maintenance/edit/1103', {
    feature,
    host: await localHost([...features, 'team'], 'member', { permissions }),
  });
  await (await screen.get(SelectHarness.with({ label: 'Priority' }))).choose('High');
  await screen.click('Update');
  expect(screen.sent('PATCH /maintenances/1103')).toHaveLength(1);
});

it('asks service pros for the address of their job', async () => {
  const { choose, enter, screen, sent } = await open('/maintenance/add', 'professional');
  await choose('Category', 'Plumbing');
  const street = document.querySelector<HTMLInputElement>('geo input')!;
  street.value = '9 Elm Street';
  // Setting `value` from code fires no event, and Angular's text controls listen for `input`, so
  // without this line the form would never learn of the street.
  street.dispatchEvent(new Event('input'));
  await enter('City', 'Austin');
  await enter('State / region', 'TX');
  await enter('ZIP / Postal code', '78704');
  await screen.click('Add');
  // toMatchObject compares only the keys named here, so the city, region and postal code are
  // filled in for the form's sake and not checked.
  expect(sent('POST /maintenances')).toMatchObject([{ attributes: { property: { address: { street_address: '9 Elm Street' } } } }]);
});
