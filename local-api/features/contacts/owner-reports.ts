/*
 * Stores which reports an owner may see and answers whether a given one is shared. An owner
 * without a row sees all of ownerReports; the routes and isSharedWith each fall back to that same
 * default, so it has to be changed in all of them together. A type outside ownerReports is never
 * shared.
 */
import { type OwnerReportsPermission, ownerReports } from '@app/features/contacts/owner/api/owner-reports-permission';
import { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { goesWith, routes, seeds, table } from '../../core/feature';
import { optional, yesNo } from '../../core/fields';
import type { Row, Rows } from '../../core/store';
import { clients } from './clients';

interface ReportsRow extends Row {
  readonly owner_id: number;
  readonly allowed: Readonly<OwnerReportsPermission>;
}

const permissions = table<ReportsRow>('owner_reports_permission');
export const reportsOfOwner = goesWith(clients, permissions, 'owner_id');

/**
 * Gives each report the same value, be it a permission or, for the body of a PUT, the rule that
 * checks a field.
 */
const forAll = <Value>(value: Value) =>
  Object.fromEntries(ownerReports.map((key) => [key, value])) as Record<(typeof ownerReports)[number], Value>;
const path = '/landlord/owners/:id/reports_permission';

const { Maintenance, PropertyExpense, PropertyOwnerStatement, RentRoll } = ReportType;

/** Grace Whitfield. */
export const sharedReportSeeds = seeds(permissions, () => [
  {
    id: 1,
    owner_id: 201,
    allowed: {
      ...forAll(false),
      [Maintenance]: true,
      [PropertyExpense]: true,
      [PropertyOwnerStatement]: true,
      [RentRoll]: true,
    },
  },
]);

/** Owners see all of them, until they are told otherwise. */
export const isSharedWith = (ownerId: number, type: ReportType, store: Pick<Rows, 'by'>): boolean =>
  ownerReports.some((key) => key === type && (store.by(permissions, 'owner_id', ownerId)[0]?.allowed ?? forAll(true))[key]);

/**
 * Undefined as long as nothing has been saved for this owner.
 */
const find = (call: Call) => call.store.by(permissions, 'owner_id', call.row(clients).id)[0];

export const reportRoutes = routes((api) => {
  api.get(path, { section: 'contacts' }, (call) => find(call)?.allowed ?? forAll(true));
  api.put(path, { section: 'contacts' }, (call) => {
    const known = find(call);
    // Later spreads win: values from the body replace the saved ones or the default. The first
    // change therefore stores a complete row.
    const allowed = { ...(known?.allowed ?? forAll(true)), ...call.body(forAll(optional(yesNo))) };
    if (known) call.store.change(permissions, known.id, { allowed });
    else call.store.add(permissions, { owner_id: call.row(clients).id, allowed });
    return allowed;
  });
});
