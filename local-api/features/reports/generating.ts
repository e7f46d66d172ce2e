import { UserClientRole } from '@app/core/user/user-role';
import { OperationType } from '@app/features/accounting/transaction/api/transaction-terms';
import { type ReportFilters, ReportGroupByType, type ReportOptions, type ReportValues } from '@app/features/reports/api/report-filters';
import type { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { choice, date, idOf, nullable, optional, record, recordOf, whole, yesNo } from '../../core/fields';
import { accounts } from '../accounting/accounts';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { belongsTo, ownerships } from '../properties/ownership';
import { properties, unitsOf } from '../properties/properties';
import { type GeneratedReport, type GeneratedRow, generatedReport } from './generated.part';
import { reportInfo } from './report-kinds';

const contact = optional(nullable(idOf('userClient')));
const account = optional(nullable(whole(1, Infinity)));

/** Whatever a form may send of any kind. */
export const valueFields = {
  date: optional(record({ gte: date, lte: date })),
  active_leases: optional(yesNo),
  accounting_type: optional(choice(Object.values(OperationType))),
  property_id: optional(nullable(idOf('property'))),
  unit_id: optional(nullable(idOf('units'))),
  owner_id: contact,
  provider_id: contact,
  tenant_id: contact,
  category_id: account,
  sub_category_id: account,
  optional_columns: optional(recordOf(yesNo)),
  group_by: optional(yesNo),
  group_by_type: optional(nullable(choice(Object.values(ReportGroupByType)))),
};

export function findReport({ registry }: Pick<Call, 'registry'>, type: string): GeneratedReport {
  const found = registry.of(generatedReport).find((kind) => kind.type === type);
  if (!found) throw notFound();
  return found.report;
}

/** Rows that fit the form. What names a property, a contact or an account means the same in every report. */
export function chosenRows(report: GeneratedReport, values: ReportValues, call: Call): readonly GeneratedRow[] {
  const { category_id, owner_id, property_id, provider_id, sub_category_id, tenant_id, unit_id } = values;
  const isOwned = (id: number | null) => belongsTo(call.store.by(ownerships, 'property_id', id ?? 0)[0], owner_id!);
  return report.rows(values, call).filter((row) => {
    if (property_id && row.property_id !== property_id) return false;
    if (unit_id && row.unit_id !== unit_id) return false;
    if (owner_id && !isOwned(row.property_id)) return false;
    if ([provider_id, tenant_id].some((id) => id && !row.client_ids.includes(id))) return false;
    if (sub_category_id) return row.account_id === sub_category_id;
    return !category_id || row.account_id === category_id || call.store.find(accounts, row.account_id)?.parent_id === category_id;
  });
}

const toOptions = (rows: readonly { id: number }[], nameIn: (row: never) => string): { key: number; value: string }[] =>
  rows.map((row) => ({ key: row.id, value: nameIn(row as never) })).sort((one, other) => one.value.localeCompare(other.value));

/** What can be chosen, as far as it fits what is chosen already. */
function optionsFor(report: GeneratedReport, values: ReportValues, call: Call): ReportOptions {
  const has = (key: keyof ReportValues) => report.values.includes(key);
  const ofRole = (role: UserClientRole) => call.rows(clients).filter((client) => client.role === role);
  const { owner_id, property_id } = values;
  const ownershipOf = (id: number) => call.store.by(ownerships, 'property_id', id)[0];
  const options: ReportOptions = {};
  if (has('property_id')) {
    const found = call.rows(properties).filter(({ id }) => !owner_id || belongsTo(ownershipOf(id), owner_id));
    options.properties = toOptions(found, ({ name }: { name: string }) => name);
  }
  if (has('unit_id')) options.units = property_id ? toOptions(unitsOf(property_id, call), ({ name }: { name: string }) => name) : [];
  if (has('owner_id')) {
    const owners = ofRole(UserClientRole.Owner).filter(({ id }) => !property_id || belongsTo(ownershipOf(property_id), id));
    options.owners = toOptions(owners, nameOf);
  }
  if (has('tenant_id')) options.tenants = toOptions(ofRole(UserClientRole.Tenant), nameOf);
  if (has('provider_id')) options.providers = toOptions(ofRole(UserClientRole.Professional), nameOf);
  if (has('category_id')) {
    const rows = chosenRows(report, { ...values, category_id: null, sub_category_id: null }, call);
    const used = [...new Set(rows.map(({ account_id }) => account_id))].flatMap((id) => call.store.find(accounts, id) ?? []);
    const main = new Set(used.map(({ id, parent_id }) => parent_id ?? id));
    const named = ({ name }: { name: string }) => name;
    options.categories = toOptions(
      [...main].flatMap((id) => call.store.find(accounts, id) ?? []),
      named,
    );
    options.sub_categories = toOptions(
      used.filter(({ parent_id }) => parent_id && parent_id === values.category_id),
      named,
    );
  }
  return options;
}

/** For whoever hasn't chosen anything yet: all that there is. */
function defaultsOf(report: GeneratedReport, call: Call): ReportValues {
  const has = (key: keyof ReportValues) => report.values.includes(key);
  const days = report.rows({}, call).flatMap((row) => row.date ?? []);
  const [first, last] = [[...days, call.today].sort()[0]!, [...days, call.today].sort().at(-1)!];
  const columns = Object.entries(report.optional ?? {}).filter(([, column]) => column);
  return {
    ...(has('date') && { date: { gte: first, lte: last } }),
    ...(has('active_leases') && { active_leases: true }),
    ...(has('accounting_type') && { accounting_type: OperationType.Accrual }),
    optional_columns: Object.fromEntries(columns.map(([key]) => [key, USUAL.includes(key)])),
    group_by: false,
    group_by_type: null,
  };
}

/** Of the optional columns, those that most people want. */
const USUAL: readonly string[] = ['details', 'payer_payee'];

export const eachOf = (row: GeneratedRow, each: GeneratedReport['each']): number | null | undefined =>
  each === 'property_id' ? row.property_id : row.client_ids[0];

export function filtersOf(type: ReportType, values: ReportValues | undefined, call: Call): ReportFilters {
  const report = findReport(call, type);
  const filters = values ?? defaultsOf(report, call);
  const rows = chosenRows(report, filters, call);
  return {
    filters,
    options: optionsFor(report, filters, call),
    is_generate_enabled: rows.length > 0,
    can_generate_in_one_file: !!report.each && new Set(rows.map((row) => eachOf(row, report.each))).size > 1,
    report: reportInfo(call, type),
  };
}
