import { TestBed } from '@angular/core/testing';
import { documentOf } from '@app/core/testing/played-host';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { EquipmentWarrantyStatus, warrantyStatusOf } from './api/equipment';
import { EquipmentCategoryOptionService } from './api/equipment-category-option.service';
import { EquipmentCategoryService } from './api/equipment-category.service';
import { EquipmentActionService } from './equipment-action.service';
import { feature } from './equipment.lazy-states';

const houses = [
  { id: 102, name: 'Maple Court', type: PropertyType.Multi, units: [{ id: 10201, name: '1A' }] },
  { id: 103, name: 'Harbor Tower', type: PropertyType.Multi, units: [{ id: 10301, name: 'Loft' }] },
];
const boiler = {
  id: 5,
  make: 'Calderon',
  category_id: 10,
  model_number: null,
  vin_number: null,
  price: null,
  install_date: null,
  warranty_expiration_date: null,
  life_time_warranty: false,
  notes: null,
  created_at: '2026-01-01 10:00:00',
  avatar: null,
  files: [],
  property: houses[0],
  unit: { id: 10201, name: '1A' },
};

const open = (path: string, answers = {}) =>
  openScreen(path, {
    feature,
    answers: {
      'GET /property/equipment': documentOf([boiler]),
      'GET /property/equipment/5': documentOf(boiler),
      'GET /properties': documentOf(houses),
      'GET /property': documentOf([{ ...houses[0], meta: { id: 102, equipment_count: 3 } }]),
      'POST /property/equipment': documentOf(boiler),
      'PATCH /property/equipment/5': documentOf(boiler),
      ...answers,
    },
  });

it.each([
  [23, 'Appliance / Refrigerator'],
  [6, 'Other'],
  [14, undefined],
])('names the category %s: %s', (id, name) => {
  expect(TestBed.inject(EquipmentCategoryService).getFullCategoryName(id)).toBe(name);
});

it('offers sub-categories by their names, "Other" last', () => {
  const names = TestBed.inject(EquipmentCategoryOptionService)
    .getSubCategories(5)!
    .map(({ value }) => value);
  expect(names).toEqual(['Fence and gate', 'Irrigation and sprinklers', 'Outside faucets', 'Septic and sewer', 'Other']);
});

it.each([
  ['2026-02-28', EquipmentWarrantyStatus.Expired],
  ['2026-03-01', EquipmentWarrantyStatus.ExpireSoon],
  ['2026-03-31', EquipmentWarrantyStatus.ExpireSoon],
  ['2026-04-01', EquipmentWarrantyStatus.Active],
  [null, undefined],
])('knows on March 1 of a warranty until %s: %s', (warranty_expiration_date, status) => {
  const statusOf = (life_time_warranty: boolean) =>
    warrantyStatusOf({ life_time_warranty, warranty_expiration_date }, '2026-03-01', '2026-03-31');
  expect([statusOf(false), statusOf(true)]).toEqual([status, EquipmentWarrantyStatus.Active]);
});

it('shows lanes of properties and what belongs to none, until a counter asks for that alone', async () => {
  const screen = await open('/equipment?search=calderon', {
    'GET /property/equipment': documentOf([boiler], { unassigned_count: 7 }),
    'DELETE /property/equipment/5': {},
  });
  expect(await screen.texts('swimlane header')).toEqual(['Maple Court( 3 Equipments )', 'Unassigned( 1 Equipment )']);

  const [first] = await screen.all(MenuHarness.with({ ancestor: 'assignable-cards' }));
  await first!.choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  await screen.texts();
  expect(screen.sent('GET /property')).toHaveLength(2);

  await (await screen.get(ButtonHarness.with({ name: /^Unassigned *7$/ }))).click();
  expect([await screen.texts('swimlane'), screen.url]).toEqual([[], '/equipment?assignment_status=unassigned']);
});

it('filters by one category and some below it, and finds those again when the category comes back', async () => {
  const screen = await open('/equipment?category_id=1&subcategory_id=10&subcategory_id=12');
  await screen.click('Appliance +2');
  const [main] = await screen.all(SelectHarness.with({ ancestor: 'equipment-category-filter-select' }));
  const below = async () => {
    const [, sub] = await screen.all(SelectHarness.with({ ancestor: 'equipment-category-filter-select' }));
    return sub?.value();
  };
  const seen = [await below()];
  for (const name of ['Pool', 'Other', 'Appliance']) {
    await main!.choose(name);
    seen.push(await below());
  }
  expect(seen).toEqual(['Boiler, Dishwasher', '', undefined, 'Boiler, Dishwasher']);
});

it('sends the narrowest category, and no unit of another property', async () => {
  const screen = await open('/equipment/5/edit');
  const select = (label: string) => screen.get(SelectHarness.with({ label }));
  await (await select('Category')).choose('Pool');
  await screen.click('Update');
  expect(screen.sent('PATCH /property/equipment/5')).toEqual([]);

  await (await select('Sub-category')).choose('Pump');
  await (await screen.get(PickerHarness.with({ label: 'Property' }))).choose('Harbor Tower');
  await screen.click('Update');
  expect(screen.sent('PATCH /property/equipment/5')).toMatchObject([
    { data: { attributes: { category_id: 59 }, relationships: { property: { data: { id: '103' } }, unit: { data: null } } } },
  ]);
  expect(screen.url).toBe('/equipment/5/view');
});

it('creates equipment without a sub-category where there is none, and gives it back with its name', async () => {
  const screen = await open('/equipment', { 'POST /property/equipment': documentOf({ ...boiler, category_id: 6 }) });
  const made = TestBed.inject(EquipmentActionService).create({ propertyId: 102, unitId: 10201 });
  await (await screen.get(SelectHarness.with({ label: 'Category' }))).choose('Other');
  await (await screen.get(InputHarness.with({ label: 'Equipment brand' }))).setValue('Sorrel');
  await screen.click('Create');
  expect(screen.sent('POST /property/equipment')).toMatchObject([
    { data: { attributes: { make: 'Sorrel', category_id: 6 }, relationships: { unit: { data: { id: '10201' } } } } },
  ]);
  expect(await made).toMatchObject({ id: '5', full_name: 'Other' });
});
