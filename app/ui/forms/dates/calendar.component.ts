import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input, output, viewChild } from '@angular/core';
import { provideNativeDateAdapter } from '@angular/material/core';
import {
  DateRange as CalendarRange,
  DefaultMatCalendarRangeStrategy,
  MAT_DATE_RANGE_SELECTION_STRATEGY,
  MatCalendar,
} from '@angular/material/datepicker';
import { CalendarHeaderComponent } from './calendar-header.component';

/** The days of a month to choose from. Loaded with the first picker that opens. */
@Component({
  selector: 'pickline-calendar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MatCalendar],
  template: `
    <mat-calendar
      [dateFilter]="filter()"
      [headerComponent]="header"
      [maxDate]="max()"
      [minDate]="min()"
      [selected]="selected()"
      [startAt]="start()"
      (selectedChange)="$event && choose.emit($event)"
    />
  `,
  styleUrl: './calendar.component.css',
  providers: [provideNativeDateAdapter(), { provide: MAT_DATE_RANGE_SELECTION_STRATEGY, useClass: DefaultMatCalendarRangeStrategy }],
})
export class CalendarComponent {
  /** One day, or the first and last of a range. */
  readonly days = input.required<readonly (Date | null)[]>();
  readonly isRange = input(false, { transform: booleanAttribute });
  readonly min = input<Date | null>(null);
  readonly max = input<Date | null>(null);
  readonly filter = input<(day: Date) => boolean>(() => true);
  readonly choose = output<Date>();

  protected readonly header = CalendarHeaderComponent;
  protected readonly selected = computed(() => {
    const [first = null, last = null] = this.days();
    return this.isRange() ? new CalendarRange(first, last) : first;
  });
  protected readonly start = computed(() => this.days().filter(Boolean).at(-1) ?? null);
  private readonly calendar = viewChild.required<MatCalendar<Date>>(MatCalendar);

  focus(): void {
    this.calendar().focusActiveCell();
  }
}
