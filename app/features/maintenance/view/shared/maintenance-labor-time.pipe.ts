/*
 * Formats a labor time and leaves out a part that is zero, null or undefined: 0 and 40 give
 * "40min", and two missing parts give an empty string.
 */
import { Pipe, type PipeTransform } from '@angular/core';

/** "1hr 40min" */
@Pipe({ name: 'maintenanceLaborTime' })
export class MaintenanceLaborTimePipe implements PipeTransform {
  /**
   * Static so that code can format a time without a pipe instance, as the general info facts do.
   */
  static transform(hours: number | null | undefined, minutes: number | null | undefined): string {
    return [hours && $localize`${hours}:hours:hr`, minutes && $localize`${minutes}:minutes:min`].filter(Boolean).join(' ');
  }

  transform(hours: number | null | undefined, minutes: number | null | undefined): string {
    return MaintenanceLaborTimePipe.transform(hours, minutes);
  }
}
