/*
 * Turns a range into its chip text by comparing it with the given options. Their days follow
 * today, so a stored range can lose its name overnight: 01/01 to 01/30 is the 30-day range on
 * 01/30, but not on 01/31.
 */
import { Directive, inject, input } from '@angular/core';
import { FILTER_TEXT, type FilterText } from '../../lists/filter/filter-text';
import { DateFormatService } from '../../services/dates/date-format.service';
import { Bind } from '../../services/bind';
import { DateRangePreset } from './date-range-preset.options';
import { type DateRange, DateRangeHelper, type DateRangeOption } from './date-range.helper';
import { rangeText } from './range-text';

/** What the chip of a date filter shows: the name of a ready-made range, or both dates. */
@Directive({
  selector: '[filterDateRangeText]',
  providers: [{ provide: FILTER_TEXT, useExisting: FilterDateRangeTextDirective }],
})
export class FilterDateRangeTextDirective implements FilterText {
  readonly options = input.required<DateRangeOption[]>({ alias: 'filterDateRangeText' });

  private readonly dateService = inject(DateFormatService);

  /**
   * Reads the options and the date service through this, so it must run bound to the directive.
   */
  @Bind
  getText(range: DateRange | null | undefined): string {
    if (!range) return '';
    const id = DateRangeHelper.getDateRangeId(range, this.options());
    // Also the answer when no option matches.
    if (id === DateRangePreset.CustomRange) return rangeText(range, this.dateService);
    return this.options().find(({ key }) => key === id)?.value ?? '';
  }
}
