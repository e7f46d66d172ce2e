/*
 * The bar above the calendar's days: it shows the period in view, steps through time and switches
 * views. It keeps no state of its own but reads and sets that of the surrounding `MatCalendar`,
 * and redraws whenever that one reports a change.
 */
import { ChangeDetectionStrategy, ChangeDetectorRef, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { MatCalendar } from '@angular/material/datepicker';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { toDateTime } from '../../services/dates/date-time';

/**
 * As many years as one page of the calendar's choice of years holds, so a step there turns one
 * page.
 */
const YEARS = 24;

/** Previous, month and year, next. A click on the year leads to the choice of years, then of months. */
@Component({
  selector: 'calendar-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective],
  templateUrl: './calendar-header.component.html',
  styleUrl: './calendar-header.component.css',
})
export class CalendarHeaderComponent {
  protected readonly calendar = inject<MatCalendar<Date>>(MatCalendar);

  constructor() {
    const view = inject(ChangeDetectorRef);
    // The calendar also changes by itself, for example by keyboard, and `OnPush` would leave the
    // old month standing here.
    this.calendar.stateChanges.pipe(takeUntilDestroyed()).subscribe(() => view.markForCheck());
  }

  protected get period(): string {
    const date = toDateTime(this.calendar.activeDate);
    if (this.calendar.currentView === 'month') return date.format('MMMM yyyy');
    return this.calendar.currentView === 'year' ? date.format('yyyy') : $localize`Choose a year`;
  }

  /**
   * Forward from March 2024, the view of days goes to April 2024, that of months to 2025 and that
   * of years to 2048.
   */
  protected move(step: 1 | -1): void {
    const date = toDateTime(this.calendar.activeDate);
    const { currentView } = this.calendar;
    const moved = currentView === 'month' ? date.addMonths(step) : date.addYears(currentView === 'year' ? step : step * YEARS);
    this.calendar.activeDate = moved.toDate();
  }

  /**
   * From the choice of months, too, this leads back to the days.
   */
  protected changeView(): void {
    this.calendar.currentView = this.calendar.currentView === 'month' ? 'multi-year' : 'month';
  }
}
