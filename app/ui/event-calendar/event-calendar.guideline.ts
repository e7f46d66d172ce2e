/*
 * Shows the calendar with made-up events around the current day, so that there is something to see
 * whenever the page is opened. The day and the type are signals bound both ways, which lets the
 * calendar change them. One template draws an event and another adds a button below the events of
 * a day.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { ColorPalette } from '../display/chart/color-palette';
import { LinkDirective } from '../buttons/link.directive';
import { NamedFormats } from '../services/dates/date-formats.options';
import { toDateTime } from '../services/dates/date-time';
import type { CalendarDisplayType, CalendarItem } from './calendar-item';
import { CalendarDayFooterDirective, CalendarEventDirective } from './calendar-templates';
import { EventCalendarComponent } from './event-calendar.component';

/**
 * Taken once, when the module loads. The events and the chosen day all start from this same value.
 */
const today = toDateTime().format(NamedFormats.DBDateString);
const inDays = (days: number) => toDateTime(today).addDays(days).format(NamedFormats.DBDateString);
/**
 * Each pair is spread into an event, so its light and strong colour stay together.
 */
const yellow = { color: ColorPalette.Yellow200, mark: ColorPalette.Yellow600 };
const blue = { color: ColorPalette.Blue100, mark: ColorPalette.Blue700 };

@Component({
  selector: 'guideline-event-calendar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarDayFooterDirective, CalendarEventDirective, EventCalendarComponent, LinkDirective],
  template: `
    <p>
      Days are walked with the arrow keys, Home, End, Page up and Page down. Enter opens one, Escape closes it. The screen says how an event
      is shown whole.
    </p>
    <event-calendar [today]="today" [(day)]="day" [(type)]="type">
      <ng-template let-event [calendarEvent]="items">
        <p class="event">{{ event.title }} {{ event.start.slice(11) }}</p>
      </ng-template>
      <ng-template calendarDayFooter let-day>
        <p class="event">
          <button link type="button">Add something on {{ day }}</button>
        </p>
      </ng-template>
    </event-calendar>
  `,
  styles: `
    .event {
      margin: 0;
      padding: var(--space-3) 20px;
    }
  `,
})
export default class EventCalendarGuideline {
  protected readonly today = today;
  protected readonly day = signal(today);
  protected readonly type = signal<CalendarDisplayType>('month');
  /**
   * Eight visits fall on today, from 09:00 for index 0 to 16:00 for index 7, more than a cell has
   * room for. Indexes 0, 3 and 6 are blue, the others yellow, and only the first is resolved. The
   * two further events have no time, so slice(11) in the template leaves nothing after their
   * titles.
   */
  protected readonly items: CalendarItem[] = [
    ...Array.from({ length: 8 }, (_, index) => ({
      id: `${index}`,
      start: `${today} ${String(index + 9).padStart(2, '0')}:00`,
      title: `Visit ${index + 1}`,
      is_resolved: index < 1,
      ...(index % 3 ? yellow : blue),
    })),
    { id: 'day', start: inDays(3), title: 'A whole day', is_resolved: false, ...yellow },
    { id: 'done', start: inDays(-2), title: 'Done already', is_resolved: true, ...yellow },
  ];
}
