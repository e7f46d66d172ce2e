/*
 * Runs a picker inside a page with a form control against a host that is played in memory, and
 * compares what the field shows, what the control holds and what the host was asked. setUp fills
 * the host before it creates the page and returns what a test works with. A test then changes the
 * control, the filter or the status of the host, and awaits the harness so that the field has
 * settled before it is read.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, Directive, inject, signal } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { Model } from '@app/core/http/api-record';
import { type Observable, defer, map, of, throwError } from 'rxjs';
import { ButtonHarness } from '../../buttons/testing/button.harness';
import type { SelectKey, SelectValue } from '../../forms/select/select-settings';
import { CONTROL_SELECT } from '../../forms/select/select-tokens';
import { offerCreation } from './offer-creation';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { Picker, type PickerApi, type PickerQuery } from './picker';
import { PickerFieldComponent } from './picker-field.component';
import { PickerHarness } from './testing/picker.harness';

/**
 * What the picker's types need to know of a record: its attributes and the filters its list
 * understands.
 */
interface KeyRecord {
  type: 'key';
  attributes: { name: string };
  filters: { search: string; place: string };
}

/**
 * The ids are texts, while the tests choose and store numbers: a match has to compare both as
 * text.
 */
const keysTo = (count: number) => Array.from({ length: count }, (_, index) => ({ id: String(index + 1), name: `Key ${index + 1}` }));

/** Plays the host. */
class KeyApi implements PickerApi<KeyRecord> {
  keys: Model<KeyRecord>[] = [];
  status = 200;
  /**
   * Queries that were answered; one that fails for its status is not noted.
   */
  readonly asked: PickerQuery<KeyRecord>[] = [];

  getList(query: PickerQuery<KeyRecord>) {
    return this.answer(() => {
      this.asked.push(query);
      const { page = 1, take = 1 } = query.custom!;
      const { search, place } = query.filter!;
      // The place is sought in the name as well, so a place of '2' leaves Key 2, Key 12 and Key
      // 1222. A filter that is missing lets all pass.
      const found = this.keys.filter(({ name }) => name.includes(search ?? '') && name.includes(place ?? ''));
      // Pages count from 1: with 50 a page, page 2 takes the indexes 50 to 99.
      const list = found.slice((page - 1) * take, page * take);
      return { list, pagination: { current_page: page, per_page: take, count: list.length, total: found.length, total_pages: 1 } };
    });
  }

  getItem(id: SelectKey) {
    return this.answer(() => {
      const found = this.keys.find((key) => key.id === String(id));
      // Thrown inside `map`, it reaches the picker as an error of the observable, like one from
      // HTTP.
      if (!found) throw new HttpErrorResponse({ status: 404 });
      return found;
    });
  }

  private answer<Answer>(find: () => Answer): Observable<Answer> {
    // `defer` reads the status on each subscription, not when the method is called, so a repeated
    // request sees what a test has set since. With a status other than 200, `find` doesn't run.
    return defer(() => (this.status === 200 ? of(undefined) : throwError(() => new HttpErrorResponse({ status: this.status })))).pipe(
      map(find),
    );
  }
}

@Component({
  selector: 'key-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: CONTROL_SELECT, useExisting: KeySelectComponent }],
})
class KeySelectComponent extends Picker<KeyRecord> {
  protected readonly api = inject(KeyApi);
  /**
   * Tells the name of the first chosen record, or undefined when there is none.
   */
  readonly keyChange = outputFromObservable(this.chosen$.pipe(map(([key]) => key?.name)));

  protected toOption({ name }: Model<KeyRecord>) {
    return { value: name };
  }
}

@Directive({ selector: '[keyCreate]' })
class KeyCreateDirective {
  constructor() {
    // The very array that setUp gave to the api, so what is pushed here is in the next answer of
    // the host. It has to be assigned before the page is created.
    const { keys } = inject(KeyApi);
    // The directive stands on the picker's element, where KeySelectComponent provides itself under
    // this token.
    offerCreation(inject(CONTROL_SELECT), {
      text: () => 'Create key',
      isOffered: () => true,
      // `push` returns the new length, which equals the id just given: with 60 keys both are 61.
      // From 99 keys on it returns undefined, which stands for a creation given up.
      create: async () => (keys.length < 99 ? keys.push({ id: String(keys.length + 1), name: 'The new one' }) : undefined),
    });
  }
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [KeyCreateDirective, KeySelectComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `<key-select
    [validationField]="{ required: 'Which key?' }"
    keyCreate
    preselect
    [filter]="filter()"
    [formControl]="control()"
    [type]="type()"
    (keyChange)="told.push($event)"
  />`,
})
class PageComponent {
  /**
   * Signals, so that a test can exchange the control or the filter and the OnPush page draws
   * itself again.
   */
  readonly control = signal(new FormControl<SelectValue>(null));
  readonly type = signal<'single' | 'multiple'>('single');
  readonly filter = signal<{ place?: string }>({});
  /**
   * All that keyChange has told, in order, so that a needless event would show.
   */
  readonly told: (string | undefined)[] = [];
}

/**
 * The host's keys and status are in place before the page exists, and the control before the
 * harness first lets it render: the picker starts with the stored value. An array as the value
 * makes the field a multiple one.
 */
async function setUp(count: number, value: SelectValue = null, status = 200) {
  const api = Object.assign(new KeyApi(), { keys: keysTo(count), status });
  TestBed.configureTestingModule({ providers: [{ provide: KeyApi, useValue: api }] });
  const fixture = TestBed.createComponent(PageComponent);
  const page = fixture.componentInstance;
  page.control.set(new FormControl(value));
  if (Array.isArray(value)) page.type.set('multiple');
  const loader = TestbedHarnessEnvironment.documentRootLoader(fixture);
  const picker = await loader.getHarness(PickerHarness);
  const press = async (name: string) => (await loader.getHarness(ButtonHarness.with({ name }))).click();
  return { api, fixture, page, picker, press, chosen: () => page.control().value };
}

it('searches on the host, and finds what stands on no page that is loaded', async () => {
  const { api, chosen, page, picker } = await setUp(2000);
  await picker.choose('Key 1234');
  // A single entry in `told`: neither the start without a choice nor the search has announced
  // anything.
  expect([chosen(), await picker.value(), page.told]).toEqual([1234, 'Key 1234', ['Key 1234']]);
  expect(api.asked.map(({ filter, custom }) => [filter!.search, custom!.page])).toEqual([
    [undefined, 1],
    ['Key 1234', 1],
  ]);
  // The search is over once a key is chosen, and the first keys are offered again.
  expect(await picker.options()).toContain('Key 1');
});

it('appends the next page when the end of the list comes near, and stays where the user has scrolled', async () => {
  const { api, picker } = await setUp(120);
  await picker.open();
  const list = document.querySelector('[role=listbox]')!;
  list.scrollTop = 900;
  for (const size of [100, 120, 120]) {
    list.dispatchEvent(new Event('scroll'));
    // The result isn't used; awaiting the harness lets the list settle before its size is read.
    await picker.isOpen();
    // The last round finds all 120 keys there, so the size no longer grows.
    expect(list.querySelector('[role=option]')!.getAttribute('aria-setsize')).toBe(String(size));
  }
  // The position must survive the added rows, or the user would be thrown back while scrolling.
  expect([api.asked.length, list.scrollTop]).toEqual([3, 900]);
});

it.each<[string, SelectValue, string]>([
  ['on a later page', 700, 'Key 700'],
  ['several of them', [1, '800', 900], 'Key 1, Key 800, Key 900'],
  ['deleted since', 5000, 'No longer available'],
  ['none', '', ''],
])('shows the stored choice and leaves it alone: %s', async (_what, value, text) => {
  const { chosen, picker } = await setUp(1000, value);
  // The control is compared with the value as it was given: '800' stays a text and the empty text
  // does not become null.
  expect([await picker.value(), chosen()]).toEqual([text, value]);
});

// Only an empty field is filled, and with a type that fits: the key itself, or an array of it for
// several. Key 77 is not among the options and still keeps its place.
it.each<[string, number, SelectValue, SelectValue]>([
  ['the only one', 1, null, 1],
  ['the only one of several that may be chosen', 1, [], [1]],
  ['none of two', 2, null, null],
  ['never one in place of a stored choice', 1, 77, 77],
])('chooses by itself %s', async (_what, count, value, expected) => {
  const { chosen, picker } = await setUp(count, value);
  await picker.value();
  expect(chosen()).toEqual(expected);
});

it('does not take the only finding of a search for the only option', async () => {
  const { chosen, picker } = await setUp(20);
  // Of 20 keys this finds just one, which preselect must not take: the list is short because of
  // the search.
  await picker.search('Key 12');
  expect([await picker.isOpen(), chosen()]).toEqual([true, null]);
});

it('says that the host has failed, keeps the choice, and tries again', async () => {
  const { api, chosen, picker, press } = await setUp(3, 2, 500);
  // The choice can't be named without an answer, so the field is empty while the control still
  // holds 2.
  expect([await picker.value(), chosen()]).toEqual(['', 2]);
  api.status = 200;
  await press('Try again');
  expect([await picker.value(), await picker.options()]).toEqual(['Key 2', ['Key 1', 'Key 2', 'Key 3']]);

  api.status = 500;
  await picker.search('3');
  expect(document.body.textContent).toContain('could not be loaded');
  api.status = 200;
  await press('Try again');
  // The retry repeats the search that had failed. The next reading finds the whole list again.
  expect(await picker.options()).toEqual(['Key 3']);
  expect(await picker.options()).toEqual(['Key 1', 'Key 2', 'Key 3']);
});

it.each<[SelectValue, SelectValue]>([
  [1, 61],
  [[1], [1, 61]],
])('chooses what has been created from its list: %j becomes %j', async (value, expected) => {
  // Keys 1 to 60 exist, so the new one gets 61. A single choice is replaced by it, and to several
  // it is added.
  const { chosen, picker, press } = await setUp(60, value);
  await picker.open();
  await press('Create key');
  expect([await picker.value(), chosen()]).toEqual([expected === 61 ? 'The new one' : 'Key 1, The new one', expected]);
});

it('keeps its choice when the creation is given up', async () => {
  const { api, chosen, picker, press } = await setUp(99, 1);
  await picker.open();
  await press('Create key');
  // Without a key the handler of offerCreation ends before its refresh, so the host was asked only
  // once, for the first list.
  expect([chosen(), api.asked.length]).toEqual([1, 1]);
});

it('shows the errors of its control, with the messages that its own element is given', async () => {
  const { fixture, page, picker } = await setUp(3);
  // Takes the place of the control from setUp, so the error also proves that the picker follows
  // the new one. Opening and closing without a choice leaves it empty.
  page.control.set(new FormControl<SelectValue>(null, Validators.required));
  await picker.open();
  await picker.close();
  await fixture.whenStable();
  expect([await picker.errorText(), await picker.isRequired()]).toEqual(['Which key?', true]);
});

// 'Key 3' has no 2 in it and goes, 'Key 1222' has one and stays. 'Key 1999' matches 9 but stands
// far down the list, so missing from the first page must not count as gone.
it.each<[string, SelectValue, string, SelectValue]>([
  ['drops what it lacks', 3, '2', null],
  ['drops only what it lacks', [3, 1222], '2', [1222]],
  ['keeps what stands on a later page', 1999, '9', 1999],
])('%s when another field narrows the list: %j', async (_what, value, place, expected) => {
  const { chosen, page, picker } = await setUp(2000, value);
  // The first question has to be settled before the filter changes: without a former question no
  // choice is in doubt.
  await picker.value();
  page.filter.set({ place });
  await picker.value();
  expect(chosen()).toEqual(expected);
});

it('drops nothing from a form that nobody has touched, and nothing while the list is missing', async () => {
  const { api, chosen, fixture, page, picker, press } = await setUp(9, 3);
  // Inside a group the control is no longer its own root, so the group has to be dirty before a
  // new filter may drop a choice. A control that stands alone needs no such mark.
  const form = new FormGroup({ key: page.control() });
  await picker.value();
  page.filter.set({ place: '4' });
  await picker.value();
  // Place 4 leaves Key 4 alone, yet 3 is neither dropped nor replaced.
  expect(chosen()).toBe(3);

  form.markAsDirty();
  api.status = 500;
  page.filter.set({ place: '5' });
  await fixture.whenStable();
  // A failed answer proves nothing about the choice. It stays in doubt until the retry brings a
  // list.
  expect(chosen()).toBe(3);
  api.status = 200;
  await picker.open();
  await press('Try again');
  await fixture.whenStable();
  // The only one that is left.
  expect(chosen()).toBe(5);
});

it('says who lacks the right to what is chosen here, and keeps the choice', async () => {
  const { chosen, picker } = await setUp(3, 2, 403);
  // The refusal changes the text from 'No longer available' to 'Hidden from you'; the key itself
  // is left in the control.
  expect([await picker.value(), chosen()]).toEqual(['Hidden from you', 2]);
  expect(document.body.textContent).toContain('You have no access to these options.');
});

it('follows another filter and another control', async () => {
  const { api, fixture, page, picker } = await setUp(9, 1);
  await picker.value();
  page.filter.set({ place: 'Cellar' });
  // Filter and control change together, as when another record is laid into the form. So 5 isn't
  // dropped, although no key has 'Cellar' in its name.
  page.control.set(new FormControl<SelectValue>(5));
  expect(await picker.value()).toBe('Key 5');
  // With emitEvent false valueChanges stays silent; the value still arrives through writeValue of
  // PickedValueDirective.
  page.control().setValue(6, { emitEvent: false });
  await fixture.whenStable();
  expect([await picker.value(), api.asked.at(-1)!.filter]).toEqual(['Key 6', { place: 'Cellar' }]);
});
