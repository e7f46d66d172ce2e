/*
 * Maps what an event is about, and then its type, to a title, two colors and a loader for its
 * card. CalendarEventService asks contentOf twice: first to turn events into calendar items, where
 * a pair without an entry is left out, and later to load the card of one that is shown. A new kind
 * of event therefore needs an entry here before it can appear at all.
 */
import type { Type } from '@angular/core';
import { EntityType } from '@app/core/model/entity-type';
import { ColorPalette } from '@app/ui/display/chart/color-palette';
import { type CalendarEvent, CalendarEventType } from './api/calendar-event';

export interface CalendarEventContent {
  /** Loads the card. */
  componentRef: () => Promise<Type<unknown>>;
  /**
   * Gives way to the title in the details when the event has a task and that title is neither null
   * nor undefined.
   */
  title: string;
  /** Under the title, and stronger where there is none. */
  color: ColorPalette;
  mark: ColorPalette;
}

/**
 * Color pairs to spread into the entries: yellow for reminders and expiring insurances, blue for
 * notes, gray for maintenance due dates and rent changes.
 */
const yellow = { color: ColorPalette.Yellow200, mark: ColorPalette.Yellow600 };
const blue = { color: ColorPalette.Blue100, mark: ColorPalette.Blue700 };
const gray = { color: ColorPalette.Gray100, mark: ColorPalette.Gray400 };

/**
 * Also the base of the other notes, which spread it and replace just the loader. A new title or
 * color here changes them all.
 */
const clientNote: CalendarEventContent = {
  // The import sits inside a function, so the code of the card is requested when the loader is
  // called and not when this table is built.
  componentRef: () => import('./cards/calendar-event-client-note.component').then((file) => file.CalendarEventClientNoteComponent),
  title: $localize`Timeline task`,
  ...blue,
};

const recordNote: CalendarEventContent = {
  ...clientNote,
  // Has to follow the spread: the later property wins, and in the other order the loader of
  // clientNote would replace this one.
  componentRef: () => import('./cards/calendar-event-record-note.component').then((file) => file.CalendarEventRecordNoteComponent),
};

/**
 * One loader for both directions. The card reads the event type again to tell an increase from a
 * decrease.
 */
const rentChange = () => import('./cards/calendar-event-rent-change.component').then((file) => file.CalendarEventRentChangeComponent);

/** By what an event is about, and what happens to it. */
export const eventContentData: Partial<Record<EntityType, Partial<Record<CalendarEventType, CalendarEventContent>>>> = {
  [EntityType.UserTodo]: {
    [CalendarEventType.Default]: {
      componentRef: () => import('./cards/calendar-event-user-task.component').then((file) => file.CalendarEventUserTaskComponent),
      title: $localize`Reminder`,
      ...yellow,
    },
  },
  [EntityType.Note]: {
    [CalendarEventType.NoteTenant]: clientNote,
    [CalendarEventType.NoteOwner]: clientNote,
    [CalendarEventType.NoteProfessional]: clientNote,
    [CalendarEventType.NoteClient]: clientNote,
    [CalendarEventType.NoteApplication]: recordNote,
    [CalendarEventType.NoteLease]: recordNote,
    [CalendarEventType.NoteListing]: recordNote,
    [CalendarEventType.NoteLead]: {
      ...clientNote,
      // Title and blue come from the spread. The card is another one because its link, icon and
      // permission are those of leads.
      componentRef: () => import('./cards/calendar-event-lead-note.component').then((file) => file.CalendarEventLeadNoteComponent),
    },
    [CalendarEventType.NoteWorkorder]: {
      ...clientNote,
      componentRef: () =>
        import('./cards/calendar-event-maintenance-note.component').then((file) => file.CalendarEventMaintenanceNoteComponent),
    },
  },
  [EntityType.Workorder]: {
    [CalendarEventType.DueToday]: {
      componentRef: () => import('./cards/calendar-event-maintenance.component').then((file) => file.CalendarEventMaintenanceComponent),
      title: $localize`Maintenance due date!`,
      ...gray,
    },
  },
  [EntityType.PropertyUnitLease]: {
    [CalendarEventType.IncreaseRent]: { componentRef: rentChange, title: $localize`Rent increase`, ...gray },
    [CalendarEventType.DecreaseRent]: { componentRef: rentChange, title: $localize`Rent decrease`, ...gray },
  },
  [EntityType.PropertyInsurance]: {
    [CalendarEventType.ExpireToday]: {
      componentRef: () =>
        import('./cards/calendar-event-property-insurance.component').then((file) => file.CalendarEventPropertyInsuranceComponent),
      title: $localize`Property insurance expires`,
      ...yellow,
    },
  },
  [EntityType.UserClientInsurance]: {
    [CalendarEventType.ExpireToday]: {
      componentRef: () =>
        import('./cards/calendar-event-client-insurance.component').then((file) => file.CalendarEventClientInsuranceComponent),
      title: $localize`Renters insurance expires`,
      ...yellow,
    },
  },
};

/**
 * Undefined when either key has no entry. A Workorder event of type DueToday finds its content,
 * while one of type Expire30 finds the row but nothing in it. Callers must handle that before they
 * use the result.
 */
export const contentOf = ({ remindable_type, event_type }: Pick<CalendarEvent, 'remindable_type' | 'event_type'>) =>
  eventContentData[remindable_type]?.[event_type];
