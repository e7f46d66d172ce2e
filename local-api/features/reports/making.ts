import { sum } from '@app/core/model/money';
import { OperationType } from '@app/features/accounting/transaction/api/transaction-terms';
import { type ReportValues, reportGenerateOptionalColumnTitleI18n } from '@app/features/reports/api/report-filters';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import type { ReportType } from '@app/features/reports/api/report-type';
import { Currency } from '@app/ui/services/currency/currency.options';
import type { Call } from '../../core/call';
import { accounts } from '../accounting/accounts';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { properties, units } from '../properties/properties';
import type { GeneratedColumn, GeneratedReport, GeneratedRow } from './generated.part';
import { chosenRows, eachOf, findReport } from './generating';
import { dayText, headOf, moneyText } from './report-text';
import type { Report, ReportTable } from './report.part';

/** By which rows were chosen, in words. */
function toldFilters({ values: known }: GeneratedReport, values: ReportValues, call: Call, day: (day: string) => string) {
  const {
    accounting_type,
    active_leases,
    category_id,
    date: range,
    owner_id,
    property_id,
    provider_id,
    sub_category_id,
    tenant_id,
    unit_id,
  } = values;
  const person = (id: number | null | undefined) => {
    const client = call.seen(clients, id);
    return client && nameOf(client);
  };
  return {
    Period: range && `${day(range.gte)} – ${day(range.lte)}`,
    Property: call.seen(properties, property_id)?.name,
    Unit: call.seen(units, unit_id)?.name,
    Owner: person(owner_id),
    'Service pro': person(provider_id),
    Tenant: person(tenant_id),
    Leases: active_leases ? 'Active ones only' : undefined,
    Category: call.store.find(accounts, sub_category_id ?? category_id)?.name,
    'Accounting type': known.includes('accounting_type') ? (accounting_type === OperationType.Cash ? 'Cash' : 'Accrual') : undefined,
  };
}

/** In their order, under the name that they share. */
function groupRows<Row>(rows: readonly Row[], nameIn: (row: Row) => string): [name: string, rows: Row[]][] {
  const found = new Map<string, Row[]>();
  for (const row of rows) {
    const name = nameIn(row);
    const group = found.get(name);
    if (group) group.push(row);
    else found.set(name, [row]);
  }
  return [...found].sort(([one], [other]) => one.localeCompare(other));
}

/** All that stands in the file: the chosen columns of the chosen rows, one table for each group and currency. */
function makeReport(type: ReportType, values: ReportValues, call: Call, isByProperty = false): Report {
  const report = findReport(call, type);
  const rows = chosenRows(report, values, call);
  const extra = Object.entries(report.optional ?? {}).flatMap(([key, column]) =>
    column && values.optional_columns?.[key]
      ? [{ ...column, title: reportGenerateOptionalColumnTitleI18n[key as keyof typeof reportGenerateOptionalColumnTitleI18n] }]
      : [],
  );
  // Amounts stay at the end of the line.
  const isMoney = ({ kind }: GeneratedColumn<GeneratedRow>) => kind === 'money';
  const columns = [...report.columns.filter((column) => !isMoney(column)), ...extra, ...report.columns.filter(isMoney)];
  const group = values.group_by && values.group_by_type ? report.groups?.[values.group_by_type] : undefined;
  const nameIn = (row: GeneratedRow): string =>
    [isByProperty && call.seen(properties, row.property_id)?.name, group && (group(row, call) || 'Without')].filter(Boolean).join(', ');
  // Rows without amounts need not be parted.
  const hasMoney = columns.some(isMoney);
  const currencyOf = ({ currency }: GeneratedRow): string => (hasMoney ? currency : Currency.USA);
  const currencies = new Set(rows.map(currencyOf));
  const tables = groupRows(rows, nameIn).flatMap(([name, members]) => {
    const parts = groupRows(members, currencyOf);
    return parts.map(([currency, list]): ReportTable => ({
      heading: [name, parts.length > 1 && currency].filter(Boolean).join(', ') || undefined,
      currency,
      rows: list.map((row) => columns.map((column) => column.value(row, call) ?? null)),
    }));
  });
  const hasSums = columns.some(({ isSummed }) => isSummed);
  const head = headOf(call, {});
  const told = toldFilters(report, values, call, dayText(head.dayPattern));
  // Groups have sums of their own: this one is that of them all.
  const sums = columns.flatMap((column) =>
    column.isSummed && tables.length > 1
      ? [...currencies].map((currency) => {
          const amounts = rows.filter((row) => row.currency === currency).map((row) => column.value(row, call) as number);
          return [`${column.title}, all together`, moneyText(currency)(sum(amounts))] as const;
        })
      : [],
  );
  return {
    title: reportTypeI18n[type],
    dayPattern: head.dayPattern,
    facts: [
      ...head.facts,
      ...Object.entries(told).flatMap(([label, value]) => (value ? [[label, value] as const] : [])),
      ...sums,
      ...Object.entries(report.tell?.(rows) ?? (hasSums ? {} : { Number: String(rows.length) })),
    ],
    columns: columns.map(({ isSummed, kind, title }) => ({ isSummed, kind, title })),
    tables,
  };
}

/** Those that get a file of their own, if each does. */
function eachIn(type: ReportType, values: ReportValues, call: Call): number[] {
  const report = findReport(call, type);
  const found = new Set(chosenRows(report, values, call).flatMap((row) => eachOf(row, report.each) ?? []));
  return [...found];
}

export interface GenerateAsked {
  readonly type: ReportType;
  readonly values: ReportValues;
  readonly isOneFile: boolean;
}

/** One report, or one for each property or service pro. */
export function makeReports({ type, values, isOneFile }: GenerateAsked, call: Call): Report[] {
  const { each } = findReport(call, type);
  // The form asks for one zip of all properties, and for one report of all service pros.
  const isApart = !!each && !values[each] && isOneFile === (each === 'property_id');
  const ids = isApart ? eachIn(type, values, call) : [];
  if (ids.length < 2) return [makeReport(type, values, call, each === 'property_id' && !values.property_id)];
  return ids.map((id) => {
    const client = each === 'provider_id' && call.seen(clients, id);
    const of = client ? nameOf(client) : call.seen(properties, id)?.name;
    return { ...makeReport(type, { ...values, [each!]: id }, call), of };
  });
}
