/*
 * Words the reason why an application can't be edited or deleted. Both methods look for a
 * screening in progress first, since it outranks the application's own status, and put the label
 * of what blocks into the sentence. Callers ask after the rules have said no: the methods return a
 * text in every case, even for an application that could be changed.
 */
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { ApplicationScreeningHelper } from '@app/features/screening/api/application-screening.helper';
import type { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { screeningStatusEStatus } from '@app/features/screening/api/screening-status-labels';
import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { applicationStatusBadge } from '../api/application-labels';
import type { ApplicationStatus } from '../api/application-status';

/**
 * Lists just the fields read here, so the landlord's menu entry and the full application can both
 * be passed.
 */
interface Denied {
  status: `${ApplicationStatus}`;
  /** With `isDeleted`, where the host still tells of one that was deleted. */
  property?: object | null;
  screenings?: readonly { status: ScreeningStatus }[] | null;
  rules?: { update?: ActionRuleResult } | null;
}

/** Why an application can't be changed. Whether it can, its rules say. */
export class ApplicationDenyTextHelper {
  static getEditDenyText({ property, rules, screenings, status }: Denied): string {
    const screening = ApplicationScreeningHelper.getFirstInProgress(screenings);
    // Stands in when a status has no label, so that no sentence ends in empty quotation marks.
    const unsaid = $localize`You can not edit the application.`;
    if (screening) {
      const { text } = screeningStatusEStatus[screening.status] ?? {};
      return text ? $localize`You can not edit the application while the status of its screening is “${text}:status:”.` : unsaid;
    }
    // The `in` check comes first because the type promises no such field; it lets the compiler
    // accept reading it.
    if (property && 'isDeleted' in property && property.isDeleted)
      return $localize`You can not edit application, when property is deleted.`;
    // Comes before the status, which would name the wrong reason to someone who merely lacks
    // access.
    if (rules?.update?.code === SubAdminPermissionError.NoAccessToResource) return PERMISSION_TOOLTIP;
    const { text } = applicationStatusBadge[status] ?? {};
    return text ? $localize`You can not edit the application while its status is “${text}:status:”.` : unsaid;
  }

  static getDeleteDenyText({ screenings, status }: Pick<Denied, 'screenings' | 'status'>): string {
    const screening = ApplicationScreeningHelper.getFirstInProgress(screenings);
    // One lookup for both cases: a screening “In progress” wins over an application that is
    // “Draft”, and the same `screening` picks the sentence below.
    const { text } = (screening ? screeningStatusEStatus[screening.status] : applicationStatusBadge[status]) ?? {};
    if (!text) return $localize`You can not delete the application.`;
    return screening
      ? $localize`You can not delete the application while the status of its screening is “${text}:status:”.`
      : $localize`You can not delete the application while its status is “${text}:status:”.`;
  }
}
