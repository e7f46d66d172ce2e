/*
 * Answers the staff's statistics routes on maintenance requests: how many came in over time, and
 * how they split by status, priority, assignee, conversation, category, approval and attached
 * parts. Two countables, one over requests and one over the transactions tied to them, say which
 * rows count and which date they count under. The helpers from counting take a countable together
 * with the call, and most handlers add just a function that turns a row into one of a fixed list
 * of names. Nothing is written here; the figures are worked out from the store on each call.
 */
import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { MaintenanceApprovalStatus, MaintenanceStatus, Priority } from '@app/features/maintenance/api/maintenance-terms';
import { UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { userTable } from '../../core/user';
import { accounts } from '../accounting/accounts';
import type { TransactionRow } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { chainOf } from '../maintenance/categories';
import { approvals, requestMaterials } from '../maintenance/request-parts';
import { type RequestRow, requestFiles, requests } from '../maintenance/requests';
import { threads } from '../messenger/threads';
import { type Countable, countBy, countOverTime, findCounted } from './counting';

const access = { staff: StatisticsPermission };

const counted: Countable<RequestRow> = {
  table: requests,
  when: ({ created_at }) => created_at,
  accountId: ({ author_id }) => author_id,
  // The query holds text while the status is compared after String(), so "2" matches a status of
  // 2. A missing, empty or "all" status lets each request through.
  where: ({ status }, { query }) => ['', 'all', String(status)].includes(String(query['status'] ?? '')),
  asks: ['status'],
};

/** What requests have cost, or have brought in. */
const countedInvoices: Countable<TransactionRow> = {
  table: transactions,
  when: ({ date }) => date,
  accountId: ({ accountId }) => accountId,
  // An invoice is judged by its request: one without a request, or whose request is no longer
  // found, is left out, and the status filter applies to the request. The date, however, is the
  // invoice's own, so an old request can still show up through a recent invoice.
  where: ({ request_id }, call) => {
    const request = call.store.find(requests, request_id);
    return !!request && counted.where!(request, call);
  },
  asks: counted.asks,
};

const invoiceKinds: Record<TransactionAccountType, string> = {
  [TransactionAccountType.Income]: 'income',
  [TransactionAccountType.Expense]: 'expense',
  [TransactionAccountType.Liability]: 'liability',
};

/**
 * An author who is not found gives an undefined role, which goes to the role helper as it is.
 */
const isByLandlord = ({ author_id }: RequestRow, { store }: Call): boolean =>
  UserRoleHelper.isLandlordStackRole(store.find(userTable, author_id)?.role);

/**
 * A numeric TypeScript enum also lists its names among its values: { A: 1 } yields "A" and 1 at
 * run time. Keeping the numbers alone gives ["1"], in the same text form that the handlers make
 * with String().
 */
const numbersIn = (terms: object): string[] =>
  Object.values(terms)
    .filter((value) => typeof value === 'number')
    .map(String);

/** Of each kind, how many requests have it. */
const split = (names: readonly [string, string], has: (request: RequestRow, call: Call) => boolean) => (call: Call) =>
  countBy(call, counted, names, (request) => (has(request, call) ? names[0] : names[1]));

/**
 * Kinds of assignee that are absent here, and requests without one, fall through to "unassigned"
 * in the assignees route.
 */
const partners: Partial<Record<AssigneeType, string>> = { [AssigneeType.Professional]: 'professional', [AssigneeType.Landlord]: 'team' };

/**
 * Keyed by category id. A request adds one to each of the first two categories of its chain, so
 * with A, B, C it counts under A and B but not C. The counts therefore overlap and don't add up to
 * the number of requests.
 */
function byCategory(call: Call) {
  const found: Record<string, { name: string; count: number; parent_id: number | null }> = {};
  for (const { row } of findCounted(call, counted)) {
    // The deeper levels tell little to somebody who looks at thousands.
    for (const { id, name, parent_id } of chainOf(call.store, row.category_id).slice(0, 2)) {
      found[id] = { name, parent_id, count: (found[id]?.count ?? 0) + 1 };
    }
  }
  return found;
}

function byApproval(call: Call) {
  // Each request gives exactly one entry, its last approval or null, so the length of the list is
  // the number of requests. With five requests of which three have approvals, sent is 3 and not
  // sent is 2. Earlier approvals of the same request are ignored.
  const found = findCounted(call, counted).flatMap(({ row }) => call.store.by(approvals, 'request_id', row.id).at(-1) ?? null);
  const count = (status: MaintenanceApprovalStatus) => found.filter((approval) => approval?.status === status).length;
  const sent = found.filter(Boolean).length;
  return {
    not_send_for_approval: found.length - sent,
    send_for_approval: sent,
    statuses: {
      pending: count(MaintenanceApprovalStatus.Pending),
      approved: count(MaintenanceApprovalStatus.Approved),
      declined: count(MaintenanceApprovalStatus.Declined),
      canceled: count(MaintenanceApprovalStatus.Canceled),
    },
  };
}

/** Who talks about a request, besides its landlord. */
function participantsOf(request: RequestRow, { store }: Call): string | undefined {
  // Just the first thread of a request is looked at; without a thread there is no answer at all,
  // which differs from "landlord", a thread without tenant or professional.
  const thread = store.by(threads, 'request_id', request.id)[0];
  if (!thread) return undefined;
  const roles = new Set(thread.people.map((id) => store.find(userTable, id)?.role));
  // The role checks are handed over as bare functions and called without their class, so they must
  // not rely on "this".
  const isIn = (has: (role?: string) => boolean) => [...roles].some((role) => has(role));
  const [tenant, professional] = [isIn(UserRoleHelper.isTenantRole), isIn(UserRoleHelper.isProfessionalRole)];
  if (tenant && professional) return 'all';
  return tenant ? 'landlord_tenant' : professional ? 'landlord_professional' : 'landlord';
}

export const maintenanceStatisticRoutes = routes((api) => {
  const base = '/admin/stats/workorders';
  // The second test is the negation of the first, so a request belongs to exactly one of the two
  // lines.
  api.get('/admin/stats/activity/workorders', access, (call) => ({
    data: countOverTime(call, counted, [
      { label: 'Landlords', of: (request) => isByLandlord(request, call) },
      { label: 'Others', of: (request) => !isByLandlord(request, call) },
    ]),
  }));
  api.get(`${base}/statuses`, access, (call) => countBy(call, counted, numbersIn(MaintenanceStatus), ({ status }) => String(status)));
  api.get(`${base}/priorities`, access, (call) => countBy(call, counted, numbersIn(Priority), ({ priority }) => String(priority)));
  api.get(`${base}/assignees`, access, (call) =>
    countBy(call, counted, ['professional', 'team', 'unassigned'], ({ assignee_type }) => partners[assignee_type!] ?? 'unassigned'),
  );
  api.get(`${base}/communication`, access, (call) =>
    countBy(call, counted, ['landlord', 'landlord_tenant', 'landlord_professional', 'all'], (request) => participantsOf(request, call)),
  );
  api.get(`${base}/categories`, access, byCategory);
  api.get(`${base}/approvals`, access, byApproval);
  // Counts transactions by the type of their account, not by amount. The account has to exist,
  // since its type is read without a check.
  api.get(`${base}/transactions`, access, (call) =>
    countBy(
      call,
      countedInvoices,
      Object.values(invoiceKinds),
      ({ account_id }) => invoiceKinds[call.store.find(accounts, account_id)!.type],
    ),
  );
  api.get(
    `${base}/property`,
    access,
    split(['with_property', 'without_property'], ({ property_id }) => !!property_id),
  );
  api.get(
    `${base}/recurring`,
    access,
    split(['recurring', 'single'], ({ recurring_id }) => !!recurring_id),
  );
  api.get(
    `${base}/equipments`,
    access,
    split(['with_equipment', 'without_equipment'], ({ equipment_ids }) => !!equipment_ids?.length),
  );
  api.get(
    `${base}/materials`,
    access,
    split(['with_materials', 'without_materials'], ({ id }, { store }) => store.by(requestMaterials, 'request_id', id).length > 0),
  );
  // Either of the two upload fields is enough to count as having files.
  api.get(
    `${base}/files`,
    access,
    split(['with_files', 'without_files'], ({ id }, call) =>
      ['files', 'video'].some((name) => requestFiles.find(call, id, name).length > 0),
    ),
  );
});
