import { Directive, TemplateRef, inject, input } from '@angular/core';
import type { CalendarItem } from './calendar-item';

interface EventContext<Item> {
  $implicit: Item;
  /** It is all that its popover lists. */
  isOneEvent: boolean;
}

/** The events, and how each is shown whole: in the agenda, and in the popover of a day. */
@Directive({ selector: 'ng-template[calendarEvent]' })
export class CalendarEventDirective<Item extends CalendarItem> {
  /** Nothing before they are loaded. */
  readonly calendarEvent = input.required<readonly Item[] | undefined>();
  readonly template = inject<TemplateRef<EventContext<Item>>>(TemplateRef);

  static ngTemplateContextGuard<Item extends CalendarItem>(
    _directive: CalendarEventDirective<Item>,
    _context: unknown,
  ): _context is EventContext<Item> {
    return true;
  }
}

/** Stands below the events of a day, and gets the day. */
@Directive({ selector: 'ng-template[calendarDayFooter]' })
export class CalendarDayFooterDirective {
  readonly template = inject<TemplateRef<{ $implicit: string }>>(TemplateRef);

  static ngTemplateContextGuard(_directive: CalendarDayFooterDirective, _context: unknown): _context is { $implicit: string } {
    return true;
  }
}
