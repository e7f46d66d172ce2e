/*
 * Checks the equipment feature, from plain functions for names and warranty dates up to whole
 * screens. Screen tests start at an address through open and work the controls through harnesses.
 * They then compare the texts shown and the address reached. The names and ids they expect belong
 * to the records of the local host.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { EquipmentWarrantyStatus, warrantyStatusOf } from './api/equipment';
import { EquipmentCategoryOptionService } from './api/equipment-category-option.service';
import { equipmentCategoryName } from './api/equipment-category-labels';
import { EquipmentActionService } from './equipment-action.service';
import { feature } from './equipment.lazy-states';

/**
 * Takes the whole address with its query, because some tests begin with filters already set.
 */
const open = async (path: string) =>
  openScreen(path, {
    feature,
    host: await localHost(['properties', 'files', 'equipment', 'maintenance', 'contacts', 'leases', 'messenger'], 'pm'),
  });

// A sub-category is named after its parent, a main category by itself, and an id without a name
// gives undefined instead of an error.
it.each([
  [23, 'Appliance / Refrigerator'],
  [6, 'Other'],
  [14, undefined],
])('names the category %s: %s', (id, name) => {
  expect(equipmentCategoryName(id)).toBe(name);
});

// By the alphabet "Other" would stand before "Outside faucets"; the expected list pins it to the
// end.
it('offers sub-categories by their names, "Other" last', () => {
  const names = TestBed.inject(EquipmentCategoryOptionService)
    .getSubCategories(5)!
    .map(({ value }) => value);
  expect(names).toEqual(['Fence and gate', 'Irrigation and sprinklers', 'Outside faucets', 'Septic and sewer', 'Other']);
});

// Both ends of the period from March 1 to March 31 belong to it. A warranty that ends today
// expires soon, one that ended yesterday is expired, and one that ends on April 1 is still active.
it.each([
  ['2026-02-28', EquipmentWarrantyStatus.Expired],
  ['2026-03-01', EquipmentWarrantyStatus.ExpireSoon],
  ['2026-03-31', EquipmentWarrantyStatus.ExpireSoon],
  ['2026-04-01', EquipmentWarrantyStatus.Active],
  [null, undefined],
])('knows on March 1 of a warranty until %s: %s', (warranty_expiration_date, status) => {
  // Each date is tried without and with a lifetime warranty; with it the answer is active, even
  // for a past date or none.
  const statusOf = (life_time_warranty: boolean) =>
    warrantyStatusOf({ life_time_warranty, warranty_expiration_date }, '2026-03-01', '2026-03-31');
  expect([statusOf(false), statusOf(true)]).toEqual([status, EquipmentWarrantyStatus.Active]);
});

it('shows lanes of properties and what belongs to none, until a counter asks for that alone', async () => {
  const screen = await open('/equipment?category_id=2&subcategory_id=37');
  // A function, since the lanes are read again after the deletion.
  const lanes = () => screen.texts('swimlane header');
  // Kept apart from the first lane, as these three have to remain when that one goes.
  const others = ['Marigold Hall( 1 Piece )', 'Oak House( 1 Piece )', 'Unassigned( 1 Piece )'];
  expect(await lanes()).toEqual(['Foundry Lofts( 1 Piece )', ...others]);
  // The last card belongs to the unassigned lane. Brand and category are separate elements, so
  // their texts run together without a space.
  expect((await screen.texts('assignable-cards card')).at(-1)).toBe('Hartmann & SonsExterior / Lockbox');

  // The first menu is that of the only piece in Foundry Lofts, so deleting it takes the whole lane
  // away.
  const [first] = await screen.all(MenuHarness.with({ ancestor: 'assignable-cards' }));
  await first!.choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await lanes()).toEqual(others);

  await (await screen.get(ButtonHarness.with({ name: /^Unassigned *\d+$/ }))).click();
  // The counter replaces the category filters in the address instead of adding to them, and the
  // lanes give way to a plain list.
  expect([await screen.texts('swimlane'), screen.url]).toEqual([[], '/equipment?assignment_status=unassigned']);
});

it('filters by one category and some below it, and finds those again when the category comes back', async () => {
  const screen = await open('/equipment?category_id=1&subcategory_id=10&subcategory_id=12');
  // The filter button names the main category and counts the sub-categories chosen below it.
  await screen.click('Appliance +2');
  const [main] = await screen.all(SelectHarness.with({ ancestor: 'equipment-category-filter-select' }));
  // Looks for the selects anew on each call, because the second one comes and goes with the main
  // category. Where there is none, the result is undefined.
  const below = async () => {
    const [, sub] = await screen.all(SelectHarness.with({ ancestor: 'equipment-category-filter-select' }));
    return sub?.value();
  };
  const seen = [await below()];
  for (const name of ['Pool', 'Other', 'Appliance']) {
    await main!.choose(name);
    seen.push(await below());
  }
  // In order: the state from the address, Pool with nothing chosen yet, Other without a second
  // select, and Appliance with its earlier choice back.
  expect(seen).toEqual(['Boiler, Dishwasher', '', undefined, 'Boiler, Dishwasher']);
});

it('keeps the narrowest category, and no unit of another property', async () => {
  const screen = await open('/equipment/144/edit');
  const select = (label: string) => screen.get(SelectHarness.with({ label }));
  await (await select('Category')).choose('Pool');
  await screen.click('Update');
  // The new main category has sub-categories and none is chosen, so the form does not send and the
  // page stays.
  expect(screen.url).toBe('/equipment/144/edit');

  await (await select('Sub-category')).choose('Pump');
  await (await screen.get(PickerHarness.with({ label: 'Property' }))).choose('Harbor Tower');
  await screen.click('Update');
  expect(screen.url).toBe('/equipment/144/view');
  // Harbor Tower stands alone: the unit of the former property has not come along.
  expect(await screen.texts('[data-test=category], property-details-info')).toEqual(['Pool / Pump', 'Harbor Tower']);
});

it('creates equipment without a sub-category where there is none, and gives it back with its name', async () => {
  const screen = await open('/equipment');
  // Not awaited here, as the promise settles only once the modal closes. Waiting at this point
  // would block the steps that fill it in.
  const made = TestBed.inject(EquipmentActionService).create({ propertyId: 102, unitId: 10201 });
  await (await screen.get(SelectHarness.with({ label: 'Category' }))).choose('Other');
  await (await screen.get(InputHarness.with({ label: 'Equipment brand' }))).setValue('Sorrel');
  await screen.click('Add');
  const { id, full_name } = (await made)!;
  expect(full_name).toBe('Other');
  await screen.goTo(`/equipment/${id}/view`);
  // The dialog never asked for a place, so property and unit shown here come from the ids given to
  // create.
  expect(await screen.texts('[data-test=make], property-details-info')).toEqual(['Sorrel', 'Maple Court, Unit 1A']);
});

it('schedules check ups for what has a place, and says what becomes of them without it', async () => {
  const screen = await open('/equipment/133/view');
  // Counting from the current year keeps the start in the future whenever the test runs. That
  // matters below, where a series yet to begin is announced as deleted and not as ended.
  const year = new Date().getFullYear();
  await screen.click('Schedule check up');
  const category = await screen.get(PickerHarness.with({ label: 'Category' }));
  // Preset from the equipment's own category, without a choice in the dialog.
  expect(await category.value()).toBe('Appliances');
  for (const [label, day] of Object.entries({ 'Start date': `03/10/${year + 1}`, 'End date': `03/10/${year + 3}` })) {
    await (await screen.get(DatePickerHarness.with({ label }))).setDate(day);
  }
  await screen.click('Add');
  expect(await screen.notices()).toEqual(['Check up has been scheduled successfully']);
  expect(await screen.texts('[data-test=recurring-info] a')).toEqual(['Check up of Calderon']);

  await (await screen.get(MenuHarness.with({ ancestor: 'view-page' }))).choose('Unassign');
  const question = await screen.get(ConfirmHarness);
  expect((await screen.texts('modal-confirm')).join()).toContain('Previously enabled recurring check up will be automatically deleted.');
  await question.confirm();
  expect(await screen.texts('[data-test=recurring-info] a')).toEqual([]);
  // Scheduling needs a property, so the button has to be off once the equipment has lost it.
  expect(await (await screen.get(ButtonHarness.with({ name: 'Schedule check up' }))).isDisabled()).toBe(true);
});
