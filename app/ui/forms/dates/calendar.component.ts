/*
 * Draws a Material calendar for one day or a range and reports the day that is chosen; the parent
 * passes the new `days` back in. From `days` come both the marked selection and the month that is
 * shown. The rest looks after the keyboard, whose focus has to survive a change of month.
 */
import {
  type AfterViewInit,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injectable,
  afterRenderEffect,
  booleanAttribute,
  computed,
  inject,
  input,
  output,
  untracked,
  viewChild,
} from '@angular/core';
import { DateAdapter, NativeDateAdapter, provideNativeDateAdapter } from '@angular/material/core';
import {
  DateRange as CalendarRange,
  DefaultMatCalendarRangeStrategy,
  MAT_DATE_RANGE_SELECTION_STRATEGY,
  MatCalendar,
  type MatCalendarView,
} from '@angular/material/datepicker';
import { toDateTime } from '../../services/dates/date-time';
import { PickerDateHelper } from '../../services/dates/picker-date.helper';
import { CalendarHeaderComponent } from './calendar-header.component';

/**
 * Has to be provided after `provideNativeDateAdapter()`, since the later provider of `DateAdapter`
 * wins. Its today comes from the same helper that reads the bounds of the date fields, not
 * straight from the browser's clock.
 */
@Injectable()
class AccountDateAdapter extends NativeDateAdapter {
  override today(): Date {
    return PickerDateHelper.getMinDate('today') as Date;
  }
}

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
      [startView]="startView()"
      (selectedChange)="$event && choose.emit($event)"
    />
  `,
  styleUrl: './calendar.component.css',
  host: { tabindex: '-1' },
  providers: [
    provideNativeDateAdapter(),
    { provide: DateAdapter, useClass: AccountDateAdapter },
    { provide: MAT_DATE_RANGE_SELECTION_STRATEGY, useClass: DefaultMatCalendarRangeStrategy },
  ],
})
export class CalendarComponent implements AfterViewInit {
  /** One day, or the first and last of a range. */
  readonly days = input.required<readonly (Date | null)[]>();
  readonly isRange = input(false, { transform: booleanAttribute });
  readonly min = input<Date | null>(null);
  readonly max = input<Date | null>(null);
  readonly filter = input<(day: Date) => boolean>(() => true);
  readonly startView = input<MatCalendarView>('month');
  readonly choose = output<Date>();

  protected readonly header = CalendarHeaderComponent;
  /**
   * A range that is only begun, such as 12 March and null, stays a range without an end.
   */
  protected readonly selected = computed(() => {
    const [first = null, last = null] = this.days();
    return this.isRange() ? new CalendarRange(first, last) : first;
  });
  /**
   * The last day that is known: 8 March for a range from the 1st to the 8th, the 12th for one just
   * begun there. Days are compared by date, because a new `Date` object for the same day would
   * otherwise pull the calendar back from a month the user has turned to.
   */
  protected readonly start = computed(() => this.days().filter(Boolean).at(-1) ?? null, {
    equal: (one, other) => one?.toDateString() === other?.toDateString(),
  });
  private readonly calendar = viewChild.required<MatCalendar<Date>>(MatCalendar);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  constructor() {
    // A date may be typed while the calendar is open.
    afterRenderEffect(() => {
      const day = this.start();
      // Untracked, so that the effect depends on the day alone. Without a day the calendar stays
      // where it is.
      if (day) untracked(() => (this.calendar().activeDate = day));
    });
  }

  /** A month that is left takes its focused day away, and the next one gets the focus only later: until then, it must not leave the field. */
  ngAfterViewInit(): void {
    const calendar = this.calendar();
    const shown = () => calendar.currentView + toDateTime(calendar.activeDate).format('yyyy-MM');
    let before = shown();
    calendar.stateChanges.subscribe(() => {
      // The old cells are still in the page at this moment, so the focused one can be found. Moves
      // within a month leave `shown()` as it was and need no help.
      if (before !== shown() && this.host.querySelector('.mat-calendar-body-cell:focus')) this.host.focus({ preventScroll: true });
      before = shown();
    });
  }

  /**
   * Needs a rendered calendar: `viewChild.required` throws before that.
   */
  focus(): void {
    this.calendar().focusActiveCell();
  }
}
