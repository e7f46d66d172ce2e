import { type AbstractControl, FormArray, FormGroup } from '@angular/forms';
import { type Observable, combineLatest, distinctUntilChanged, map, of, startWith } from 'rxjs';
import { isSameValue } from '../../services/is-same-value';

/** Tells whether the form differs from the stored value, by default the one that it has now. */
export const formDirtyCheck = (form: AbstractControl, stored: Observable<unknown> = of(form.getRawValue())): Observable<boolean> =>
  combineLatest([stored, form.valueChanges.pipe(startWith(undefined))]).pipe(
    map(([value]) => isChanged(form, value)),
    distinctUntilChanged(),
  );

/** What a record held, and how its field writes it. */
const rewritten = new WeakMap<AbstractControl, { stored: unknown; value: unknown }>();

/** For fields that hold a record's value in a way of their own, such as dates: nobody has changed anything by that. */
export function rewriteValue<Value>(control: AbstractControl<Value>, value: Value): void {
  rewritten.set(control, { stored: control.value, value });
  control.setValue(value, { emitModelToViewChange: false });
}

/** Disabled controls don't count, whatever the stored value holds for them. */
export function isChanged(control: AbstractControl, stored: unknown): boolean {
  if (control.disabled) {
    return false;
  }
  if (control instanceof FormGroup || control instanceof FormArray) {
    const values = Object(stored) as Record<string, unknown>;
    const isOtherLength = control instanceof FormArray && control.length !== Object.keys(values).length;
    return isOtherLength || Object.entries<AbstractControl>(control.controls).some(([key, child]) => isChanged(child, values[key]));
  }
  const { stored: original, value } = rewritten.get(control) ?? {};
  const isRewritten = !!original && original === stored && value === control.value;
  return !isRewritten && !isSameValue(control.value ?? null, stored ?? null);
}
