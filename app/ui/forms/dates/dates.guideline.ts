/*
 * Supplies sample dates, format names and a reactive form to a template that may use the date and
 * currency pipes and the date controls. The form starts its values in the shape the pickers keep:
 * text for a day or a day with its time, an object for a range. The dates in the ISO style stand
 * apart from the form and never enter it unformatted.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { CurrencyFormatPipe } from '../../services/currency/currency-format.pipe';
import { CurrencySymbolPipe } from '../../services/currency/currency-symbol.pipe';
import { DateDiffInDaysPipe } from '../../services/dates/date-diff-in-days.pipe';
import { DateFormatRelativePipe } from '../../services/dates/date-format-relative.pipe';
import { DateFormatService } from '../../services/dates/date-format.service';
import type { DateFormatKind } from '../../services/dates/date-formats.options';
import { toDateTime } from '../../services/dates/date-time';
import { DateFormatPipe } from '../../services/dates/date-format.pipe';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { type DateRange, DateRangeHelper } from './date-range.helper';
import { PicklineDatePickerComponent } from './pickline-date-picker.component';
import { PicklineDateRangeWrapperComponent } from './pickline-date-range-wrapper.component';
import { PicklineDateTimePickerComponent } from './pickline-date-time-picker.component';

@Component({
  selector: 'dates-guideline',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    CurrencySymbolPipe,
    DateDiffInDaysPipe,
    DateFormatPipe,
    DateFormatRelativePipe,
    JsonPipe,
    PicklineDatePickerComponent,
    PicklineDateRangeWrapperComponent,
    PicklineDateTimePickerComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './dates.guideline.html',
  styles: `
    section {
      overflow-x: auto;
    }

    th,
    td {
      padding: var(--space-1) var(--space-4) var(--space-1) 0;
      text-align: left;
    }
  `,
})
export default class DatesGuideline {
  protected readonly zone = inject(DateFormatService).timeZone;
  protected readonly kinds: DateFormatKind[] = ['date', 'date:slash', 'shortdate', 'time', 'datetime', 'datetime:slash'];
  protected readonly due = '2024-01-05';
  /**
   * Reckoned once, when the component is created.
   */
  protected readonly tomorrow = toDateTime().addDays(1);
  /**
   * The Z makes this a moment in UTC, so the clock time to show depends on the time zone, and near
   * midnight the day does too.
   */
  protected readonly moment = '2024-01-05T21:07:00Z';
  protected readonly ranges = DateRangeHelper.withAllOption(DateRangeHelper.getOptions());
  /**
   * Sunday is 0 and Saturday 6, so both leave 0 and are refused; Monday gives 1 and Friday 5.
   */
  protected readonly isWeekday = (day: Date) => day.getDay() % 6 > 0;
  /**
   * The controls that start with null name their type, else they would accept nothing but null.
   * Validators.required refuses a null range but accepts one with two null ends, which is what the
   * preset for all time reports.
   */
  protected readonly form = new FormGroup({
    due: new FormControl('01/05/2024', Validators.required),
    visit: new FormControl(toDateTime('2024-01-05T15:00:00').format('DatetimeString')),
    weekday: new FormControl<string | null>(null),
    date: new FormControl<DateRange | null>(null, Validators.required),
  });
}
