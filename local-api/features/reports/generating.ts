/*
 * Turns what a report form sends into the rows that fit it, and into the form's next state.
 * Submitted values are read through the field kinds, findReport settles whether the asker may have
 * the report, rowsOf gathers rows through one or more calls, and narrow drops those that don't
 * fit. A row gathered through another call carries it as seenBy, so later steps can look up names
 * with the right rights. filtersOf adds defaults for a new form and builds the option lists from
 * the rows before narrowing, while chosenRows gives the narrowed rows alone.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { OperationType } from '@app/features/accounting/transaction/api/transaction-terms';
import {
  type ReportChoice,
  type ReportFilters,
  ReportGroupByType,
  type ReportOptions,
  type ReportValues,
} from '@app/features/reports/api/report-filters';
import type { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { forbidden, notFound } from '../../core/errors';
import { choice, date, idOf, type Kind, maybe, optional, record, recordOf, text, whole, yesNo } from '../../core/fields';
import { accounts } from '../accounting/accounts';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { isRunning } from '../leases/lease-status';
import { leases, leasesOfContact } from '../leases/leases';
import { tenantsOf } from '../leases/tenants';
import { belongsTo, ownerships } from '../properties/ownership';
import { properties, unitsOf } from '../properties/properties';
import { type GeneratedReport, type GeneratedRow, generatedReport } from './generated.part';
import { isOffered, reportInfo } from './report-kinds';
import { eyesFor, isOwner, managersOf } from './shared';

/** Of what whoever asks may see, or a manager of theirs. */
const idFor = (type: string): Kind<number> => {
  const own = idOf(type);
  return {
    // The id is tried against the managers' calls with a throwaway errors object, so a failed try
    // leaves no trace in the real one. The first call that reads it without an error does the
    // final read. If none does, the asker's own call reads it, and that read reports the error to
    // the form.
    read(sent, place) {
      const call = managersOf(place.call).find((each) => {
        const errors = {};
        own.read(sent, { ...place, call: each, errors });
        return !Object.keys(errors).length;
      });
      return own.read(sent, { ...place, call: call ?? place.call });
    },
  };
};

const id = (type: string) => maybe(idFor(type));
const contact = id('userClient');
/**
 * Checked as a whole number from 1 up, but not looked up here. An id that no account has simply
 * matches no row in narrow.
 */
const account = maybe(whole(1, Infinity));
/** Those of a kind's own choices: any other finds nothing. */
const chosen = maybe(text(100));

/** Whatever a form may send of any kind. */
export const valueFields = {
  date: optional(record({ gte: date, lte: date })),
  active_leases: optional(yesNo),
  accounting_type: optional(choice(Object.values(OperationType))),
  property_id: id('property'),
  unit_id: id('units'),
  owner_id: contact,
  provider_id: contact,
  tenant_id: contact,
  lease_id: id('leases'),
  category_id: account,
  sub_category_id: account,
  role: chosen,
  listing_id: chosen,
  professional_id: chosen,
  priority: chosen,
  status: chosen,
  include_hidden_invoices: optional(yesNo),
  schedule_e: optional(yesNo),
  optional_columns: optional(recordOf(yesNo)),
  group_by: optional(yesNo),
  group_by_type: maybe(choice(Object.values(ReportGroupByType))),
};

/**
 * An unknown type fails as not found before the question of permission comes up, and a known type
 * that isn't offered to this call fails as forbidden. Both throw, so callers can use the result
 * without a check.
 */
export function findReport(call: Call, type: string): GeneratedReport {
  const found = call.registry.of(generatedReport).find((kind) => kind.type === type);
  if (!found) throw notFound();
  if (!isOffered(found.type, call)) throw forbidden();
  return found.report;
}

/** All that there are in the chosen time, each with the call that knows its names. */
function rowsOf(type: ReportType, values: ReportValues, call: Call): readonly GeneratedRow[] {
  const report = findReport(call, type);
  return eyesFor(type, call, report).flatMap(({ call: seenBy, isShown }) => {
    // Rows seen through the asker's own call are kept as they are. Those seen through another call
    // are first cut down to what isShown lets through, then copied with seenBy set, which leaves
    // the report's own row objects unchanged.
    const rows = report.rows(values, seenBy);
    return seenBy === call ? rows : rows.filter((row) => isShown(row.property_id, row)).map((row) => ({ ...row, seenBy }));
  });
}

/** Those that fit the form. What names a property, a contact or an account means the same in every report. */
function narrow(report: GeneratedReport, values: ReportValues, rows: readonly GeneratedRow[], call: Call): readonly GeneratedRow[] {
  const { store } = call;
  const own = report.choices ?? {};
  const { active_leases, lease_id, owner_id, property_id, provider_id, sub_category_id, tenant_id, unit_id } = values;
  // A report with its own category_id choice gives that value its own meaning, so it must not be
  // compared with account ids as well. The report's fits function judges it instead.
  const category_id = own.category_id ? undefined : values.category_id;
  // Call this only once owner_id is known to be set, as the filter below does; the assertion on it
  // relies on that.
  const isOwned = (propertyId: number | null) => belongsTo(store.by(ownerships, 'property_id', propertyId ?? 0)[0], owner_id!);
  // Builds one test for each of the report's own choices that has a value, and leaves out empty
  // ones. The test gets the call that saw the row, since the asker's own may not see the same
  // records.
  const choices = Object.entries(own).flatMap(([key, { fits }]) => {
    const asked = values[key as ReportChoice];
    return asked ? [(row: GeneratedRow) => fits(row, String(asked), row.seenBy ?? call)] : [];
  });
  return rows.filter((row) => {
    if (property_id && row.property_id !== property_id) return false;
    if (unit_id && row.unit_id !== unit_id) return false;
    if (owner_id && !isOwned(row.property_id)) return false;
    if (lease_id && row.lease_id !== lease_id) return false;
    // Rows without a lease stay in even when active leases alone are asked for. Those with one
    // need it to be in the store.
    if (active_leases && row.lease_id && !isRunning(store.find(leases, row.lease_id)!, call)) return false;
    // Provider and tenant are both looked for in the same client_ids, so with both chosen a row
    // must name both.
    if ([provider_id, tenant_id].some((client) => client && !row.client_ids.includes(client))) return false;
    if (!choices.every((fits) => fits(row))) return false;
    // A sub-category decides alone and the main category is then not looked at. With category 5
    // and sub-category 12, a row on account 5 is dropped and one on 12 stays.
    if (sub_category_id) return row.account_id === sub_category_id;
    // A main category takes rows on the account itself and on accounts directly below it. With
    // category 5, a row on account 12 fits if the parent of 12 is 5.
    return !category_id || row.account_id === category_id || store.find(accounts, row.account_id)?.parent_id === category_id;
  });
}

/**
 * Takes the values as sent and fills in no defaults, unlike filtersOf with isNew.
 */
export const chosenRows = (type: ReportType, values: ReportValues, call: Call): readonly GeneratedRow[] =>
  narrow(findReport(call, type), values, rowsOf(type, values, call), call);

const toOptions = <Row extends { id: number }>(rows: readonly Row[], nameIn: (row: Row) => string): { key: number; value: string }[] =>
  rows.map((row) => ({ key: row.id, value: nameIn(row) })).sort((one, other) => one.value.localeCompare(other.value));

/**
 * Stands in for a missing name, because the sort in toOptions needs a string to compare.
 */
const nameIn = ({ name }: { name: string | null }): string => name ?? '';

/** What can be chosen, as far as it fits what is chosen already. */
function optionsFor(type: ReportType, values: ReportValues, rows: readonly GeneratedRow[], call: Call): ReportOptions {
  const report = findReport(call, type);
  const { store } = call;
  // False for a value that the report handles with a choice of its own; the loop at the end fills
  // in those lists.
  const has = (key: keyof ReportValues) => report.values.includes(key) && !report.choices?.[key as ReportChoice];
  const eyes = eyesFor(type, call, report);
  const { owner_id, property_id, tenant_id, unit_id } = values;
  const ownershipOf = (propertyId: number) => store.by(ownerships, 'property_id', propertyId)[0];
  const homes = eyes.flatMap((each) => each.call.rows(properties).filter(({ id: propertyId }) => each.isShown(propertyId)));
  const leasesAt = (propertyId: number) =>
    store.by(leases, 'property_id', propertyId).filter((lease) => !unit_id || lease.unit_id === unit_id);
  // Owners know the people of their own properties alone.
  const named = isOwner(call) ? new Set(rows.flatMap(({ client_ids }) => client_ids)) : undefined;
  // For an owner the people are limited to those named in the rows passed in. For others named is
  // undefined and the role alone decides.
  const ofRole = (role: UserClientRole) =>
    eyes.flatMap((each) => each.call.rows(clients).filter((client) => client.role === role && (!named || named.has(client.id))));

  const options: ReportOptions = {};
  if (has('property_id')) {
    options.properties = toOptions(
      homes.filter((home) => !owner_id || belongsTo(ownershipOf(home.id), owner_id)),
      nameIn,
    );
  }
  // Units are listed once a property is chosen, and then only if it is among the homes that may be
  // seen. Otherwise the list is empty.
  if (has('unit_id')) options.units = homes.some((home) => home.id === property_id) ? toOptions(unitsOf(property_id!, call), nameIn) : [];
  if (has('owner_id') && !isOwner(call)) {
    const owners = ofRole(UserClientRole.Owner).filter((owner) => !property_id || belongsTo(ownershipOf(property_id), owner.id));
    options.owners = toOptions(owners, nameOf);
  }
  if (has('tenant_id')) {
    // Undefined means no property is chosen, so no tenant is left out. An empty set means the
    // property has no fitting lease, so none is listed.
    const living = property_id ? new Set(leasesAt(property_id).flatMap((lease) => tenantsOf(lease, store))) : undefined;
    options.tenants = toOptions(
      ofRole(UserClientRole.Tenant).filter((tenant) => !living || living.has(tenant.id)),
      nameOf,
    );
  }
  if (has('lease_id')) {
    // Without a chosen tenant the list of leases stays empty, even if a property is chosen.
    const found = tenant_id ? leasesOfContact(tenant_id, store) : [];
    options.leases = toOptions(
      found.filter((lease) => !property_id || lease.property_id === property_id),
      nameIn,
    );
  }
  if (has('provider_id')) options.providers = toOptions(ofRole(UserClientRole.Professional), nameOf);
  if (has('category_id')) {
    // Both category values are cleared first. Otherwise choosing one category would remove its
    // siblings from the list and the choice couldn't be changed. The other filters still apply.
    const fitting = narrow(report, { ...values, category_id: null, sub_category_id: null }, rows, call);
    const used = [...new Set(fitting.map(({ account_id }) => account_id))].flatMap((accountId) => store.find(accounts, accountId) ?? []);
    // An account below another counts as its parent. Rows on account 12 with parent 5 and rows on
    // account 5 together give the single main category 5.
    const main = new Set(used.map(({ id: accountId, parent_id }) => parent_id ?? accountId));
    options.categories = toOptions(
      [...main].flatMap((accountId) => store.find(accounts, accountId) ?? []),
      nameIn,
    );
    // The check that parent_id is set matters when no category is chosen: null would otherwise
    // equal null and main accounts would be listed as sub-categories.
    options.sub_categories = toOptions(
      used.filter(({ parent_id }) => parent_id && parent_id === values.category_id),
      nameIn,
    );
  }
  for (const { as, options: list } of Object.values(report.choices ?? {})) options[as] = eyes.flatMap((each) => list(each.call));
  return options;
}

/** For whoever hasn't chosen anything yet: all that there is. */
function defaultsOf(report: GeneratedReport, rows: readonly GeneratedRow[], call: Call): ReportValues {
  const has = (key: keyof ReportValues) => report.values.includes(key);
  const days = has('date') ? rows.flatMap((row) => row.date ?? []) : [];
  // Starting from today keeps today inside the range. With rows on the 3rd and the 10th and today
  // the 7th, it runs from the 3rd to the 10th; without dated rows, both ends are today.
  const first = days.reduce((least, day) => (day < least ? day : least), call.today);
  const last = days.reduce((most, day) => (day > most ? day : most), call.today);
  // Each remaining column gets an explicit true or false. A combined report starts with all of
  // them off, others with just the usual ones on.
  const columns = Object.entries(report.optional ?? {}).filter(([, column]) => column);
  return {
    ...(has('date') && { date: { gte: first, lte: last } }),
    // Money of a lease that has ended was money too.
    ...(has('active_leases') && { active_leases: !has('date') }),
    ...(has('accounting_type') && { accounting_type: OperationType.Accrual }),
    ...(has('include_hidden_invoices') && { include_hidden_invoices: true }),
    ...(has('schedule_e') && { schedule_e: false }),
    optional_columns: Object.fromEntries(columns.map(([key]) => [key, !report.isCombined && USUAL.includes(key)])),
    group_by: false,
    group_by_type: null,
  };
}

/** Of the optional columns, those that most people want. */
const USUAL: readonly string[] = ['details', 'payer_payee', 'email', 'phone_number'];

/**
 * What a report can be split by: the property, or else the first client. Rows without either share
 * one empty value, and filtersOf needs more than one distinct value to offer a single file.
 */
export const eachOf = (row: GeneratedRow, each: GeneratedReport['each']): number | null | undefined =>
  each === 'property_id' ? row.property_id : row.client_ids[0];

/** With `isNew`, whatever wasn't chosen is as usual. */
export function filtersOf(type: ReportType, values: ReportValues, call: Call, isNew = false): ReportFilters {
  const report = findReport(call, type);
  // The defaults take their dates from these rows, so they must be gathered before the filters
  // exist. The name hides the imported field kind whole inside this function.
  const whole = isNew ? rowsOf(type, {}, call) : [];
  // Sent values win over defaults, and a key sent as null replaces its default too.
  const filters = isNew ? { ...defaultsOf(report, whole, call), ...values } : values;
  // The usual ones leave out nothing.
  const all = isNew && !Object.keys(values).length ? whole : rowsOf(type, filters, call);
  // Narrowed rows decide whether there is anything to generate. The option lists get the wider
  // set, as they apply the choices themselves where needed.
  const rows = narrow(report, filters, all, call);
  return {
    filters,
    options: optionsFor(type, filters, all, call),
    is_generate_enabled: rows.length > 0,
    can_generate_in_one_file: !!report.each && new Set(rows.map((row) => eachOf(row, report.each))).size > 1,
    report: reportInfo(call, type),
  };
}
