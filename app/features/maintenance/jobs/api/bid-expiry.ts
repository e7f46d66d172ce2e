import type { DateTime } from '@app/ui/services/dates/date-time';
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { MaintenanceBid } from './maintenance-bid';

/** When a job is no longer offered. */
export const expiryOf = ({ created_at, life_time }: Pick<MaintenanceBid, 'created_at' | 'life_time'>): DateTime =>
  toDateTime(created_at).addHours(Number(life_time));
