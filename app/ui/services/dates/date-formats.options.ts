/** How the account writes dates: the wire values of its setting. */
export enum DateFormat {
  MM_DD_YYYY = 'mm/dd/yyyy',
  DD_MM_YYYY = 'dd/mm/yyyy',
}

export enum TimeFormat {
  AM_PM = 'h:mm A',
  Hour24 = 'HH:mm',
}

export enum TimeZone {
  AmericaChicago = 'America/Chicago',
  UTC = 'UTC',
  UCT = 'UCT',
}

export type DateFormatKind = 'date' | 'date:slash' | 'shortdate' | 'time' | 'datetime' | 'datetime:slash';

export const DatePatterns = {
  [DateFormat.MM_DD_YYYY]: { date: 'MMM dd, yyyy', shortdate: 'MMM dd', 'date:slash': 'MM/dd/yyyy' },
  [DateFormat.DD_MM_YYYY]: { date: 'dd MMM, yyyy', shortdate: 'dd MMM', 'date:slash': 'dd/MM/yyyy' },
};

export const TimePatterns = { [TimeFormat.AM_PM]: 'h:mm a', [TimeFormat.Hour24]: 'HH:mm' };

/** Patterns that no account changes: what forms hold and what travels. */
export const NamedFormats = {
  DateString: 'MM/dd/yyyy',
  DatetimeString: 'MM/dd/yyyy HH:mm',
  DBDateString: 'yyyy-MM-dd',
  DBDatetimeString: 'yyyy-MM-dd HH:mm:ss',
  DatetimeZoneString: "yyyy-MM-dd'T'HH:mm:ss'Z'",
};
