/*
 * Tests the equipment select together with its creation directive, inside a small host component
 * and against local data. The single test goes through one story: the order without a category,
 * the order with one, a choice, and a creation from within the open picker. The category and the
 * control live outside the component, so the test can change the one and read the other.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { localHost } from '@app/core/testing/local-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { EquipmentSelectCreateDirective } from './equipment-select-create.directive';
import { EquipmentSelectComponent } from './equipment-select.component';

const equipment = new FormControl<number[]>([]);
const REFRIGERATOR_NOT_COOLING = 264;
/**
 * Null at first, so the select asks for no associations and suggests nothing.
 */
const category = signal<number | null>(null);

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EquipmentSelectComponent, EquipmentSelectCreateDirective, ReactiveFormsModule],
  template: `
    <equipment-select
      label="Equipment"
      type="multiple"
      [categoryId]="category()"
      [equipmentSelectCreate]="{ propertyId: 104 }"
      [filter]="{ property_id: [104] }"
      [formControl]="equipment"
      [propertyId]="104"
    />
  `,
})
class RequestEquipmentComponent {
  protected readonly category = category;
  protected readonly equipment = equipment;
}

it('offers what fits the category of a request first, and what is created meanwhile', async () => {
  const screen = await openScreen(RequestEquipmentComponent, {
    host: await localHost(['maintenance', 'properties', 'equipment', 'files'], 'pm'),
  });
  const picker = await screen.get(PickerHarness);
  // The order without suggestions, to compare with: the refrigerator isn't first yet.
  expect((await picker.options())[0]).toBe('Household / Carbon monoxide detector');
  category.set(REFRIGERATOR_NOT_COOLING);
  // The same equipment with another one in front, which shows that the open select follows a
  // change of category.
  expect((await picker.options())[0]).toBe('Appliance / Refrigerator');
  await picker.choose('Appliance / Refrigerator');

  await picker.open();
  await screen.click('Add equipment');
  await (await screen.get(SelectHarness.with({ label: 'Category' }))).choose('Other');
  await (await screen.get(InputHarness.with({ label: 'Equipment brand' }))).setValue('Sorrel');
  await screen.click('Add');
  // What was created joins the earlier choice and doesn't replace it.
  expect(await picker.value()).toBe('Appliance / Refrigerator, Other');
  // The host gives out the new id, so its type is all that is checked. It has to be a number, as a
  // string from the record would not match.
  expect(equipment.value).toEqual([108, expect.any(Number)]);
});
