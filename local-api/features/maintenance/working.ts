import { EntityKind } from '@app/core/model/entity-kind';
import { UserRoleHelper } from '@app/core/user/user-role';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import type { SentAssignee } from '@app/features/maintenance/api/maintenance';
import { maintenanceStatusI18n } from '@app/features/maintenance/api/maintenance-labels';
import { MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import { closedStatuses } from '@app/features/maintenance/api/maintenance-permissions';
import { mayChangeStatus, mayMoveTo } from '@app/features/maintenance/api/maintenance-transitions';
import type { Call } from '../../core/call';
import { forbidden, invalid } from '../../core/errors';
import { fullName, userTable } from '../../core/user';
import { type ClientRow, clients } from '../contacts/clients';
import { inviteOnce } from '../contacts/connections';
import { remember } from '../timeline/history';
import { endApproval, pendingApprovalOf } from './approval-ending';
import { demandAssignable } from './default-assignees';
import { type RequestRow, proOf } from './requests';
import { settingsOf } from './settings';

/** A landlord who reviews what service pros have done resolves their requests alone. */
export const isReviewed = ({ me, store }: Call, { landlord_id }: RequestRow): boolean =>
  UserRoleHelper.isProfessionalRole(me.role) && settingsOf(store, landlord_id).should_be_reviewed;

/** Judged by the status that the request has by now, whatever the page of the user still shows. */
export function moveTo(call: Call, request: RequestRow, to: MaintenanceStatus): Partial<RequestRow> {
  const { accounts, author_id, landlord_id, status } = request;
  const { accountId, role } = call.me;
  const who = { role, isAuthor: author_id === accountId };
  if (UserRoleHelper.isTenantRole(role) && to === MaintenanceStatus.Canceled && !who.isAuthor) {
    throw forbidden('Only who has reported a request can cancel it.');
  }
  if (!mayChangeStatus(who, status) || !mayMoveTo(who, status, to)) {
    const [from, wanted] = [status, to].map((each) => maintenanceStatusI18n[each]);
    throw invalid({}, `The status of this request is “${from}” by now. You cannot change it to “${wanted}”.`);
  }
  if (landlord_id && !accounts.includes(landlord_id) && !closedStatuses.includes(to)) {
    throw invalid({}, 'The landlord has deleted this request, and would not hear of it. Please write to them.');
  }
  // Nobody needs quotes for what is done or given up.
  const approval = closedStatuses.includes(to) && pendingApprovalOf(call, request);
  if (approval) endApproval(call, approval);
  return { status: to, status_changed_at: call.now, ...(!closedStatuses.includes(to) && { is_given_up: false }) };
}

/** Gives it to somebody, or to nobody. */
export function assign(call: Call, request: RequestRow, sent: SentAssignee | null): Partial<RequestRow> {
  const { accountId } = call.me;
  const tell = (action: TimelineAction, text?: string) => remember(call, EntityKind.Workorder, request.id, action, { accountId, text });
  if (!sent) {
    if (request.assignee_id) tell(TimelineAction.Unassigned);
    tellFormer(call, request, 'taken back a request');
    return { assignee_id: null, assignee_type: null, is_assignee_shared: false, agreement: null };
  }
  const { item, type } = sent;
  const shared = sent.shared && type === AssigneeType.Professional;
  // Whoever has it may keep it, also after they have lost access.
  const isNew = request.assignee_id !== item.id || request.assignee_type !== type;
  if (isNew) {
    tellFormer(call, request, 'given a request to somebody else');
    const place = { property_id: request.property_id ?? 0, type, assignee_id: item.id };
    tell(TimelineAction.Assigned, demandAssignable(call, place, 'assignee.item.id').name);
  } else if (!shared) {
    const text = `You can't open "${request.title}" any more. Please ask them whether you should still come.`;
    tellFormer(call, request, 'stopped sharing a request with you', text);
  }
  if (shared && (isNew || !request.is_assignee_shared)) inviteOnce(call, reachable(call, item));
  return { assignee_id: item.id, assignee_type: type, is_assignee_shared: shared, is_given_up: false, ...(isNew && { agreement: null }) };
}

/** The service pro with whom the landlord who asks has shared it. */
const proAt = (request: RequestRow, { me, store }: Call): Partial<ClientRow> =>
  (request.landlord_id === me.accountId && store.find(clients, proOf(request))) || {};

const landlordName = ({ me, store }: Call): string => fullName(store.find(userTable, me.accountId)!);

/** Whoever had it would still drive there. */
function tellFormer(call: Call, request: RequestRow, what: string, text = `You needn't come about "${request.title}" any more.`): void {
  const { email } = proAt(request, call);
  if (!email || closedStatuses.includes(request.status)) return;
  call.mail({
    about: NotificationGroupKey.MaintenanceStatusChanges,
    to: email,
    subject: `${landlordName(call)} has ${what}`,
    text,
  });
}

/** A service pro without an account needn't come any more when the landlord has canceled it. All others hear of each status. */
export function tellAssignee(call: Call, request: RequestRow): void {
  const { accounts, title } = request;
  const { email, relation_id } = proAt(request, call);
  if (!email || (relation_id && accounts.includes(relation_id))) return;
  call.mail({
    to: email,
    subject: `${landlordName(call)} has canceled a request`,
    text: `Nothing needs to be done about "${title}" any more.`,
  });
}

/** Nothing is shared with a service pro who cannot be asked. */
function reachable(call: Call, { id, email }: SentAssignee['item']) {
  const client = call.row(clients, id);
  if (client.email) return client;
  if (!email) throw invalid({ 'assignee.item.email': 'Required field' });
  call.demand('contacts', 'edit');
  return call.store.change(clients, id, { email });
}
