/*
 * Puts three selects bound to form controls on one page and checks what reaches the controls, the
 * fields and the open list. Tests begin with setUp, which leaves the options undefined and hands
 * back load, so that each test decides when they arrive. Actions go through a harness or, where
 * the exact event matters, as DOM events on the elements. Harness calls let Angular settle by
 * themselves; after a direct change to a signal or control, whenStable does so before the outcome
 * is read.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, Directive, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import type { SelectOption } from '../options/select-option';
import { PicklineSelectComponent } from './pickline-select.component';
import type { SelectPopup, SelectSettings, SelectValue } from './select-settings';
import { TEMPORARY_VALUE_CHANGE } from './select-tokens';
import { SelectHarness } from './testing/select.harness';

/**
 * Turns whatever is chosen into a list and cuts it after two: null gives [], 7 gives [7], and [3,
 * 1, 2] gives [3, 1].
 */
@Directive({
  selector: '[atMostTwo]',
  providers: [{ provide: TEMPORARY_VALUE_CHANGE, useValue: (value: SelectValue) => [value ?? []].flat().slice(0, 2) }],
})
class AtMostTwoDirective {}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AtMostTwoDirective, PicklineSelectComponent, ReactiveFormsModule],
  template: `
    <pickline-select allowClear label="Unit" name="unit_id" [formControl]="unit" [options]="options()" [settings]="settings" />
    <pickline-select allowClear atMostTwo label="Units" name="ids" select="multiple" [formControl]="units" [options]="options()" />
    <pickline-select label="Status" [filter]="false" [formControl]="status" [options]="statuses" />
  `,
})
class TestSelectsComponent {
  /**
   * A text on purpose: the options carry the number 7 as their key, and the select has to match
   * the two.
   */
  readonly unit = new FormControl<SelectValue>('7');
  readonly units = new FormControl<SelectValue>([]);
  readonly status = new FormControl<SelectValue>('active');
  readonly statuses = ['Active', 'On hold', 'On sale', 'Archived'].map((value) => ({ key: value.toLowerCase(), value }));
  /**
   * Undefined stands for options that have not arrived, an empty list for none at all. The select
   * treats the two differently.
   */
  readonly options = signal<SelectOption[] | undefined>(undefined);
  readonly settings: SelectSettings = { onOpen: (_event, popup) => (this.popup = popup) };
  popup?: SelectPopup;
}

async function setUp() {
  const fixture = TestBed.createComponent(TestSelectsComponent);
  const loader = TestbedHarnessEnvironment.loader(fixture);
  const page = fixture.componentInstance;
  const one = await loader.getHarness(SelectHarness.with({ label: 'Unit' }));
  const several = await loader.getHarness(SelectHarness.with({ name: 'ids' }));
  // The closing bracket keeps names apart: "Unit <1>" is not contained in "Unit <12>", as "Unit 1"
  // would be in "Unit 12".
  const load = () => page.options.set(Array.from({ length: 200 }, (_, index) => ({ key: index + 1, value: `Unit <${index + 1}>` })));
  return { page, one, several, load, fixture };
}

/**
 * Sends the keys one after another without waiting between them. Such made-up events type nothing
 * into the field, so what changes comes from the select's own key handling.
 */
const press = (field: Element, ...keys: string[]) => {
  for (const key of keys) {
    field.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
  }
};

it('shows the choice as soon as its option is there, be its key a text or a number', async () => {
  const { one, load, page } = await setUp();
  expect(await one.value()).toBe('');
  load();
  expect(await one.value()).toBe('Unit <7>');
  expect(page.unit.touched).toBe(false);
});

// A value set before the first options stays, even if they lack it: '7' survives a list that holds
// key 1 alone. Once options that contain it have been there, a later list without it takes it
// away.
it('drops what the new options no longer hold, and keeps what a record has brought along', async () => {
  const { one, several, load, page, fixture } = await setUp();
  page.options.set([{ key: 1, value: 'Oak House' }]);
  await fixture.whenStable();
  expect(page.unit.value).toBe('7');

  load();
  page.units.setValue([7, 150]);
  await fixture.whenStable();
  // Going back to undefined must not count as losing the options, so both values stay.
  page.options.set(undefined);
  await fixture.whenStable();
  expect([page.unit.value, page.units.value]).toEqual(['7', [7, 150]]);
  // Now 7 is gone and 150 remains: the single select falls to null, the multiple one from [7, 150]
  // to [150].
  page.options.set([{ key: 150, value: 'Unit 150' }]);
  await fixture.whenStable();
  expect([page.unit.value, page.units.value, await one.value(), await several.value()]).toEqual([null, [150], '', 'Unit 150']);
});

it('takes the name of an option that is typed in full when the field is left', async () => {
  const { load, page, fixture } = await setUp();
  load();
  await fixture.whenStable();
  const field: HTMLInputElement = fixture.nativeElement.querySelector('input');
  const type = async (text: string) => {
    field.focus();
    field.value = text;
    field.dispatchEvent(new Event('input', { bubbles: true }));
    await fixture.whenStable();
    field.dispatchEvent(new FocusEvent('focusout', { bubbles: true }));
  };
  // Case and the space at the end do not matter, so this still names key 12.
  await type('unit <12> ');
  expect(page.unit.value).toBe(12);
  // The beginning of many names but none in full, so the earlier choice of 12 stays.
  await type('Unit <1');
  expect(page.unit.value).toBe(12);
});

it('tells options that are not there yet from none at all', async () => {
  const { one, page } = await setUp();
  // Gives false while the list is shut, before the query could meet a missing element.
  const status = async () => (await one.isOpen()) && document.querySelector('[role=status]')!.textContent.trim();
  await one.open();
  expect(await status()).toBe('Loading');
  page.options.set([]);
  expect(await status()).toBe('No options');
});

// The list draws 50 rows at a time, so row 150 is not in the document together with the first one
// and has to be brought into view or searched for.
it('writes the key of the chosen option, however far down it stands, and clears it', async () => {
  const { one, load, page } = await setUp();
  load();
  await one.choose('Unit <150>');
  expect([page.unit.value, page.unit.touched, await one.isOpen()]).toEqual([150, true, false]);
  await one.clear();
  expect(page.unit.value).toBeNull();
});

it('keeps the choice when a search is given up', async () => {
  const { one, load, page } = await setUp();
  load();
  await one.search('no such unit');
  expect(await one.isOpen()).toBe(true);
  await one.close();
  expect([await one.value(), page.unit.value]).toEqual(['Unit <7>', '7']);
});

// Keys keep the order in which they were chosen. The third one, 2, is cut off by the directive,
// and choosing 3 again takes it out, which leaves [1].
it('collects several keys, lets a directive correct them, and clears them to an empty list', async () => {
  const { several, load, page } = await setUp();
  load();
  await several.choose('Unit <3>', 'Unit <1>', 'Unit <2>');
  expect(page.units.value).toEqual([3, 1]);
  await several.choose('Unit <3>');
  expect([page.units.value, await several.value()]).toEqual([[1], 'Unit <1>']);
  await several.clear();
  expect(page.units.value).toEqual([]);
});

it('is cleared by keyboard, and a letter takes the place of the choice', async () => {
  const { one, load, page, fixture } = await setUp();
  load();
  // Waits until the field shows "Unit <7>"; without that text there would be nothing to select
  // below.
  await one.value();
  const field = (fixture.nativeElement as HTMLElement).querySelector('input')!;
  field.setSelectionRange(3, 3);
  press(field, 'a');
  // The caret stood at 3 with nothing selected. The letter widens the selection to all 8
  // characters, so that real typing would replace the whole name.
  expect([field.selectionStart, field.selectionEnd]).toEqual([0, 'Unit <7>'.length]);
  press(field, 'Backspace');
  expect([page.unit.value, await one.value(), await one.isOpen()]).toEqual([null, '', false]);
});

// "on " fits two names and the s decides. No name begins with "aa" or "ox", yet a repeated letter
// ends on a name with a, and a stray x does not lose the one found by o.
it.each([
  ['on s', 'on sale'],
  ['aa', 'active'],
  ['ox', 'on hold'],
])('finds by "%s" in a list without search: %s', async (letters, found) => {
  const { page, fixture } = await setUp();
  // Index 2 is the status select, the third on the page. Spreading the text sends its space as a
  // key too, which has to count as part of the name here.
  press((fixture.nativeElement as HTMLElement).querySelectorAll('input')[2]!, ...letters, 'Enter');
  expect(page.status.value).toBe(found);
});

it('hands the open list to its buttons', async () => {
  const { one, load, page } = await setUp();
  load();
  await one.open();
  // The popup exists once onOpen has run, hence the opening before. A choice made through it
  // leaves the list open until close is called.
  page.popup!.setTempVal(2);
  expect([page.unit.value, await one.isOpen()]).toEqual([2, true]);
  page.popup!.close();
  expect(await one.isOpen()).toBe(false);
});

it('opens and closes by its arrow too', async () => {
  const { one, fixture } = await setUp();
  const box = (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('.pkl-box')!;
  box.click();
  expect(await one.isOpen()).toBe(true);
  // dispatchEvent returns false when a handler has called preventDefault, which needs a cancelable
  // event. That keeps the browser from moving the focus on a press.
  expect(box.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, cancelable: true }))).toBe(false);
  box.click();
  expect(await one.isOpen()).toBe(false);
});

it('stays shut while it is disabled', async () => {
  const { one, load, page, fixture } = await setUp();
  load();
  page.unit.disable();
  // Lets the disabled state reach the view before the harness reads it.
  await fixture.whenStable();
  expect(await one.isDisabled()).toBe(true);
  await one.open();
  expect(await one.isOpen()).toBe(false);
});
