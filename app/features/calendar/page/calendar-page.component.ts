/*
 * Runs the calendar page with its month and week views, filter and new tasks. The form of the list
 * is the shared state: its view and date decide which events are loaded, and the type and day
 * signals are derived from it. Choosing a view patches the form, while choosing a day does so only
 * when the day lies outside the shown period. Reported changes of tasks reload the list.
 */
import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { startOf } from '@app/ui/event-calendar/calendar-days';
import type { CalendarDisplayType } from '@app/ui/event-calendar/calendar-item';
import { CalendarDayFooterDirective, CalendarEventDirective } from '@app/ui/event-calendar/calendar-templates';
import { EventCalendarComponent } from '@app/ui/event-calendar/event-calendar.component';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { FilterComponent } from '@app/ui/patterns/list/filter/filter.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { injectCurrentDate } from '@app/ui/services/dates/current-date.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { map } from 'rxjs';
import type { CalendarEvent, CalendarEventRecord, CalendarFilter } from '../events/api/calendar-event';
import { CalendarEventApi } from '../events/api/calendar-event.api';
import { CalendarEventContentContainerComponent } from '../events/calendar-event-content-container.component';
import { CalendarEventService } from '../events/calendar-event.service';
import { CalendarIntegrationMainComponent } from '../google/shared/calendar-integration-main.component';
import { TaskDateHelper } from '../task/api/task-date.helper';
import { TaskEventService } from '../task/api/task-event.service';
import { taskProviders } from '../task/form/task-providers';
import { TaskActionService } from '../task/task-action.service';
import { calendarFilter } from './calendar.filter';

/** What the address says beside the filter. */
interface Shown {
  /**
   * Plain strings, as the address can hold anything; toType and toDay turn them into usable
   * values.
   */
  view?: string | null;
  date?: string | null;
}

const section = PermissionSection.Calendar;

@Component({
  selector: 'calendar-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    CalendarDayFooterDirective,
    CalendarEventContentContainerComponent,
    CalendarEventDirective,
    CalendarIntegrationMainComponent,
    EventCalendarComponent,
    FailurePlaceholderComponent,
    FilterComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    LinkAddDirective,
    PermissionTooltipDirective,
  ],
  providers: [taskProviders()],
  templateUrl: './calendar-page.component.html',
  styleUrl: './calendar-page.component.css',
})
export class CalendarPageComponent {
  private readonly calendarEventApi = inject(CalendarEventApi);
  private readonly calendarEventService = inject(CalendarEventService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly taskActionService = inject(TaskActionService);

  protected readonly addRight = { section, action: PermissionAction.Create };
  protected readonly isMobile = inject(MediaService).isMobile;
  private readonly now = injectCurrentDate();
  /**
   * The day in the configured time zone, not the browser's: at 23:30 UTC a zone two hours ahead
   * already has the next day.
   */
  protected readonly today = computed(() =>
    toDateTime(this.now()).formatInTimeZone(this.dateFormatService.timeZone, NamedFormats.DBDateString),
  );

  protected readonly list = new ListPage<CalendarEvent, CalendarEventRecord>({
    filter: calendarFilter,
    right: { section, action: PermissionAction.View },
    load: ({ filter }) => {
      // View and date are taken out so that their raw values stay out of the query. They return
      // below as the checked view and start_date.
      const { view, date, ...asked } = filter as Partial<CalendarFilter> & Shown;
      const type = toType(view);
      // The start of the period is sent and not the day itself. A missing or unreadable date falls
      // back to today.
      const query = { ...asked, view: type, start_date: startOf(toDay(date) ?? this.today(), type) };
      // The list wants pages but the API gives a plain array, so 12 events become page 1 of 1 with
      // a total of 12.
      return this.calendarEventApi.getEvents(query).pipe(map((list) => ({ list, pagination: onePage(list.length) })));
    },
  });
  protected readonly items = computed(() => {
    const events = this.list.items();
    // As long as there are no events the absent value is passed through; an empty array is truthy
    // and is still transformed.
    return events && this.calendarEventService.transformEvents(events);
  });

  /**
   * valueChanges emits nothing on subscribing, so without the initial value type and day would
   * have no form value to start from.
   */
  private readonly shown = toSignal(this.list.form.valueChanges, { initialValue: this.list.form.value }) as () => Shown;
  protected readonly type = computed(() => toType(this.shown().view));
  /** Another one of the same week or month needs no new events, and the address keeps only these. */
  protected readonly day = linkedSignal<string, string>({
    source: () => toDay(this.shown().date) ?? this.today(),
    // With the 17th chosen in the month view, a form date of the 1st of that month keeps the 17th.
    // A date in another month takes its place.
    computation: (date, previous) => (previous && this.isShownWith(previous.value, date) ? previous.value : date),
  });

  constructor() {
    inject(BreadcrumbService).addCrumb($localize`Calendar`);
    // takeUntilDestroyed() without an argument needs the constructor's injection context, and it
    // ends the subscription together with the page.
    inject(TaskEventService)
      .updateCollection$.pipe(takeUntilDestroyed())
      .subscribe(() => this.list.reload());
  }

  protected chooseDay(day: string): void {
    // Compared before day is set; afterwards the new day would be compared with itself and always
    // count as shown.
    const isShown = this.isShownWith(day, this.day());
    this.day.set(day);
    // In the month view, going from 17 to 20 May changes only the signal, while 3 June also moves
    // the form to the start of its period. The day stays 3 June, as both lie in the same period.
    if (!isShown) this.list.form.patchValue({ date: startOf(day, this.type()) });
  }

  protected chooseType(view: CalendarDisplayType): void {
    // Both go in one patch, so the form does not pass through the new view with the old date. The
    // start is worked out with the new view, as type() still gives the old one here.
    this.list.form.patchValue({ view, date: startOf(this.day(), view) });
  }

  /** Where a day is looked at, a task is meant for it. */
  protected addTask(): void {
    const date = TaskDateHelper.getDefaultCreateDate(this.day(), this.dateFormatService.timeZone);
    // The modal gets the moment as UTC text; void marks that its promise is not awaited.
    void this.taskActionService.openCreateModal({ item: { remind_date: date.toISOString() } });
  }

  /**
   * Two days are shown together when their periods start on the same day. In the month view 6 and
   * 28 May match, in the week view they do not.
   */
  private isShownWith(day: string, other: string): boolean {
    return startOf(day, this.type()) === startOf(other, this.type());
  }
}

/**
 * Everything other than 'week' becomes 'month', including null and unknown text.
 */
const toType = (view?: string | null): CalendarDisplayType => (view === 'week' ? 'week' : 'month');

/** Somebody may have changed the address. */
const toDay = (date?: string | null) => (date && toDateTime(date, NamedFormats.DBDateString).isValid ? date : undefined);

/**
 * With no events it is still page 1 of 1, with a per_page of 0.
 */
const onePage = (count: number) => ({ current_page: 1, per_page: count, count, total: count, total_pages: 1 });
