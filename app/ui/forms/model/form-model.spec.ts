/*
 * Tests FormModel and the helpers around it on plain form objects without a template. Where a
 * result changes over time, the emissions are collected in an array, so the expected list also
 * proves that no state is repeated. Only the signal test needs TestBed, for its injection context.
 */
import { TestBed } from '@angular/core/testing';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { BehaviorSubject } from 'rxjs';
import { controlValueSignal } from './control-value-signal';
import { formDirtyCheck } from './form-dirty-check';
import { FormModel } from './form-model';
import { getChangedFields } from './get-changed-fields';
import { objectToFormData } from './object-to-form-data';
import { toggleRequired } from './toggle-required';

class FilterModel extends FormModel {
  readonly formGroup = new FormGroup({ q: new FormControl(''), date: new FormControl(), amount: new FormControl(null) });
}

describe('FormModel', () => {
  it('declares its controls as parameters of a state', () => {
    const model = new FilterModel();
    expect(model.getRouterParamsUrl()).toBe('?q&{date:urlObject}&amount');
    // A query that is passed in stays in front, and the controls' parameters are joined to it with
    // "&".
    expect(model.getRouterParamsUrl('?page')).toBe('?page&q&{date:urlObject}&amount');
    // What is passed for q is merged with the dynamic flag that all controls get.
    expect(model.getRouterParams({ q: { value: null } })).toEqual({
      q: { value: null, dynamic: true },
      date: { dynamic: true },
      amount: { dynamic: true },
    });
  });

  it('switches controls silently', () => {
    const model = new FilterModel();
    const told = vi.fn();
    model.formGroup.valueChanges.subscribe(told);

    // Without emitEvent, neither call may reach valueChanges; the calls can be chained because
    // toggleEnable returns the model.
    model.toggleEnable('amount', false).toggleRequiredValidator('q', true);
    expect(model.formGroup.controls.amount.disabled).toBe(true);
    expect(model.formGroup.controls.q.hasValidator(Validators.required)).toBe(true);
    expect(told).not.toHaveBeenCalled();

    model.toggleEnable('amount', true, { emitEvent: true });
    expect(told).toHaveBeenCalled();
    expect(() => model.toggleEnable('missing', true)).toThrow('"missing"');
  });
});

it('toggleRequired judges the control anew unless told not to', () => {
  const control = new FormControl('');
  // The false adds the validator without running it, so the empty control keeps its old valid
  // state.
  toggleRequired(control, true, false);
  expect(control.valid).toBe(true);
  toggleRequired(control, true);
  expect(control.valid).toBe(false);
  toggleRequired(control, false);
  expect(control.valid).toBe(true);
});

describe('formDirtyCheck', () => {
  const newForm = () =>
    new FormGroup({
      name: new FormControl<string | null>('Anna'),
      note: new FormControl({ value: 'x', disabled: true }),
      range: new FormControl<object>({ gte: 1 }),
      units: new FormArray([new FormControl(1)]),
    });

  it('compares with the value at the start', () => {
    const form = newForm();
    const states: boolean[] = [];
    formDirtyCheck(form).subscribe((state) => states.push(state));

    // A disabled control doesn't count, so this adds no state. The six steps after it alternate:
    // Ann differs, Anna is back, a second unit differs, its removal restores the list, the emptied
    // range differs, and disabling the range takes it out of the comparison.
    form.controls.note.setValue('y');
    form.controls.name.setValue('Ann');
    form.controls.name.setValue('Anna');
    form.controls.units.push(new FormControl(2));
    form.controls.units.removeAt(1);
    form.controls.range.setValue({});
    form.controls.range.disable();
    expect(states).toEqual([false, true, false, true, false, true, false]);
  });

  it('follows the stored value, which may lack an empty field', () => {
    const form = newForm();
    // The id has no control and is ignored, so Ann against Anna alone makes this differ. Later a
    // name of null equals a stored value without a name.
    const stored = new BehaviorSubject<unknown>({ name: 'Ann', range: { gte: 1 }, units: [1], id: 3 });
    const states: boolean[] = [];
    formDirtyCheck(form, stored).subscribe((state) => states.push(state));
    stored.next({ name: 'Anna', range: { gte: 1 }, units: [1] });
    form.controls.name.setValue(null);
    stored.next({ range: { gte: 1 }, units: [1] });
    expect(states).toEqual([true, false, true, false]);
  });
});

it('objectToFormData names nested values, and sends dates and files as such', () => {
  const file = new File(['x'], 'x.txt');
  // Null and undefined leave no entry, while false is sent as text.
  const body = objectToFormData({ a: 1, b: { c: 2, d: null }, e: [file, file], date: new Date(0), off: false, none: undefined });
  const entries = [...body.entries()];
  expect(entries.map(([name]) => name)).toEqual(['a', 'b[c]', 'e[0]', 'e[1]', 'date', 'off']);
  expect(entries[2]![1]).toBeInstanceOf(File);
  expect(body.get('date')).toBe('1970-01-01T00:00:00.000Z');
  expect(body.get('off')).toBe('false');
});

it('getChangedFields gives the differing fields alone', () => {
  // Arrays are compared by content, so b is left out; c differs inside and is given as a whole.
  expect(getChangedFields({ a: 1, b: [1], c: { d: 1 } }, { a: 2, b: [1], c: { d: 2 } })).toEqual({ a: 2, c: { d: 2 } });
  expect(getChangedFields({ a: 1 }, { a: 1 })).toEqual({});
});

it('controlValueSignal follows the control', () => {
  const control = new FormControl('a');
  // The function injects a DestroyRef to end its subscription, so it has to run in an injection
  // context.
  const value = TestBed.runInInjectionContext(() => controlValueSignal(control));
  // This first read also subscribes to the control, as computed signals are lazy; the change below
  // then raises the counter and makes the value stale.
  expect(value()).toBe('a');
  control.setValue('b');
  expect(value()).toBe('b');
});
