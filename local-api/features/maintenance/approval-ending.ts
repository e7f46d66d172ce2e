/*
 * Finds the pending approval of a maintenance request, and cancels one with word to both sides
 * where that is possible.
 */
import { MaintenanceApprovalStatus as Status } from '@app/features/maintenance/api/maintenance-terms';
import { MaintenanceApprovalEvent } from '@app/features/maintenance/approval/api/maintenance-approval-event';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { type ApprovalRow, approvals } from './request-parts';
import type { RequestRow } from './requests';

/** Both sides may have the request open. */
export const tellOfApproval = (call: Call, approval: ApprovalRow): void =>
  call.announce(MaintenanceApprovalEvent.Changed, approvals, approval, () => ({ id: approval.id }));

export const pendingApprovalOf = ({ store }: Pick<Call, 'store'>, { id }: Pick<RequestRow, 'id'>): ApprovalRow | undefined =>
  store.by(approvals, 'request_id', id).find(({ status }) => status === Status.Pending);

/**
 * Doesn't look at the present status, so callers pass an approval that is still pending.
 */
export function endApproval(work: Work, { id }: ApprovalRow): void {
  const ended = work.store.change(approvals, id, { status: Status.Canceled });
  // A Call can announce. The work of a beforeLanding step may not, and then the status changes
  // without a message.
  if ('announce' in work) tellOfApproval(work as Call, ended);
}
