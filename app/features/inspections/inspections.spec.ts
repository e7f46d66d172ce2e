/*
 * Tests inspections from the forms up to whole screens. The form tests build the models directly
 * and read `value`, where Angular leaves out disabled controls. The screen tests open a path as a
 * landlord's or a tenant's account on a local host, then click through the page as a user would
 * and compare the texts shown.
 */
import { TestBed } from '@angular/core/testing';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { localHost } from '@app/core/testing/local-host';
import { UserService } from '@app/core/user/user.service';
import { SetUser } from '@app/core/user/user.state';
import { RoomKind } from '@app/features/properties/api/unit-terms';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { Store } from '@ngxs/store';
import type { InspectionElement, InspectionItem } from './api/inspection';
import { InspectionActionService } from './api/inspection-action.service';
import { InspectionCondition, InspectionRecordType, InspectionType } from './api/inspection-terms';
import { feature } from './inspections.lazy-states';
import { InspectionRequestFormModel } from './request/inspection-request.form';
import { InspectionRecordFormModel } from './view/record/inspection-record.form';

const features = [
  'contacts',
  'documents',
  'equipment',
  'files',
  'inspections',
  'leases',
  'maintenance',
  'messenger',
  'properties',
  'team',
  'timeline',
];
/**
 * Loads the host's data for the named account first, then opens the path with it. Tests that need
 * the host itself, to change its user for example, call `openScreen` on their own.
 */
const open = async (path: string, name: string) => openScreen(path, { feature, host: await localHost(features, name) });

describe('a request', () => {
  it('drops what belongs to another home, and keeps it when the same is chosen again', () => {
    const form = new InspectionRequestFormModel(undefined, { property_id: 102, unit_id: 10201, lease_id: 10201 }).formGroup;
    form.patchValue({ client_id: 213, client_email: 'a@new.test' });
    // The same unit as text instead of a number, which must not count as another home: the client
    // chosen before has to survive it.
    form.controls.unit_id.setValue('10201' as never);
    const kept = form.value.client_id;
    // Now it is another unit of the same property: 102 stays, while lease, client and email are
    // emptied.
    form.controls.unit_id.setValue(10202);
    const { property_id, unit_id, lease_id, client_id, client_email } = form.value;
    expect([kept, { property_id, unit_id, lease_id, client_id, client_email }]).toEqual([
      213,
      { property_id: 102, unit_id: 10202, lease_id: null, client_id: null, client_email: null },
    ]);
    // One level higher, a new property empties the unit too, since 10202 belongs to 102.
    form.controls.property_id.setValue(101);
    expect(form.value.unit_id).toBeNull();
  });

  it('has rooms and a last day for a move-in alone, as they were at first', () => {
    const form = new InspectionRequestFormModel().formGroup;
    const { expired_at } = form.value;
    form.patchValue({ expired_at: '01/01/2030', required_sections: [RoomKind.Kitchen], type: InspectionType.Out });
    expect(Object.keys(form.value)).not.toEqual(expect.arrayContaining(['expired_at', 'required_sections']));
    // Going back to a move-in brings the first values, not those patched in above: neither the
    // year 2030 nor the kitchen may come back.
    form.controls.type.setValue(InspectionType.In);
    expect([form.value.expired_at, form.value.required_sections]).toEqual([expired_at, []]);
  });

  it('opens with what was asked for, of which home, lease and kind stay', () => {
    // Ids arrive as text here, and the form is expected to hold numbers: '213' becomes 213 below.
    const inspection = { property: { id: '102' }, unit: { id: '10201' }, lease: { id: '10201' }, client: { id: '213', email: null } };
    const form = new InspectionRequestFormModel({ type: InspectionType.Out, inspection } as unknown as InspectionItem).formGroup;
    // `getRawValue` also reads disabled controls, so the kind is found there. `value` has just the
    // two client fields, which shows that home, lease and kind can't be changed in an existing
    // request.
    expect([form.getRawValue().type, form.value]).toEqual([InspectionType.Out, { client_id: 213, client_email: null }]);
  });
});

it('offers a repair for what is not good, and sends none for anything else', () => {
  const record = { condition: InspectionCondition.Fair, need_to_create_mr: false, type: InspectionRecordType.Doors } as InspectionElement;
  const form = new InspectionRecordFormModel(RoomKind.Kitchen, record).formGroup;
  const seen = [form.value.need_to_create_mr];
  // The stored `false` is kept on opening. Good takes the field out of the value, hence
  // `undefined`, and damaged brings it back as `true`: the repair is then offered afresh, not as
  // it was stored.
  for (const condition of [InspectionCondition.Good, InspectionCondition.Damaged]) {
    form.controls.condition.setValue(condition);
    seen.push(form.value.need_to_create_mr);
  }
  // A kitchen record is described by its element, so the form sends no title.
  expect([seen, 'title' in form.value]).toEqual([[false, undefined, true], false]);
});

it('lists inspections by unit, with a menu until they are signed', async () => {
  const screen = await open('/inspection?search=maple', 'pm');
  expect((await screen.texts('swimlane header'))[0]).toBe('Maple Court, Unit 1A( 2 Inspections )');
  const cards = await screen.texts('swimlane:first-of-type tbody tr');
  expect(cards).toEqual([expect.stringContaining('Pending'), expect.stringContaining('Sofia Alvarez')]);
  // Two cards stand in the lane, but one menu is visible: the signed inspection has none to offer.
  const menus = await screen.all(MenuHarness.with({ ancestor: 'swimlane:first-of-type action-menu:not([hidden])' }));
  expect(menus).toHaveLength(1);
  await menus[0]!.choose('Delete');
  await screen.click("Yes, I'm sure");
  // The lane's header follows the deletion without a reload, in its number as well as in its noun.
  expect((await screen.texts('swimlane header'))[0]).toBe('Maple Court, Unit 1A( 1 Inspection )');
});

it('asks for nothing while the feature is off', async () => {
  const host = await localHost(features, 'pm');
  // The account is the usual one except for its empty `package_options`, which is what turns the
  // feature off here.
  const screen = await openScreen('/inspection', { feature, host, user: { ...host.user, package_options: [] } });
  // The selector would match the list page as well. A single text therefore proves that the
  // placeholder stands in its place.
  expect(await screen.texts('placeholder-no-feature, inspection-list-page')).toEqual([expect.stringContaining('temporarily unavailable')]);
});

it('goes on with the lease that somebody has left for the list, for that account alone', async () => {
  const screen = await open('/', 'pm');
  const lease = { id: '10101', property_id: 101, unit_id: 10101, inspection: null };
  const service = TestBed.inject(InspectionActionService);
  // The first navigation is swallowed, so the list page doesn't open and take the lease before the
  // test does. The second one, further down, goes through.
  const going = vi.spyOn(TestBed.inject(HybridRouter), 'navigateByUrl').mockResolvedValueOnce();
  await service.goToInspection(lease, InspectionType.Out);
  const [store, { user }] = [TestBed.inject(Store), TestBed.inject(UserService)];
  const owner = user();
  // Another id is enough to make it another account: the lease that was left must not be handed to
  // it.
  store.dispatch(new SetUser({ ...owner, id: 1 }));
  expect([going.mock.calls, await service.takeLeaseRequest()]).toEqual([[['/inspection']], undefined]);

  // Back with the first account, the lease is left again and the list page really opens. Its
  // constructor takes the lease and starts the request with it, which is why the dialog appears
  // without a click.
  store.dispatch(new SetUser(owner));
  await service.goToInspection(lease, InspectionType.Out);
  expect(await screen.texts('modal-title')).toEqual(['Request inspection']);
  expect(await (await screen.get(PickerHarness.with({ label: 'Lease' }))).value()).toContain('Oak House. Lease #1101');
});

it('tells a tenant which rooms are missing, and ends on the list with what was signed', async () => {
  // The test's browser has none.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({
    scale: () => undefined,
    clearRect: () => undefined,
    fillRect: () => undefined,
  } as never);
  const screen = await open('/inspection/1/view/in', 'tenant');
  const missing = () => screen.texts('[data-test=missing]');
  expect(await missing()).toEqual(['Living room, Kitchen, and Bathroom are still missing']);
  await screen.click('Sign');
  // With rooms missing, the button doesn't open the signature but moves the focus into the first
  // of them.
  expect(document.activeElement!.closest('[data-test=living_room]')).not.toBeNull();
  // Each pair holds the room's key, as the page marks it, and the label of an element offered
  // there. One record for each room is enough to complete it.
  for (const [room, element] of [
    ['living_room', 'Doors'],
    ['kitchen', 'Refrigerator'],
    ['bathroom', 'Toilet'],
  ]) {
    await (await screen.get(ButtonHarness.with({ name: 'Add a record', ancestor: `[data-test=${room}]` }))).click();
    await (await screen.get(SelectHarness.with({ label: 'Element' }))).choose(element!);
    await screen.click('Add');
  }
  expect(await missing()).toEqual([]);
  await screen.click('Sign');
  await (await screen.get(InputHarness.with({ label: 'Initials' }))).setValue('EB');
  await (await screen.get(InputHarness.with({ label: 'Full name' }))).setValue('Ethan Brooks');
  await screen.click('Save');
  // It ends on `/`, because tenants have their list on the home page.
  expect([screen.url, await screen.texts('well-done-modal [data-test=description]')]).toEqual([
    '/',
    [expect.stringContaining('You have completed the Move-in Inspection report for Oak House')],
  ]);
});
