/*
 * Builds the action menu of one application from its status, its screenings and the host's rules.
 * Entries ruled by the host come from the local `edit`, which hides those not offered and gives a
 * permission text to those shown but not allowed. The others are links or the shared delete
 * action, guarded by a right of the user's. An entry's `run` calls the service and boils the
 * answer down to a boolean for the list around it. Approving and moving in are marked as next
 * steps, and declining joins them while approving is offered.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { ActionRule } from '@app/features/payments/api/action-rule';
import { ApplicationScreeningHelper } from '@app/features/screening/api/application-screening.helper';
import { LandlordScreeningRoute } from '@app/features/screening/api/screening-route';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { ApplicationRoute, LandlordApplicationRoute } from '../api/application-route';
import { ApplicationStatusHelper } from '../api/application-status';
import type { ActedApplication, ApplicationActionService } from './application-action.service';
import { ApplicationDenyTextHelper } from './application-deny-text.helper';

/**
 * Fixes the section once, so that the entries below name just the action.
 */
const right = rightsIn(PermissionSection.Applications);

/** Whoever lacks the right sees what others could do. */
export const isOffered = ({ rules }: Pick<ActedApplication, 'rules'>, rule: keyof NonNullable<ActedApplication['rules']>): boolean =>
  !!rules?.[rule] && !ActionRule.isHidden(rules[rule]);

/** What a landlord can do with an application now: the host's rules say it. */
export function applicationActions(application: ActedApplication, service: ApplicationActionService, showViewActions: boolean): Action[] {
  const { id, status, rules } = application;
  // Steers two entries: a draft can be continued in the wizard, and its “View” stays visible but
  // carries a refusal.
  const isDraft = ApplicationStatusHelper.isDraft(status);
  // Stricter than `isOffered`: a rule may be shown and still not be allowed, which is when its
  // entry gets the tooltip. Missing rules count as not allowed.
  const allows = (rule: keyof NonNullable<typeof rules>): boolean => !!rules?.[rule]?.allowed;
  /** Whatever a dialog has answered, the list around the menu loads anew. */
  const edit = (rule: keyof NonNullable<typeof rules>, label: string, icon: string, run: () => Promise<unknown>): Action => ({
    label,
    icon,
    type: rule,
    // Once it is approved, they move in.
    isNext: rule === 'approve' || rule === 'move_in' || (rule === 'decline' && isOffered(application, 'approve')),
    isShown: isOffered(application, rule),
    refusal: allows(rule) ? null : PERMISSION_TOOLTIP,
    // A given-up dialog yields undefined and so false, and the list stays as it is. `moveIn`
    // resolves with nothing even when it is done, so it reports false as well; by then the user is
    // being led to the lease form.
    run: async () => !!(await run()),
  });
  // The order here is the order in the menu. Entries that don't apply are still part of the array
  // with `isShown` false, so callers must filter by it.
  return [
    {
      label: $localize`Continue application`,
      icon: 'ri-draft-line',
      link: LandlordApplicationRoute.Wizard(id),
      isShown: showViewActions && isDraft,
      right: right(PermissionAction.Edit),
    },
    {
      label: $localize`View`,
      icon: 'ri-eye-line',
      link: ApplicationRoute.View(id),
      isShown: showViewActions,
      right: right(PermissionAction.View),
      refusal: isDraft ? $localize`This application has not been submitted yet.` : null,
    },
    edit('request_fee', $localize`Request fee`, 'ri-money-dollar-circle-line', () => service.feeRequest(application)),
    edit('cancel_request_fee', $localize`Cancel fee request`, 'ri-close-circle-line', () => service.feeCancel(id)),
    {
      label: $localize`Request screening`,
      icon: 'ri-user-search-line',
      link: LandlordScreeningRoute.Wizard(),
      queryParams: { applicationId: id },
      isShown: ApplicationScreeningHelper.canBeScreened(application),
      right: right(PermissionAction.Create),
    },
    edit('request_information', $localize`Request information`, 'ri-question-answer-line', () => service.requestInfo(application)),
    edit('approve', $localize`Approve`, 'ri-checkbox-circle-line', () => service.approve(application)),
    edit('accept', $localize`In review`, 'ri-time-line', () => service.inReview(id)),
    edit('decline', $localize`Decline`, 'ri-indeterminate-circle-line', () => service.decline(id)),
    edit('move_in', $localize`Move in`, 'ri-key-2-line', () => service.moveIn(application)),
    edit('archive', $localize`Archive`, 'ri-archive-line', () => service.archive(id)),
    edit('unarchive', $localize`Unarchive`, 'ri-inbox-unarchive-line', () => service.unarchive(id)),
    deleteAction({
      right: right(PermissionAction.Delete),
      refusal: allows('delete') ? null : ApplicationDenyTextHelper.getDeleteDenyText(application),
      // Without the host's leave to delete, the entry keeps this function and gets a refusal
      // beside it that gives the reason.
      run: async () => !!(await service.delete(id)),
    }),
  ];
}
