import { type AbstractControl, TouchedChangeEvent } from '@angular/forms';
import { type Observable, Subject, filter, map } from 'rxjs';

/** Emits when the control becomes touched. */
export const controlTouched$ = (control: AbstractControl): Observable<void> =>
  control.events.pipe(
    filter((event) => event instanceof TouchedChangeEvent && event.touched),
    map(() => undefined),
  );

/** Emits on every change of the control's value, validity, touch or dirt. */
export const controlStateChanged$ = (control: AbstractControl): Observable<void> => control.events.pipe(map(() => undefined));

const validatorChanges = new WeakMap<AbstractControl, Subject<boolean>>();

/** Emits after the control's validators changed: false when some were added, true when they were removed, set or cleared. */
export const validatorsChanged$ = (control: AbstractControl): Observable<boolean> => {
  let changes = validatorChanges.get(control);
  if (!changes) {
    changes = new Subject<boolean>();
    validatorChanges.set(control, changes);
    reportChanges(control, changes);
  }
  return changes.asObservable();
};

/** The forms library tells nobody about a change of validators, so the four operations report it themselves. */
function reportChanges(control: AbstractControl, changes: Subject<boolean>): void {
  for (const name of ['addValidators', 'removeValidators', 'setValidators', 'clearValidators'] as const) {
    const change = control[name].bind(control) as (...validators: unknown[]) => void;
    control[name] = (...validators: unknown[]) => {
      change(...validators);
      changes.next(name !== 'addValidators');
    };
  }
}
