import type { AbstractControl } from '@angular/forms';
import { type Observable, combineLatest, distinctUntilChanged, map, of, startWith } from 'rxjs';
import { isChanged } from './form-changes';

/** Tells whether the form differs from the stored value, by default the one that it has now. */
export const formDirtyCheck = (form: AbstractControl, stored: Observable<unknown> = of(form.getRawValue())): Observable<boolean> =>
  combineLatest([stored, form.valueChanges.pipe(startWith(undefined))]).pipe(
    map(([value]) => isChanged(form, value)),
    distinctUntilChanged(),
  );
