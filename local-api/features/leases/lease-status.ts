import { LeaseStatus, LeaseStatusHelper } from '@app/features/leases/api/lease';
import type { RentChange } from '@app/features/leases/api/rent-change';
import { type Clock, todayOf } from '../../core/user';
import type { LeaseRow } from './leases';

/** None where it goes on from month to month. Whoever moves out earlier ends it on that day. */
export function endOf({ rent_to, convert_type_after_end, move_out_date }: LeaseRow): string | null {
  const end = convert_type_after_end ? null : rent_to;
  return move_out_date && (!end || move_out_date < end) ? move_out_date : end;
}

/** As it is planned, also behind the end of the lease: that day may still be corrected, or the lease renewed. */
export function plannedRentOf({ increase_rent }: LeaseRow): RentChange | null {
  if (!increase_rent) return null;
  const { told_to: _told, ...change } = increase_rent;
  return change;
}

/** Nothing that lies behind the end. */
export function rentChangeOf(lease: LeaseRow): RentChange | null {
  const change = plannedRentOf(lease);
  const end = endOf(lease);
  return end && change && change.start_date > end ? null : change;
}

/** From its last day on. */
export const hasEnded = ({ move_out_date }: LeaseRow, today: string): boolean => !!move_out_date && move_out_date <= today;

/** It follows from dates alone. */
export function statusOf(lease: LeaseRow, clock: Clock): LeaseStatus {
  if (!lease.activated_on) return LeaseStatus.NotActive;
  const today = todayOf(lease.accountId, clock);
  if (hasEnded(lease, today)) return LeaseStatus.Ended;
  if (today < lease.rent_from) return LeaseStatus.Future;
  if (lease.move_out_date) return LeaseStatus.OnNotice;
  const end = endOf(lease);
  return end && end < today ? LeaseStatus.Expired : LeaseStatus.Active;
}

/** Somebody lives there now. */
export const isRunning = (lease: LeaseRow, clock: Clock): boolean => LeaseStatusHelper.isRunning(statusOf(lease, clock));

/** Somebody lives there, or is about to. */
export const isCurrent = (lease: LeaseRow, clock: Clock): boolean =>
  isRunning(lease, clock) || statusOf(lease, clock) === LeaseStatus.Future;
