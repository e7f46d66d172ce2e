import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormRows } from '@app/ui/forms/model/form-rows';
import type { MaintenanceAvailability } from '../api/maintenance';

/** When somebody is at home, for `maintenance-availability`. Days that nobody needs are removed, so each has its times. */
export const availabilityRows = (options?: readonly MaintenanceAvailability[]) =>
  new FormRows(
    (option?: MaintenanceAvailability) =>
      new FormGroup({
        date: new FormControl(option?.date ?? '', { nonNullable: true, validators: Validators.required }),
        periods: new FormControl(option?.periods ?? [], { nonNullable: true, validators: Validators.required }),
      }),
    options,
  );
