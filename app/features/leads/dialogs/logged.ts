import { inject } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';

/** What is logged of any talk. It has a time, on the clocks of the account: now, unless somebody says otherwise. */
export function loggedControls(logged: { details?: string | null; files?: StoredFile[] }) {
  return {
    details: new FormControl(logged.details ?? null, Validators.maxLength(3000)),
    files: new FormControl<StoredFile[]>(logged.files ?? [], { nonNullable: true }),
  };
}

export function timeControl(at: string | undefined): FormControl<string | null> {
  const dates = inject(DateFormatService);
  const time = at ? toDateTime(at).utcToZonedTime(dates.timeZone) : dates.today();
  return new FormControl(time.format(NamedFormats.DatetimeString), Validators.required);
}
