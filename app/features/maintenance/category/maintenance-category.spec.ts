/*
 * Checks how a maintenance category is named, chosen, searched for and used to rank service pros.
 * The title cases call a helper directly, while the others open a screen against a local host with
 * the features they need. In the field test a select and a search share one control, so a choice
 * made in either must show up in the other. The last two tests open the root screen to have an
 * injector, then ask the services themselves.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { localHost } from '@app/core/testing/local-host';
import { ProfessionalPlumbing } from '@app/features/professional-categories/api/professional-category';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { toEntries } from '@app/ui/forms/select/select-entries';
import { openScreen } from '@app/ui/testing/open-screen';
import type { MaintenanceCategoryItem } from './api/maintenance-category';
import { MaintenanceCategoryOptionHelper } from './api/maintenance-category-option.helper';
import { MaintenanceCategoryService } from './api/maintenance-category.service';
import { MaintenanceCategoryHelper } from './api/maintenance-category.helper';
import { ProfessionalOptionsService } from './api/professional-options.service';
import { MaintenanceCategorySelectComponent } from './maintenance-category-select.component';
import { MaintenanceWizardCategorySearchComponent } from './maintenance-wizard-category-search.component';
import { firstValueFrom } from 'rxjs';

// The limit is 100 characters. In the second case 60 + 3 + 37 makes exactly 100 with the
// separator, so the two deepest names fit and Plumbing is dropped. In the third the deepest name
// alone has 101, so it is cut.
it.each([
  [['Plumbing', 'Toilet', 'Clogged'], 'Plumbing / Toilet / Clogged'],
  [['Plumbing', 'x'.repeat(60), 'y'.repeat(37)], `${'x'.repeat(60)} / ${'y'.repeat(37)}`],
  [['Plumbing', 'x'.repeat(101)], 'x'.repeat(100)],
])('gives a request the deepest names that fit: %s', (names, title) => {
  expect(MaintenanceCategoryHelper.getTitle(names.map((name) => ({ name }) as MaintenanceCategoryItem))).toBe(title);
});

/**
 * Declared outside the component so that the test can set it before the screen opens and read the
 * id afterwards.
 */
const category = new FormControl<number | null>(null);

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaintenanceCategorySelectComponent, MaintenanceWizardCategorySearchComponent, ReactiveFormsModule],
  template: `
    <maintenance-category-select label="Category" [formControl]="category" (changeCategories)="changes.push(nameOf($event))" />
    <maintenance-wizard-category-search label="Search" [formControl]="category" />
  `,
})
class CategoryFieldsComponent {
  /**
   * Static, because the test has no instance at hand to read the log from.
   */
  static readonly changes: string[] = [];
  protected readonly category = category;
  protected readonly changes = CategoryFieldsComponent.changes;
  protected readonly nameOf = (chain: MaintenanceCategoryItem[]) => MaintenanceCategoryHelper.getFullName(chain);
}

// An id of the third level fills three selects and leaves the fourth empty. Choosing at a higher
// level clears whatever was chosen below it, and the control then holds the id of that higher
// level: 9 for Sink, 2 for Appliances.
it('holds the deepest category of those chosen, level by level or by a search', async () => {
  // What a record holds is no choice of the user's.
  category.setValue(101);
  const screen = await openScreen(CategoryFieldsComponent, { host: await localHost(['maintenance'], 'tenant') });
  const select = (label: string) => screen.get(SelectHarness.with({ label }));
  const values = async () =>
    Promise.all(['Category', 'Sub-category', 'Issue', 'Sub-issue'].map(async (label) => (await select(label)).value()));
  expect(await values()).toEqual(['Plumbing', 'Toilet', 'Clogged', '']);

  await (await select('Sub-category')).choose('Sink');
  expect([await values(), category.value]).toEqual([['Plumbing', 'Sink', '', ''], 9]);
  await (await select('Category')).choose('Appliances');
  expect([await values(), category.value]).toEqual([['Appliances', '', '', ''], 2]);

  await (await select('Search')).choose('Pipe -> Behind a wall');
  expect([await values(), category.value]).toEqual([['Plumbing', 'Leak', 'Pipe', 'Behind a wall'], 151]);
  // Behind a wall has nothing below it, so the search offers its siblings as buttons, and this
  // click moves from 151 to 153.
  await screen.click('In the basement');
  expect(category.value).toBe(153);
  // Four choices give four entries. The initial 101 is missing because it was set by code, and the
  // two made through the search are reported by the select as well.
  expect(CategoryFieldsComponent.changes).toEqual([
    'Plumbing / Sink',
    'Appliances',
    'Plumbing / Leak / Pipe / Behind a wall',
    'Plumbing / Leak / Pipe / In the basement',
  ]);
});

it.each([
  ['furnace', 'Appliances -> Heating & cooling'],
  ['air conditioner', 'Appliances -> Heating & cooling'],
  ['fridge', 'Appliances -> Refrigerator'],
  ['boiler', 'Appliances -> Water heater'],
  ['tap drips', 'Faucet -> Drips'],
])('finds what people call a "%s"', async (typed, expected) => {
  await openScreen('/', { host: await localHost(['maintenance'], 'tenant') });
  const categories = await firstValueFrom(TestBed.inject(MaintenanceCategoryService).getCategories());
  // The typed words differ from the category names, so a match has to come from more than the
  // visible label.
  const found = toEntries(MaintenanceCategoryOptionHelper.getSearchOptions(categories), typed);
  expect(found.map(({ option }) => option!.value)).toContain(expected);
});

it('names those service pros first who do what a category asks for', async () => {
  await openScreen('/', { host: await localHost(['maintenance', 'contacts'], 'pm') });
  const prosFor = (category_id?: number) => TestBed.inject(ProfessionalOptionsService).getProfessionalWorkorderData({ category_id });
  const PIPE = 194;
  const all = await prosFor();
  const plumbers = all.filter(({ category }) => category === ProfessionalPlumbing.PlumbersAndLeakDetection);
  const found = await prosFor(PIPE);
  // A Set keeps the first place of a repeated key. Plumbers therefore come first, the rest follow
  // in their former order, and nobody is listed twice or lost.
  expect(found.map(({ key }) => key)).toEqual([...new Set([...plumbers, ...all].map(({ key }) => key))]);
  // Without the check for at least one plumber, the comparison of counts could pass with zero on
  // both sides.
  expect([plumbers.length > 0, found.filter((each) => each.is_associated).length]).toEqual([true, plumbers.length]);
});
