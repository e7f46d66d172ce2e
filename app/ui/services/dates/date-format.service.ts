import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { timeZoneOf } from './account-zone';
import { type DateFormatKind, DateFormat, DatePatterns, TimeFormat, TimePatterns } from './date-formats.options';
import { type DateInput, type DateTime, toDateTime } from './date-time';

/** Dates as the account owner has them written: a team member sees what the landlord sees. */
@Injectable({ providedIn: 'root' })
export class DateFormatService {
  private readonly userService = inject(UserService);

  get dateFormat(): DateFormat {
    return (this.owner.date_format_to_string as DateFormat) || DateFormat.MM_DD_YYYY;
  }

  get timeFormat(): TimeFormat {
    return (this.owner.time_format_to_string as TimeFormat) || TimeFormat.AM_PM;
  }

  get timeZone(): string {
    return timeZoneOf(this.owner);
  }

  private get owner() {
    return this.userService.master();
  }

  /** The moment it is, on the account's calendar and clock. */
  today(): DateTime {
    return toDateTime().utcToZonedTime(this.timeZone);
  }

  /** A day, or a time on the clock, as it is written; a moment in the account's zone. */
  format(value: DateInput, kind: DateFormatKind): string {
    const date = toDateTime(value);
    // Whatever is worked out already has the zone that it was given.
    return (typeof value === 'string' ? date.momentIn(this.timeZone) : date).format(this.getFnsFormat(kind));
  }

  /** "Yesterday", "Today" or "Tomorrow", else the day. Only other years are named. */
  nameDay(value: DateInput): string {
    const date = toDateTime(value).momentIn(this.timeZone);
    return date.formatRelative(this.getFnsFormat(date.getYear() === this.today().getYear() ? 'shortdate' : 'date'));
  }

  /** The pattern of a kind. */
  getFnsFormat(kind: DateFormatKind, dateFormat = this.dateFormat, timeFormat = this.timeFormat): string {
    const patterns = DatePatterns[dateFormat] ?? DatePatterns[DateFormat.MM_DD_YYYY];
    const time = TimePatterns[timeFormat] ?? TimePatterns[TimeFormat.AM_PM];
    const date = kind.includes(':slash') ? patterns['date:slash'] : patterns.date;
    if (kind === 'time') return time;
    if (kind === 'shortdate') return patterns.shortdate;
    return kind.startsWith('datetime') ? `${date} ${time}` : date;
  }
}
