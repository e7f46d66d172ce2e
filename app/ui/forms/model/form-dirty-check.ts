import { type AbstractControl, FormArray, FormGroup } from '@angular/forms';
import { type Observable, combineLatest, distinctUntilChanged, map, of, startWith } from 'rxjs';
import { isSameValue } from '../../services/is-same-value';

/** Tells whether the form differs from the stored value, by default the one that it has now. */
export const formDirtyCheck = (form: AbstractControl, stored: Observable<unknown> = of(form.getRawValue())): Observable<boolean> =>
  combineLatest([stored, form.valueChanges.pipe(startWith(undefined))]).pipe(
    map(([value]) => isChanged(form, value)),
    distinctUntilChanged(),
  );

/** Disabled controls don't count, whatever the stored value holds for them. */
function isChanged(control: AbstractControl, stored: unknown): boolean {
  if (control.disabled) {
    return false;
  }
  if (control instanceof FormGroup || control instanceof FormArray) {
    const values = Object(stored) as Record<string, unknown>;
    const isOtherLength = control instanceof FormArray && control.length !== Object.keys(values).length;
    return isOtherLength || Object.entries<AbstractControl>(control.controls).some(([key, child]) => isChanged(child, values[key]));
  }
  return !isSameValue(control.value ?? null, stored ?? null);
}
