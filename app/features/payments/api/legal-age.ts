import { type DateTime, toDateTime } from '@app/ui/services/dates/date-time';

/** Whoever was born later can't take payments yet. */
export const getLastAdultBirthday = (): DateTime => toDateTime().subtractYears(18);
