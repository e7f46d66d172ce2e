import type { ScreeningRequestRecord } from '@app/features/screening/api/screening-request';
import { ScreeningStatus, ScreeningStatusVirtual } from '@app/features/screening/api/screening-request';
import { ActionRule } from '@app/features/payments/api/action-rule';
import type { Call } from '../../core/call';
import { type RowOf, resource } from '../../core/feature';

export interface ScreeningRow extends RowOf<ScreeningRequestRecord> {
  /** The landlord who has ordered it. */
  accountId: number;
  /** The applicant, who has to agree. */
  user_id: number | null;
  credit_score: number | null;
  criminal_records: number | null;
}

const { Created, InProcess, PartiallyReady, Ready, RequestedTenant, WaitingSubmit } = ScreeningStatus;

/** The bureaus have it: whatever it is about stays as it is. */
export const isRunning = ({ status }: Pick<ScreeningRow, 'status'>): boolean => [Created, InProcess].includes(status);
/** Another one would only cost money. */
export const isOpen = (request: Pick<ScreeningRow, 'status'>): boolean =>
  isRunning(request) || [RequestedTenant, WaitingSubmit, PartiallyReady].includes(request.status);

const hasExpired = ({ status, expires_at }: ScreeningRow, { now }: Call): boolean => status === Ready && !!expires_at && expires_at <= now;

/** By which applications are found: those of all its requests, or that there is none. */
export function screeningStatusesOf({ id }: { readonly id: number }, call: Call): string[] {
  const requests = call.rowsBy(screeningRequests, 'application_id', id);
  if (!requests.length) return [ScreeningStatusVirtual.NoScreenings];
  return requests.map((request) => (hasExpired(request, call) ? ScreeningStatusVirtual.Expired : String(request.status)));
}

/** The two figures of a report are for the landlord alone. */
export const screeningRequests = resource<ScreeningRow, ScreeningRequestRecord>({
  type: 'screening_request',
  section: 'applications',
  visible: ({ accountId, user_id }, { me }) => accountId === me.accountId || user_id === me.id,
  hidden: { user_id: true, credit_score: true, criminal_records: true },
  relations: {
    rules: {
      of: 'screening_rules',
      attributes: {
        viewReport: ({ status }) => ({ allowed: [PartiallyReady, Ready].includes(status) }),
        cancel: () => ActionRule.hide(),
      },
    },
    meta: {
      of: 'screening_meta',
      attributes: {
        reported: ({ accountId, credit_score, criminal_records }, { me }) => ({
          ...(accountId === me.accountId && credit_score != null && { credit_score }),
          ...(accountId === me.accountId && criminal_records != null && { criminal_records }),
        }),
      },
    },
  },
});
