/*
 * Runs the form fields on one page and checks them from both sides: what the user types and sees,
 * and what the form holds. Each test calls setUp for a fresh page, finds a field through its
 * harness by control name, and compares the value in the control with the text in the box. The
 * number reader is also tested alone, without a page.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, FormsModule, ReactiveFormsModule, Validators } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { PicklineAmountComponent } from './pickline-amount.component';
import { PicklineInputComponent } from './pickline-input.component';
import { PicklineMeasurementComponent } from './pickline-measurement.component';
import { PicklineNumberComponent } from './pickline-number.component';
import { PicklinePasswordComponent } from './pickline-password.component';
import { PicklineSwitchComponent } from './pickline-switch.component';
import { PicklineTextareaComponent } from './pickline-textarea.component';
import { readNumber } from './read-number';
import { InputHarness } from './testing/input.harness';
import { SwitchHarness } from './testing/switch.harness';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormsModule,
    PicklineAmountComponent,
    PicklineInputComponent,
    PicklineMeasurementComponent,
    PicklineNumberComponent,
    PicklinePasswordComponent,
    PicklineSwitchComponent,
    PicklineTextareaComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    <form [formGroup]="form">
      <pickline-input formControlName="title" label="Title" validationField />
      <pickline-textarea formControlName="text" validationField />
      <pickline-password formControlName="password" />
      <pickline-number formControlName="number" [max]="max()" />
      <pickline-amount formControlName="amount" validationField [currency]="currency()" />
      <pickline-number formControlName="rooms" isWhole [min]="0" validationField />
      <pickline-measurement formControlName="size" />
      <pickline-switch formControlName="isActive" isNumber>Active</pickline-switch>
    </form>
    <pickline-input name="free" [(ngModel)]="free" />
  `,
})
class TestFieldsComponent {
  /**
   * The starting values matter to the tests: the amount is a string to show that it is formatted
   * too, and the title breaks its required rule from the beginning.
   */
  readonly form = new FormGroup({
    title: new FormControl('', Validators.required),
    text: new FormControl('', Validators.maxLength(500)),
    password: new FormControl(''),
    number: new FormControl(10),
    amount: new FormControl<number | string | null>('1250.5'),
    rooms: new FormControl<number | null>(null),
    size: new FormControl(100),
    isActive: new FormControl(0),
  });
  /**
   * Undefined means no limit until a test sets one.
   */
  readonly max = signal<number | undefined>(undefined);
  readonly currency = signal('USD');
  readonly free = signal('');
}

async function setUp() {
  // Stands in for the user service with the one setting these fields need. With feet, a size of
  // 100 in the form is shown as 1076.
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: { master: () => ({ measurement: 'feet' }) } }] });
  const fixture = TestBed.createComponent(TestFieldsComponent);
  const loader = TestbedHarnessEnvironment.loader(fixture);
  const field = (name: string) => loader.getHarness(InputHarness.with({ name }));
  await fixture.whenStable();
  // The spread copies the instance fields, and they are the same form and signals that the page
  // uses, so changing them changes the page.
  return { ...fixture.componentInstance, loader, field, page: fixture.nativeElement as HTMLElement };
}

// Columns are field, typed text, value in the form and text shown afterwards. Title and text are
// trimmed in the form but stay as typed in the box, while a password keeps its spaces in both.
// Amounts are rewritten in the format of their currency, and a typed size of 1000 is stored as
// 92.9.
it.each([
  ['title', '  abc  ', 'abc', '  abc  '],
  ['text', ' two words ', 'two words', ' two words '],
  ['password', ' as typed ', ' as typed ', ' as typed '],
  ['number', '12.5', 12.5, '12.5'],
  ['number', '', null, ''],
  ['amount', '1234.5', 1234.5, '$1,234.50'],
  ['amount', '$9,876.54', 9876.54, '$9,876.54'],
  ['amount', '1250,00', 1250, '$1,250.00'],
  ['amount', '1,250,000', 1250000, '$1,250,000.00'],
  ['amount', '1.250,50', 1250.5, '$1,250.50'],
  ['number', '2,5', 2.5, '2.5'],
  ['size', '1000', 92.9, '1000'],
])('the field "%s" makes of %o the value %o and shows %o', async (name, typed, value, shown) => {
  const { form, field } = await setUp();
  await (await field(name)).setValue(typed);
  const control = form.get(name)!;
  // Touched is compared as well, so a field that reports its value but not the visit fails.
  expect([control.value, control.touched]).toEqual([value, true]);
  expect(await (await field(name)).value()).toBe(shown);
});

it('shows what the form holds, and changes none of it by itself', async () => {
  const { form, field } = await setUp();
  const changes = vi.fn();
  // Subscribed once the page is stable, so whatever is counted comes from the steps below.
  form.valueChanges.subscribe(changes);
  expect([await (await field('amount')).value(), await (await field('size')).value()]).toEqual(['$1,250.50', '1076']);
  // Without an event valueChanges stays silent, yet the field must still show the new text and
  // state.
  form.controls.title.setValue('From the form', { emitEvent: false });
  form.controls.title.disable({ emitEvent: false });
  const title = await field('title');
  expect([await title.value(), await title.isDisabled(), await title.isRequired()]).toEqual(['From the form', true, true]);
  expect(changes).not.toHaveBeenCalled();
  // The box shows the rounded 1076; converting that back would store slightly less than 100.
  expect(form.controls.size.value).toBe(100);
});

// A single comma before three digits groups them, so "1,250" is 1250, but before two digits it is
// the decimal sign, so "1,25" is 1.25. A single dot is decimal even before three digits, and
// repeated dots group. Text without a number gives null, and text that cannot be read as one gives
// NaN.
it.each([
  ['(500)', -500],
  ['-$1,250.00', -1250],
  ['1,25', 1.25],
  ['1,250', 1250],
  ['1.250', 1.25],
  ['1.250.000', 1250000],
  ["CHF 1'250.50", 1250.5],
  ['1 250,50 €', 1250.5],
  ['', null],
  ['1,25,000', NaN],
  ['1,250,0', NaN],
  ['1e3', NaN],
  ['12k', NaN],
  ['EUR', null],
])('reads "%s" as people mean it: %s', (text, number) => {
  // toBe compares with Object.is, for which NaN equals NaN.
  expect(readNumber(text)).toBe(number);
});

// "12.345" is a readable number with one decimal too many, while the other two cannot be read at
// all, hence the different messages.
it.each([
  ['12.345', 'Use 2 decimals at most'],
  ['1,25,000', 'Write it as $1,250.50'],
  ['1e3', 'Write it as $1,250.50'],
])('neither rounds nor guesses the amount "%s", and leaves it to be corrected', async (typed, reason) => {
  const { form, field } = await setUp();
  const amount = await field('amount');
  await amount.setValue(typed);
  // The form gets null instead of a wrong number, and the box keeps the typed text so that the
  // user can mend it.
  expect([form.controls.amount.value, await amount.value(), await amount.errorText()]).toEqual([null, typed, reason]);
  await amount.setValue('12.34');
  // A correct amount clears the error and is formatted again.
  expect([form.controls.amount.value, await amount.value(), await amount.errorText()]).toEqual([12.34, '$12.34', undefined]);
});

it('shows an amount in its new currency at once', async () => {
  const { currency, field } = await setUp();
  // Only the currency changes here; no one types and the form is not written to.
  currency.set('GBP');
  expect(await (await field('amount')).value()).toBe('£1,250.50');
});

it('can ask for whole numbers', async () => {
  const { field } = await setUp();
  const rooms = await field('rooms');
  // The rooms field sets isWhole, whereas the plain number field accepts 12.5 in the table above.
  await rooms.setValue('2.5');
  expect(await rooms.errorText()).toBe('Must be a whole number');
});

it('says what is wrong, where it is wrong', async () => {
  const { form, field } = await setUp();
  const title = await field('title');
  // The empty title is invalid already, but the message waits until validation is triggered.
  expect(await title.errorText()).toBeUndefined();
  form.triggerValidation();
  expect(await title.errorText()).toBe('Required field');
  // A disabled control is not validated, so its message goes. Enabling it brings the message back
  // without a second trigger.
  form.controls.title.disable({ emitEvent: false });
  expect(await title.errorText()).toBeUndefined();
  form.controls.title.enable({ emitEvent: false });
  expect(await title.errorText()).toBe('Required field');
  await title.setValue('Any');
  expect(await title.errorText()).toBeUndefined();
});

it('refuses amounts above the limit, and numbers above their own', async () => {
  const { form, max } = await setUp();
  // The largest whole amount that passes; one more, in the next patch, is refused. The page sets
  // no max on this field, so the limit comes with the field itself.
  form.patchValue({ amount: 99999999999999 });
  expect(form.controls.amount.valid).toBe(true);
  form.patchValue({ amount: 100000000000000 });
  expect(form.controls.amount.errors).toHaveProperty('max');
  max.set(5);
  // The new limit reaches the field only through change detection. The number is 10 from the
  // start, so a max of 5 makes it invalid without typing.
  TestBed.tick();
  expect(form.controls.number.errors).toHaveProperty('max');
});

it('counts the characters where their number is limited', async () => {
  const { page, field } = await setUp();
  const counters = () => [...page.querySelectorAll('[data-test=character-limit]')].map((counter) => counter.textContent!.trim());
  // One counter for the whole page: only the text has a maxLength validator.
  expect(counters()).toEqual(['Character limit: 0 / 500']);
  await (await field('text')).setValue('abc ');
  // The space at the end counts, although the form value is trimmed.
  expect(counters()).toEqual(['Character limit: 4 / 500']);
});

it('switches between 1 and 0', async () => {
  const { form, loader } = await setUp();
  const toggle = await loader.getHarness(SwitchHarness.with({ label: 'Active' }));
  await toggle.toggle();
  // The attribute isNumber makes the control hold 1 and 0 in place of true and false.
  expect([form.controls.isActive.value, await toggle.isOn()]).toEqual([1, true]);
  await toggle.toggle();
  expect(form.controls.isActive.value).toBe(0);
});

it('works without a form', async () => {
  const { field, free } = await setUp();
  await (await field('free')).setValue('abc ');
  // Trimming applies to ngModel too, and the result arrives in the signal.
  expect(free()).toBe('abc');
});
