import { type DateTime, toDateTime } from '@app/ui/services/dates/date-time';

/** The earliest day from which banks hand out a statement. */
export const firstStart = (): DateTime => toDateTime().addYears(-2);
