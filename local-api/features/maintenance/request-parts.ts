import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import type {
  AssigneeItemRecord,
  MaintenanceApprovalBidRecord,
  MaintenanceApprovalRecord,
  MaintenanceAssigneeRecord,
  MaintenanceContactRecord,
  MaintenanceMaterialRecord,
} from '@app/features/maintenance/api/maintenance';
import { type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { type RowOf, goesWith, resource, staysWithout, table } from '../../core/feature';
import type { Row, Rows, Table } from '../../core/store';
import { type User, fullName, userTable } from '../../core/user';
import { type ClientRow, clientFiles, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { areConnected } from '../contacts/connected';
import { fileKeepers } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { provettaOf } from '../contacts/real-users';
import { shownVerification } from '../verification/records';
import { threadOf, threads } from '../messenger/threads';
import { reachOf } from './settings';

/** What belongs to a request is found through it: whoever sees the request sees this much. */
const visible = () => true;
/** `requests`, which need these parts themselves. */
const requests: Table = { type: 'maintenance_request' };

export interface RequestTenantRow extends RowOf<MaintenanceContactRecord> {
  readonly request_id: number;
  readonly contact_id: number;
}

/** A landlord's contact, as others on the request know them. */
function closedContact(client: ClientRow, call: Call): object | null {
  const reach = client.accountId === call.me.accountId ? undefined : reachOf(client, call);
  return reach ? { ...noReach, ...reach, name: nameOf(client), status: client.status, relation_id: null } : null;
}

const noReach = { email_2: null, phone_2: null, phone_3: null };

export const requestTenants = resource<RequestTenantRow, MaintenanceContactRecord>({
  type: 'maintenance_request_contact',
  visible,
  hidden: { request_id: true, contact_id: true },
  relations: { user_client: { of: 'userClient', one: 'contact_id', closed: closedContact } },
});
export const tenantsOfRequest = goesWith(requests, requestTenants, 'request_id');
export const requestsOfTenant = goesWith(clients, requestTenants, 'contact_id');

export interface RequestMaterialRow extends RowOf<MaintenanceMaterialRecord> {
  readonly request_id: number;
}

export const requestMaterials = resource<RequestMaterialRow, MaintenanceMaterialRecord>({
  type: 'maintenance_request_material',
  visible,
  hidden: { request_id: true },
});
export const materialsOfRequest = goesWith(requests, requestMaterials, 'request_id');

export interface ApprovalRow extends RowOf<MaintenanceApprovalRecord> {
  readonly request_id: number;
  /** A contact of the landlord. */
  readonly owner_id: number;
  readonly approved_bid_id: number | null;
}

/** What the work may cost is between the landlord and the owners, as far as they see the request. */
const isForOwners = ({ owner_id, request_id }: ApprovalRow, call: Call): boolean => {
  const { me, registry, store } = call;
  const isTheirs = UserRoleHelper.isOwnerRole(me.role) || store.find(clients, owner_id)?.accountId === me.accountId;
  return isTheirs && !!call.seen(registry.byType(requests.type)!, request_id);
};

/** Owners find themselves, and the landlord's own people know them by name, whatever else they may see of contacts. */
export const closedOwner = (owner: ClientRow, { me }: Call): object | null =>
  [owner.accountId, owner.relation_id].includes(me.accountId)
    ? { ...noReach, name: nameOf(owner), email: null, phone: null, status: null, relation_id: null }
    : null;

/** How to reach somebody is for those who are connected. */
export function closedUser(user: User, call: Call) {
  const isKnown = areConnected(call, call.me.accountId, user.accountId);
  return { name: fullName(user), email: isKnown ? user.email : null, phone: isKnown ? user.phone : null };
}

export const approvals = resource<ApprovalRow, MaintenanceApprovalRecord>({
  type: 'maintenance_request_approval',
  visible: isForOwners,
  hidden: { request_id: true, owner_id: true, approved_bid_id: true },
  relations: {
    owner: { of: 'userClient', one: 'owner_id', closed: closedOwner },
    author: {
      of: 'user',
      found: ({ owner_id }, { store }) => store.find(userTable, store.find(clients, owner_id)?.accountId),
      closed: closedUser,
    },
    bids: { of: 'maintenance_request_approval_bid', by: 'approval_id' },
    approved_bid: { of: 'maintenance_request_approval_bid', one: 'approved_bid_id' },
  },
});

export interface ApprovalBidRow extends RowOf<MaintenanceApprovalBidRecord> {
  readonly approval_id: number;
}

export const approvalBidFiles = rowFiles('maintenance_request_approval_bid');

export const approvalBids = resource<ApprovalBidRow, MaintenanceApprovalBidRecord>({
  type: 'maintenance_request_approval_bid',
  visible: ({ approval_id }, call) => !!call.seen(approvals, approval_id),
  hidden: { approval_id: true },
  relations: { file: { of: 'file', made: (bid, call) => approvalBidFiles.many('file').made(bid, call)[0] ?? null } },
});
export const filesOfApprovalBids = fileKeepers(approvalBids, (_bid, call) => call.demand('workorders', 'edit'));
export const bidsOfApproval = goesWith(approvals, approvalBids, 'approval_id');
export const approvalOfRequest = goesWith(requests, approvals, 'request_id');
export const approvalsOfOwner = goesWith(clients, approvals, 'owner_id');

/** What a landlord says of the service pro who has done the work. */
export interface RequestReviewRow extends Row {
  /** None for work from before there were requests, or once both sides have deleted it. */
  readonly request_id: number | null;
  /** In the landlord's address book, as long as they stand there. */
  readonly professional_id: number | null;
  /** The accounts of both. Earlier reviews name the contact alone. */
  readonly reviewer_id?: number;
  readonly reviewee_id?: number;
  readonly rate: number;
  readonly text: string;
  readonly created_at: string;
  /** Staff have read it: everybody may. */
  readonly is_published?: boolean;
  /** Or else why nobody shall. */
  readonly decline_reason?: string;
}

export const requestReviews = table<RequestReviewRow>('maintenance_request_review');
export const reviewsWithoutRequest = staysWithout(requests, requestReviews, 'request_id');
export const reviewsWithoutContact = staysWithout(clients, requestReviews, 'professional_id');

/** Whoever has written it, and whom it is about: also when they have parted since. */
export function sidesOf({ professional_id, reviewee_id, reviewer_id }: RequestReviewRow, store: Rows) {
  const contact = store.find(clients, professional_id);
  return { reviewerId: reviewer_id ?? contact?.accountId, revieweeId: reviewee_id ?? contact?.relation_id };
}

export interface AssigneeRow extends RowOf<MaintenanceAssigneeRecord> {
  /** A user of the landlord's team, or a contact. */
  readonly item_id: number;
}

/** Records that exist only in answers: the request itself holds who does the work. */
export const assignees = resource<AssigneeRow, MaintenanceAssigneeRecord>({
  type: 'assignee',
  visible,
  hidden: { item_id: true },
  relations: { item: { of: 'assignee_item', found: assigneeItem } },
});

interface AssigneeItemRow extends RowOf<AssigneeItemRecord> {
  /** The account of a connected service pro. */
  readonly user_id: number | null;
}

export function assigneeItem({ type, item_id }: AssigneeRow, call: Call): AssigneeItemRow | null {
  const { me, store } = call;
  if (type === AssigneeType.Landlord) {
    const user = store.find(userTable, item_id);
    if (!user) return null;
    const reach = user.accountId === me.accountId ? { email: user.email, phone: user.phone } : { email: null, phone: null };
    return { id: user.id, name: fullName(user), role: user.role as UserRole, ...reach, category: null, status: null, user_id: null };
  }
  const client = store.find(clients, item_id);
  const isOwn = client?.accountId === me.accountId;
  if (!client || (isOwn && !call.sees(clients, client))) return null;
  const { id, role, email, phone, category = null, status, relation_id } = client;
  const reach = isOwn ? { email, phone } : reachOf(client, call);
  return reach ? { id, name: nameOf(client), role, ...reach, category, status, user_id: relation_id } : null;
}

export const assigneeItems = resource<AssigneeItemRow, AssigneeItemRecord>({
  type: 'assignee_item',
  visible,
  hidden: { user_id: true },
  relations: {
    // Users have no pictures yet.
    avatar: { of: 'avatar', made: (item, call) => (item.status === null ? null : clientFiles.one('avatar').made(item, call)) },
    thread: {
      of: 'thread',
      made: ({ user_id }, call) => {
        const thread = user_id && threadOf(call, call.me.accountId, user_id);
        return thread && call.sees(threads, thread) ? { id: thread.id } : null;
      },
    },
    verification: {
      of: 'verification',
      made: ({ user_id }, call) => shownVerification(call, call.store.find(userTable, user_id)),
    },
    provetta: { of: 'provetta', found: ({ user_id }, call) => provettaOf(user_id, call) },
  },
});
