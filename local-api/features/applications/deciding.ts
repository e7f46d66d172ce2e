/*
 * Decides which steps a landlord may take with an application in its present state. The table of
 * decisions holds one test for each step, and may adds that the application belongs to the
 * caller's account. Both ways out go through may: withDecisions turns the answer into rules that a
 * client can show, and demand throws when a route is called although the step is no longer open.
 * That way an offer and the request that follows it can't disagree on the conditions.
 */
import { ApplicationStatus, ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { ActionRule } from '@app/features/payments/api/action-rule';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { extend } from '../../core/feature';
import { leaseRoommates, leases } from '../leases/leases';
import { tenantIdOf } from './address-book';
import { type ApplicationRow, applications, isOpen } from './applications';
import { invoiceOf, owesFee } from './fee';

const { Accepted, Approved, Archived, Moved } = ApplicationStatus;

type Test = (application: ApplicationRow, call: Call) => boolean;

/** One that has come of this application, or of that of somebody who applied with them. */
function isOnLease(application: ApplicationRow, call: Call): boolean {
  // Leases are gathered from the whole group, since one lease may be made from a single
  // application for several people. For 204 under root 203, a lease made from 203 counts only if
  // the tenant of 204 is among its roommates; for 203 it counts by its application_id alone.
  const { store } = call;
  const root = application.root_id ?? application.id;
  const together = [root, ...store.by(applications, 'root_id', root).map(({ id }) => id)];
  const tenant = tenantIdOf(application, call);
  return together
    .flatMap((id) => store.by(leases, 'application_id', id))
    .some(
      ({ id, application_id }) =>
        application_id === application.id || store.by(leaseRoommates, 'lease_id', id).some(({ contact_id }) => contact_id === tenant),
    );
}

/** What a landlord may do with an application, and when: offers and requests alike follow it. */
const decisions = {
  accept: (application) => isOpen(application) && application.status !== Accepted,
  // A second fee is ruled out both by the amount on the row and by an invoice that exists already.
  request_fee: (application, { store }) =>
    isOpen(application) && !!application.user_id && !application.fee_amount && !invoiceOf(application, store),
  cancel_request_fee: (application, call) => isOpen(application) && owesFee(application, call),
  request_information: (application) => isOpen(application) && !!application.user_id,
  approve: isOpen,
  decline: (application) => isOpen(application) || application.status === Approved,
  // People are interrupted, and no lease has come of it yet. The home may be gone.
  move_in: (application, call) =>
    !!application.unit_id && (application.status === Approved || (application.status === Moved && !isOnLease(application, call))),
  archive: ({ status }) => !ApplicationStatusHelper.isDraft(status) && status !== Archived,
  unarchive: ({ status }) => status === Archived,
} satisfies Record<string, Test>;

export type Decision = keyof typeof decisions;

export const may = (decision: Decision, application: ApplicationRow, call: Call): boolean =>
  application.accountId === call.me.accountId && decisions[decision](application, call);

const rule = (decision: Decision) => (application: ApplicationRow, call: Call) => {
  // A step that the state rules out is hidden, while one that only the caller's permission rules
  // out is shown as forbidden.
  if (!may(decision, application, call)) return ActionRule.hide();
  return call.may('applications', 'edit') ? ActionRule.allow() : ActionRule.forbid(SubAdminPermissionError.NoAccessToResource);
};

export const withDecisions = extend(applications, {
  relations: {
    rules: {
      of: 'application_rules',
      attributes: {
        accept: rule('accept'),
        request_fee: rule('request_fee'),
        cancel_request_fee: rule('cancel_request_fee'),
        request_information: rule('request_information'),
        approve: rule('approve'),
        decline: rule('decline'),
        move_in: rule('move_in'),
        archive: rule('archive'),
        unarchive: rule('unarchive'),
      },
    },
  },
});

/** A colleague may have decided meanwhile. */
export function demand(decision: Decision, application: ApplicationRow, call: Call): void {
  // Permission to edit isn't tested here; the routes ask for it themselves.
  if (!may(decision, application, call))
    throw forbidden('This can’t be done with the application any more. Somebody has changed it meanwhile.');
}
