import { type Observable, combineLatest, debounceTime, filter, first, switchMap } from 'rxjs';
import type { PaidServiceItem } from '../api/moving';
import type { RentalMoverForm } from './rental-mover.form';

const PAUSE = 300;

/** Once both zip codes and the whole form have been valid, what is changed is kept after a short pause: the newest alone. */
export function watchDetails(form: RentalMoverForm, keep: () => Observable<PaidServiceItem>): Observable<PaidServiceItem> {
  const { zip_from, zip_to } = form.controls;
  const valid = (control: typeof zip_from) => control.valueChanges.pipe(filter(() => control.valid));
  const complete = form.statusChanges.pipe(first((status) => status === 'VALID'));
  return combineLatest([valid(zip_from), valid(zip_to), complete]).pipe(
    debounceTime(PAUSE),
    filter(() => form.valid),
    switchMap(keep),
  );
}
