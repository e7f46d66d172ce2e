/*
 * Lays out events in weeks around a chosen day and lets pointer and keyboard move that day. The
 * day and the type decide which weeks are shown, and the events are grouped by date once, for the
 * cells and for the list of the chosen day alike. Choosing a day in the month view also opens a
 * popover with its events. Moves by key set the day first and the focus after rendering, and an
 * effect brings the focus back when a change of events has removed the element that held it.
 */
import { CdkTrapFocus } from '@angular/cdk/a11y';
import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  Injector,
  type TemplateRef,
  afterNextRender,
  computed,
  contentChild,
  effect,
  inject,
  input,
  model,
  viewChild,
} from '@angular/core';
import { BtnCloseDirective } from '../buttons/btn-close.directive';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import { BtnIconDirective } from '../buttons/btn-icon.directive';
import { toDateTime } from '../services/dates/date-time';
import { pluralForm } from '../services/text/plural-form';
import { MediaService } from '../services/viewport/media.service';
import { dayByKey, startOf, weeksAround } from './calendar-days';
import type { CalendarDisplayType, CalendarItem } from './calendar-item';
import { CalendarDayFooterDirective, CalendarEventDirective } from './calendar-templates';
import { DayPopover } from './day-popover';

/** Lines that a day has room for. */
const ROOM = 3;

/**
 * Events by month, where a day opens to list its own, or by week with the agenda of a day. See `event-calendar.guideline.ts`.
 *
 *     <event-calendar [today]="today" [(day)]="day" [(type)]="type">
 *       <ng-template [calendarEvent]="items()" let-event>{{ event.title }}</ng-template>
 *     </event-calendar>
 */
@Component({
  selector: 'event-calendar',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnCloseDirective, BtnDefaultDirective, BtnIconDirective, CdkTrapFocus, NgTemplateOutlet],
  templateUrl: './event-calendar.component.html',
  styleUrl: './event-calendar.component.css',
})
export class EventCalendarComponent {
  /** Days are plain dates, "yyyy-MM-dd", in the zone of the calendar. */
  readonly today = input.required<string>();
  /** The chosen one. Its week or month is shown. */
  readonly day = model.required<string>();
  readonly type = model<CalendarDisplayType>('month');
  readonly emptyText = input($localize`Nothing is planned.`);
  /** A `<failure-placeholder>` among its content then takes the place of the days. */
  readonly hasFailed = input(false);

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  /**
   * Made in a field, since its own fields call inject(), which works only while the component is
   * being created.
   */
  private readonly popover = new DayPopover();
  private readonly popoverContent = viewChild.required<TemplateRef<unknown>>('popover');
  protected readonly event = contentChild.required<CalendarEventDirective<CalendarItem>>(CalendarEventDirective);
  protected readonly items = computed(() => this.event().calendarEvent());
  protected readonly footer = contentChild(CalendarDayFooterDirective);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly isWeek = computed(() => this.type() === 'week');
  protected readonly heading = computed(() => toDateTime(this.day()).format('MMMM yyyy'));

  /**
   * Groups by the first ten characters of the start, so "2026-02-10 09:00" and "2026-02-10" share
   * a day. The sort puts the whole-day event first, as the shorter text comes before the longer
   * one that begins with it. Only the new arrays are sorted, not the given list.
   */
  private readonly byDay = computed(() => {
    const days = new Map<string, CalendarItem[]>();
    for (const item of this.items() ?? []) {
      const day = item.start.slice(0, 10);
      const others = days.get(day);
      if (others) others.push(item);
      else days.set(day, [item]);
    }
    for (const items of days.values()) items.sort((one, other) => one.start.localeCompare(other.start));
    return days;
  });
  protected readonly dayItems = computed(() => this.byDay().get(this.day()) ?? []);

  /**
   * Compared as text, so moving from the 10th to the 11th of a month counts as no change, and the
   * weeks are not built again for it.
   */
  private readonly shownDays = computed(() => weeksAround(this.day(), this.type()), { equal: (one, other) => `${one}` === `${other}` });
  protected readonly names = computed(() => this.shownDays()[0]!.map((day) => toDateTime(day).format('ccc')));
  protected readonly weeks = computed(() => {
    // The second week lies within the month.
    const inside = this.shownDays()[1]?.[0];
    return this.shownDays().map((week) => week.map((day) => this.describe(day, !!inside && !isSameMonth(day, inside))));
  });

  constructor() {
    // Before the events are drawn anew.
    effect(() => {
      // Read only so that the effect runs when the events of the day change. Where the focus is
      // has to be asked now, as rendering may remove its element.
      this.dayItems();
      if (this.popover.hasFocus() || this.host.contains(document.activeElement))
        afterNextRender(() => this.keepFocus(), { injector: this.injector });
    });
  }

  protected choose(day: string, cell: HTMLElement): void {
    // Set before the popover opens, so that its content is for this day.
    this.day.set(day);
    if (!this.isWeek()) this.popover.open(cell, this.popoverContent(), this.isMobile());
  }

  protected press(event: KeyboardEvent, day: string): void {
    // Leaves shortcuts such as Alt with an arrow to the browser.
    if (event.ctrlKey || event.metaKey || event.altKey) return;
    const next = dayByKey(day, event.key);
    if (next) {
      this.day.set(next);
      // The cell of the new day may not exist until the next rendering, for example after a step
      // into another month.
      afterNextRender(() => this.focusDay(), { injector: this.injector });
    } else if (event.key === 'Enter' || event.key === ' ') {
      this.choose(day, event.currentTarget as HTMLElement);
    } else {
      // Returns before preventDefault, so that Tab and other keys keep working.
      return;
    }
    event.preventDefault();
  }

  protected turn(step: 1 | -1): void {
    const day = startOf(this.day(), this.type(), step);
    // Turning to the week or month of today chooses today, not its first day. With today at
    // 2026-02-10, one month back from 2026-03-05 gives 2026-02-01, which is also the start of
    // today's month, so 2026-02-10 is chosen.
    this.day.set(startOf(this.today(), this.type()) === day ? this.today() : day);
  }

  protected close(): void {
    this.popover.close();
  }

  protected titleOf(day: string): string {
    return toDateTime(day).format('cccc, MMM d');
  }

  protected countOf(count: number): string {
    return pluralForm(count, { single: $localize`1 event`, plural: $localize`${count} events` });
  }

  /** The event that had it may be gone. */
  private keepFocus(): void {
    // The focus falls to the body when its element is removed. If it is anywhere else it is left
    // alone. The popover has the first claim, and the day gets it only when none is open.
    if (document.activeElement === document.body && !this.popover.focus()) this.focusDay();
  }

  private focusDay(): void {
    this.host.querySelector<HTMLElement>('[role=gridcell][tabindex="0"]')?.focus();
  }

  /**
   * Five events on a wide screen leave two shown and three in "more". Three events are all shown,
   * with 0 more. On a phone five give three marks and 2 more. With fewer than three events "more"
   * is negative, so only a value above 0 means that something is left out.
   */
  private describe(day: string, isOutside: boolean) {
    const items = this.byDay().get(day) ?? [];
    // What doesn't fit is counted, for which a label leaves its place. Marks on phones are small enough to stay.
    const room = items.length > ROOM && !this.isMobile() ? ROOM - 1 : ROOM;
    const label = `${toDateTime(day).format('cccc, MMMM d')}, ${this.countOf(items.length)}`;
    return {
      day,
      number: Number(day.slice(8)),
      isOutside,
      label,
      count: items.length,
      shown: items.slice(0, room),
      more: items.length - room,
    };
  }
}

const isSameMonth = (one: string, other: string) => one.slice(0, 7) === other.slice(0, 7);
