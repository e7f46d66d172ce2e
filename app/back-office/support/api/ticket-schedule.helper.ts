import { TicketLimits } from '@app/features/support/api/ticket-terms';
import { TimeFormat } from '@app/ui/services/dates/date-formats.options';
import { type DateTime, toDateTime } from '@app/ui/services/dates/date-time';

const CHICAGO = 'America/Chicago';
const STEP = 5;

/** The earliest time for which something can be scheduled, as the clocks of the zone show it. */
export class TicketScheduleHelper {
  static getMinTimeForSchedule(minutes: number, zone: string): DateTime {
    const earliest = toDateTime().utcToZonedTime(zone).addMinutes(minutes).setSeconds(0);
    return earliest.addMinutes((STEP - (earliest.getMinutes() % STEP)) % STEP);
  }
}

/** Mornings in Chicago, where most who are written to begin their day. */
export class TicketScheduleOptionHelper {
  static readonly times = ['8:00', '9:00', '10:00', '11:00'];

  static getChicagoDateInUTC(time: string): DateTime {
    return toDateTime().utcToZonedTime(CHICAGO).setTime(time).setSeconds(0);
  }

  static getOptionText(time: string, format: TimeFormat): string {
    return format === TimeFormat.Hour24 ? $localize`Today at ${time}:time: (Chicago)` : $localize`Today at ${time}:time: AM (Chicago)`;
  }

  static isCommentOption(time: string): boolean {
    return toDateTime().isBefore(this.getChicagoDateInUTC(time).subtractMinutes(TicketLimits.MINIMUM_WAITING_MINUTES));
  }
}
