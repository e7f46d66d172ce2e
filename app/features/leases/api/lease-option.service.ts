/*
 * Supplies the choices for a lease's status and due day. Numbered days stop at 28, which every
 * month has; `LAST_DAY` covers the end of longer ones.
 */
import { Injectable } from '@angular/core';
import { LAST_DAY } from '@app/features/accounting/recurring/api/recurrence-dates';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { leaseStatusI18n } from './lease-labels';

@Injectable({ providedIn: 'root' })
export class LeaseOptionService {
  readonly statusOptions = transMapper(leaseStatusI18n);
  /** Of the month. */
  readonly dueDayOptions = [
    ...Array.from({ length: 28 }, (_, index) => ({ key: index + 1, value: String(index + 1) })),
    { key: LAST_DAY, value: $localize`Last day` },
  ];
}
