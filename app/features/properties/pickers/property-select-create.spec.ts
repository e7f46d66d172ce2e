/*
 * Creates properties from the button under a picker's list and checks that the field then has the
 * new one chosen. `open` shows the plain property field with its list unfolded, and `fillIn`
 * enters what the forms of the dialog have in common; each test adds what is special to it. The
 * listing form has a page of its own, with a picker of homes. The played host keeps lists that
 * grow with each creation, so a later read of them contains what was added.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { documentOf, refusal } from '@app/core/testing/played-host';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { GeoHarness } from '@app/ui/forms/address/testing/geo.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { PropertyType } from '../api/property-terms';
import { Bathrooms, Bedrooms, UnitType } from '../api/unit-terms';
import { PropertySelectCreateDirective, PropertySelectListingCreateDirective } from './property-select-create.directive';
import { PropertySelectComponent } from './property-select.component';
import { UnitGroupedSelectComponent } from './unit-grouped-select.component';

/**
 * Taken over by `PageComponent` when it is built, so it has to be set before the screen opens.
 */
let filter: { type?: PropertyType };
/**
 * Both pages bind this one control, so `open` resets it lest a choice of an earlier test is still
 * there.
 */
const property = new FormControl<number | null>(null);

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertySelectComponent, PropertySelectCreateDirective, ReactiveFormsModule],
  template: `<property-select label="Property" propertySelectCreate [filter]="filter" [formControl]="property" />`,
})
class PageComponent {
  protected readonly filter = filter;
  protected readonly property = property;
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PropertySelectListingCreateDirective, ReactiveFormsModule, UnitGroupedSelectComponent],
  template: `<unit-grouped-select label="Home" propertySelectListingCreate [formControl]="property" />`,
})
class HomePageComponent {
  protected readonly property = property;
}

const existing = {
  id: 1,
  name: 'Oak House',
  type: PropertyType.Single,
  address1: '1 Oak Avenue',
  cityAddress: 'Austin',
  currency: 'USD',
  units: [],
};

/**
 * The answers of the caller are spread last and win over the usual ones, which is how a test makes
 * the creation fail. `wanted` becomes the filter of the field.
 */
async function open(user: Partial<User> | 'landlord', wanted = {}, answers = {}) {
  filter = wanted;
  property.reset();
  // A new list for each test. Its answer is a function, so every request gets the list as it is
  // then and not as it was at the start.
  const list = [existing];
  const screen = await openScreen(PageComponent, {
    user,
    answers: {
      'GET /properties': () => documentOf(list),
      'GET /geocode/autocomplete': [],
      'POST /property': () => {
        // The list has to grow before the answer goes out, since the field can show the name of
        // property 2 only once it can read its record.
        list.push({ ...existing, id: 2, name: '9 Elm Street' });
        // The answer has ids of both a property and a unit. The plain field must take 2, and 21
        // would be the choice of a field for units.
        return { id: 2, name: '9 Elm Street', units: [{ id: 21, name: 'Loft' }] };
      },
      ...answers,
    },
  });
  const picker = await screen.get(PickerHarness);
  // The button for a new property stands under the list, so the list must be open before a test
  // can click it.
  await picker.open();
  return { picker, screen };
}

/**
 * Typing the street brings no suggestions, as the played autocomplete answers with an empty list,
 * so the rest of the address is entered by hand.
 */
async function fillIn(screen: Awaited<ReturnType<typeof open>>['screen']): Promise<void> {
  await (await screen.get(GeoHarness)).type('9 Elm Street');
  for (const [label, text] of [
    ['City', 'Austin'],
    ['State / region', 'TX'],
    ['ZIP / Postal code', '78704'],
    ['Market rent', '1200'],
  ] as const)
    await (await screen.get(InputHarness.with({ label }))).setValue(text);
  // Chosen by its name, while the request carries the code 'US'.
  await (await screen.get(SelectHarness.with({ label: 'Country' }))).choose('United States');
}

// The same rent of 1200 travels in two shapes: in the one object `unit_single`, or in the first
// entry of the list `units`.
it.each([
  ['Single-unit', { unit_single: { price: 1200 } }],
  ['Multi-unit', { units: [{ name: 'Loft', price: 1200 }] }],
])('creates a property from the list of a field, which then has it chosen: %s', async (type, homes) => {
  const { picker, screen } = await open('landlord');
  await screen.click('Add property');
  await (await screen.get(ChoiceGroupHarness)).choose(type);
  if (type === 'Multi-unit') await (await screen.get(InputHarness.with({ label: 'Name of the first unit' }))).setValue('Loft');
  await fillIn(screen);
  await screen.click('Add');

  // Nobody has typed a name for the property: the request is expected to carry the street, '9 Elm
  // Street', as its name.
  const address = { address1: '9 Elm Street', city: 'Austin', state: 'TX', zip: '78704', country: 'US' };
  expect(screen.sent('POST /property')).toMatchObject([{ name: '9 Elm Street', currency: 'USD', ...address, ...homes }]);
  // Searched for in the text of the whole request, so one check serves both shapes of body.
  expect(JSON.stringify(screen.sent('POST /property'))).toContain(`"type":${UnitType.Apartment}`);
  expect([await picker.value(), property.value]).toEqual(['9 Elm Street', 2]);
});

it('shows at its field what the host refuses', async () => {
  // The keys are paths into the request: `zip` lies at the top, while 'unit_single.price' leads
  // through the dot to the field labelled 'Market rent'.
  const errors = { zip: ['No such ZIP code'], 'unit_single.price': ['Too much'] };
  const { screen } = await open('landlord', {}, { 'POST /property': refusal(422, { errors }) });
  await screen.click('Add property');
  await fillIn(screen);
  await screen.click('Add');
  for (const [label, message] of [
    ['ZIP / Postal code', errors.zip],
    ['Market rent', errors['unit_single.price']],
  ] as const)
    expect(await (await screen.get(InputHarness.with({ label }))).errorText()).toBe(message[0]);
});

it('creates what the field takes', async () => {
  // The type in the filter settles that of the new property, so the dialog has no choice of type
  // and asks for the first unit at once.
  const { screen } = await open('landlord', { type: PropertyType.Multi });
  await screen.click('Add property');
  expect([(await screen.all(ChoiceGroupHarness)).length, (await screen.texts('.pkl-label')).includes('Name of the first unit')]).toEqual([
    0,
    true,
  ]);
});

it('asks for what a listing tells where a home is chosen for one, and chooses its unit', async () => {
  // One object serves as the unit in the answer to the creation and as the record in the list of
  // units, so the id 21 is the same in both.
  const unit = { id: 21, name: '1', property: { ...existing, id: 2, name: 'Elm Barn' } };
  const homes: object[] = [];
  const create = () => {
    homes.push(unit);
    return { id: 2, name: 'Elm Barn', units: [unit] };
  };
  const screen = await openScreen(HomePageComponent, {
    answers: { 'GET /units': () => documentOf(homes), 'GET /geocode/autocomplete': [], 'POST /property': create },
  });
  const picker = await screen.get(PickerHarness);
  await picker.open();
  await screen.click('Add property');
  await fillIn(screen);
  await screen.click('Add');
  // The first attempt must send nothing: the address and rent that suffice for the usual form
  // leave required fields of the listing form empty.
  expect(screen.sent('POST /property')).toEqual([]);

  for (const [label, text] of [
    ['Property name', 'Elm Barn'],
    ['Year built', '1990'],
    ['Area', '100'],
  ] as const)
    await (await screen.get(InputHarness.with({ label }))).setValue(text);
  for (const label of ['Bedrooms', 'Bathrooms']) await (await screen.get(SelectHarness.with({ label }))).choose('2');
  await screen.click('Add');
  const unit_single = { price: 1200, bedrooms: Bedrooms.Two, bathrooms: Bathrooms.Two };
  expect(screen.sent('POST /property')).toMatchObject([{ name: 'Elm Barn', year: 1990, unit_single }]);
  // The control holds the unit's id 21, not the property's 2. The picker shows 'Elm Barn' and not
  // the unit's name '1', since a single home goes by the name of its property.
  expect([await picker.value(), property.value]).toEqual(['Elm Barn', 21]);
});

it('members without the right are not offered it', async () => {
  // The role alone does not bring the button: the permissions listed for properties contain
  // viewing but not creating.
  const { screen } = await open({ role: UserRole.LandlordAdmin, permissions: [{ section: 'properties', actions: { view: true } }] });
  expect(await screen.all(ButtonHarness.with({ name: 'Add property' }))).toEqual([]);
});
