import { DateTime } from '@app/ui/services/dates/date-time';

/** The first day on which something can end that begins then. */
export const dayAfter = (date: string | null | undefined): DateTime | null => (date ? DateTime.from(date).addDays(1) : null);
