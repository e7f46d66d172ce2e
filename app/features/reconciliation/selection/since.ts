import { DateTime } from '@app/ui/services/dates/date-time';

interface Days {
  gte?: string | null;
  lte?: string | null;
}

/** What the user asks for, as far as a report reaches back. */
export const since = (start: string, { gte, lte }: Days): { gte: string; lte?: string } => ({
  gte: gte && DateTime.from(gte).isAfter(start) ? gte : start,
  ...(lte && { lte }),
});
