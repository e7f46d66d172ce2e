import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import type { Applicant } from './application';
import { applicationStatusBadge } from './application-labels';
import { ApplicationStatusHelper } from './application-status';

/** Who applies as well has an application of their own; all others just live there. */
export const isCoApplicant = ({ root_id, send_invitation }: Pick<Applicant, 'root_id' | 'send_invitation'>): boolean =>
  send_invitation || !root_id;

/** Those whom a decision can include: they apply as well, and it isn't decided for them already. */
export const getDecidedWith = (
  { applicants }: { applicants?: readonly Applicant[] },
  decision: 'approve' | 'move_in',
): readonly Applicant[] => applicants?.filter((applicant) => isCoApplicant(applicant) && applicant.rules[decision].allowed) ?? [];

/** How far somebody is with their own part. */
export const coApplicantStatus = ({ invitation, status }: Pick<Applicant, 'invitation' | 'status'>): string => {
  if (invitation) return 'invited';
  return ApplicationStatusHelper.isDraft(status) ? 'in_progress' : status;
};

export const applicationCoApplicantEStatus: EStatusOptions<string> = {
  ...applicationStatusBadge,
  invited: { text: $localize`Invited`, color: 'info' },
  in_progress: { text: $localize`In progress`, color: 'progress' },
};
