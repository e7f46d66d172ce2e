import type { DateTime } from '@app/ui/services/dates/date-time';
import { DateUtils } from '@app/ui/services/dates/date-utils';
import type { MaintenanceBid } from './maintenance-bid';

/** When a job is no longer offered. */
export const expiryOf = ({ created_at, life_time }: Pick<MaintenanceBid, 'created_at' | 'life_time'>): DateTime =>
  DateUtils.dateFromDBDatetime(created_at).addHours(Number(life_time));
