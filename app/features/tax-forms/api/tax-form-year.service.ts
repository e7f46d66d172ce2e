/*
 * Builds the select options for the tax years, from the first year of the config up to a last one
 * that depends on today's date.
 */
import { Injectable } from '@angular/core';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { TaxFormConfig } from './tax-form-config';

const { INITIAL_TAX_YEAR, TAX_PERIOD_DATE } = TaxFormConfig;

@Injectable({ providedIn: 'root' })
export class TaxFormYearService {
  getYearOptions(): SelectOption<number>[] {
    const today = toDateTime();
    const [month, day] = [today.getMonth() + 1, today.getDate()];
    // The month is counted from 1 here, like in the config. With day 1 and month 12 this is false
    // on 30 November and true from 1 December on.
    const isNearlyOver = month > TAX_PERIOD_DATE.month || (month === TAX_PERIOD_DATE.month && day >= TAX_PERIOD_DATE.day);
    const last = today.getYear() - (isNearlyOver ? 0 : 1);
    // If last is 2023, the length is 4 and the years run from 2020 to 2023. A last year before the
    // first one gives an empty list instead of a negative length.
    return Array.from({ length: Math.max(0, last - INITIAL_TAX_YEAR + 1) }, (_, index) => this.getYearOption(INITIAL_TAX_YEAR + index));
  }

  getYearOption(year: number): SelectOption<number> {
    return { key: year, value: $localize`${year}:year: year` };
  }
}
