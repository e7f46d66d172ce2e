/*
 * Drives the property and unit pickers through their harnesses on small pages, with the answers of
 * the host played by `openScreen`. The first two tests share one page, whose form and log stand at
 * module level: the component takes them over when it is built, so `open` has to prepare both
 * before it opens the screen. The third test follows a filter over both choices, and the last one
 * calls the grouping service directly, without a page.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { documentOf } from '@app/core/testing/played-host';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { PropertyType } from '../api/property-terms';
import type { PropertyChoice } from './property-choice';
import { PropertyFilterElementComponent } from './property-filter-element.component';
import { PropertyGroupMultiDirective } from './property-group-multi.directive';
import { PropertyGroupComponent } from './property-group.component';
import { PropertySelectComponent } from './property-select.component';
import { UnitGroupedSelectService } from './unit-grouped-select.service';
import { UnitSelectComponent } from './unit-select.component';

const place = { address1: '1 Main Street', cityAddress: 'Austin, TX 78704', currency: 'USD' };
/**
 * A unit's id is made of that of its property, id * 100 + index + 1, so '1A' and '1B' of property
 * 1 get 101 and 102. In the expectations a number thus shows whose unit it is.
 */
const unitsOf = (id: number, names: string[]) => names.map((name, index) => ({ id: id * 100 + index + 1, name }));
const properties = [
  { id: 1, name: 'Maple Court', type: PropertyType.Multi, ...place, units: unitsOf(1, ['1A', '1B']) },
  { id: 2, name: 'Harbor Tower', type: PropertyType.Multi, ...place, units: unitsOf(2, ['Loft']) },
  { id: 3, name: 'Oak House', type: PropertyType.Single, ...place, units: unitsOf(3, ['1']) },
];

/**
 * Collects what `propertyChange` emits, in order. It is one array for the whole run, which is why
 * `open` empties it in place.
 */
const told: (PropertyChoice | undefined)[] = [];
let form: FormGroup;

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertyGroupComponent, PropertyGroupMultiDirective, PropertySelectComponent, ReactiveFormsModule, UnitSelectComponent],
  template: `
    <div [formGroup]="form" [propertyGroup]="form">
      <property-select formControlName="property_id" label="Property" (propertyChange)="told.push($event)" />
      <unit-select *propertyGroupMulti formControlName="unit_id" label="Unit" preselect />
    </div>
  `,
})
class PageComponent {
  protected readonly form = form;
  protected readonly told = told;
}

/**
 * Hands back lookups rather than harnesses, since the unit picker comes and goes with the chosen
 * property and has to be looked for anew after each choice.
 */
async function open(value: { property_id: number | null; unit_id: number | string | null }) {
  told.length = 0;
  // The unit comes first, as a record may have it.
  form = new FormGroup({ unit_id: new FormControl(value.unit_id), property_id: new FormControl(value.property_id) });
  const screen = await openScreen(PageComponent, { answers: { 'GET /properties': documentOf(properties) } });
  const labels = async () => Promise.all((await screen.all(PickerHarness)).map((picker) => picker.label()));
  const picker = (label: string) => screen.get(PickerHarness.with({ label }));
  return { labels, picker };
}

it('asks for a unit as long as the property has several, and never keeps that of another one', async () => {
  const { labels, picker } = await open({ property_id: null, unit_id: null });
  expect(await labels()).toEqual(['Property']);
  await (await picker('Property')).choose('Maple Court');
  await (await picker('Unit')).choose('1B');
  // '1B' is the second unit of property 1: 1 * 100 + 1 + 1 = 102.
  expect(form.value).toEqual({ property_id: 1, unit_id: 102 });

  // A single home has no unit to ask for: the unit picker leaves the page and the 102 of Maple
  // Court becomes null, although Oak House has a unit of its own, 301.
  await (await picker('Property')).choose('Oak House');
  expect([await labels(), form.value]).toEqual([['Property'], { property_id: 3, unit_id: null }]);
  await (await picker('Property')).choose('Harbor Tower');
  // Its only unit.
  expect([await labels(), form.value]).toEqual([['Property', 'Unit'], { property_id: 2, unit_id: 201 }]);
  // Three choices give three entries, so the empty start of the form is not told. The units come
  // along with the property, even the one of a single home that the page never shows.
  expect(told.map((property) => [property?.name, property?.units[0]?.key])).toEqual([
    ['Maple Court', 101],
    ['Oak House', 301],
    ['Harbor Tower', 201],
  ]);
});

it('shows the unit of a record, whose id may be a text, and keeps it when another record is laid over the form', async () => {
  // The text '102' has to find the option whose key is the number 102.
  const { picker } = await open({ property_id: 1, unit_id: '102' });
  expect(await (await picker('Unit')).value()).toBe('1B');
  // Both values change in one patch, so the new unit must not be taken for a leftover of the old
  // property and emptied.
  form.patchValue({ property_id: 2, unit_id: 201 });
  expect([await (await picker('Unit')).value(), form.value]).toEqual(['Loft', { property_id: 2, unit_id: 201 }]);
  // Only the property changes here, so 201, which belongs to property 2, has to go. Nothing is
  // awaited before the check: the unit must be null as soon as `patchValue` returns.
  form.patchValue({ property_id: 1 });
  expect(form.value).toEqual({ property_id: 1, unit_id: null });
});

it('a filter offers what its user has to do with, and keeps the units of the properties that stay chosen', async () => {
  // The filter's answer has its own shape, with `key` and `value` in place of the `id` and `name`
  // of a unit.
  const options = properties.map(({ id, name, type, units }) => ({
    id,
    key: id,
    value: name,
    type,
    units: units.map((unit) => ({ key: unit.id, value: unit.name })),
  }));
  // The page binds the property control alone; that of the units is reached by its name, through
  // `fieldnameUnit`.
  const filter = new FormGroup({ property_id: new FormControl([1, 2]), unit_ids: new FormControl([102, 201]) });
  @Component({
    changeDetection: ChangeDetectionStrategy.OnPush,
    imports: [PropertyFilterElementComponent, ReactiveFormsModule],
    template: `<property-unit-filter-select fieldnameUnit="unit_ids" type="multiple" [formControl]="control" />`,
  })
  class FilterComponent {
    protected readonly control = filter.controls.property_id;
  }
  const screen = await openScreen(FilterComponent, { user: 'tenant', answers: { 'GET /tenant/property/filter': { list: options } } });
  const picker = (label: string) => screen.get(PickerHarness.with({ label }));
  // With two properties chosen each unit carries the name of its property, and Harbor Tower comes
  // first although its 201 is second in the value. With one property left, as below, '1B' is
  // enough.
  expect(await (await picker('Unit')).value()).toBe('Harbor Tower, Unit Loft, Maple Court, Unit 1B');
  // Choosing a property that is already chosen takes it away: [1, 2] becomes [1], and 201 leaves
  // with it while 102 stays.
  await (await picker('Property')).choose('Harbor Tower');
  expect([await (await picker('Unit')).value(), filter.value]).toEqual(['1B', { property_id: [1], unit_ids: [102] }]);
  // Emptied, the properties are an empty list but the units are null, and the unit picker is gone.
  await (await picker('Property')).clear();
  expect([(await screen.all(PickerHarness)).length, filter.value]).toEqual([1, { property_id: [], unit_ids: null }]);
});

it('lists the units of several properties under their names, single homes first', () => {
  // The angle brackets show that `value` and `group` hold the name as plain text, not escaped.
  const maple = { name: 'Maple <Court>', type: PropertyType.Multi };
  // Given in the reverse of the expected order, with ids partly as texts that have to come out as
  // numeric keys.
  const units = [
    { id: '3', name: 'b', property: maple },
    { id: '2', name: 'A', property: maple },
    { id: 1, name: '1', property: { name: 'Zeta', type: PropertyType.Single } },
  ];
  const service = new UnitGroupedSelectService();
  expect(service.transformToOptions(units)).toEqual([
    { key: 1, value: 'Zeta', html: 'Zeta', group: 'Single property' },
    { key: 2, value: 'Maple <Court>, Unit A', html: 'A', group: 'Maple <Court>' },
    { key: 3, value: 'Maple <Court>, Unit b', html: 'b', group: 'Maple <Court>' },
  ]);
  // The number 3 finds the unit whose id is the text '3'; no id and no units both give null.
  expect([service.getUnit(units, 3)?.name, service.getUnit(units, null), service.getUnit([], 3)]).toEqual(['b', null, null]);
});
