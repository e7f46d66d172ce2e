import { fromCents, sum, toCents } from '@app/core/model/money';
import { UserClientRole } from '@app/core/user/user-role';
import { OperationType } from '@app/features/accounting/transaction/api/transaction-terms';
import {
  type ReportChoice,
  ReportGroupByType,
  type ReportValues,
  reportGenerateOptionalColumnTitleI18n,
} from '@app/features/reports/api/report-filters';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import type { ReportType } from '@app/features/reports/api/report-type';
import { Currency } from '@app/ui/services/currency/currency.options';
import type { Call } from '../../core/call';
import { accounts } from '../accounting/accounts';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { leases } from '../leases/leases';
import { properties, units } from '../properties/properties';
import type { GeneratedColumn, GeneratedReport, GeneratedRow } from './generated.part';
import { chosenRows, eachOf, findReport } from './generating';
import { namesOf } from './invoice-lines';
import { moneyText } from './money-text';
import { dayText, headOf } from './report-text';
import type { Report, ReportCell, ReportColumn, ReportTable } from './report.part';

/** By which rows were chosen, in words. */
function toldFilters({ choices = {}, values: known }: GeneratedReport, values: ReportValues, call: Call, day: (day: string) => string) {
  const {
    accounting_type,
    active_leases,
    category_id,
    date: range,
    include_hidden_invoices,
    lease_id,
    owner_id,
    property_id,
    provider_id,
    schedule_e,
    sub_category_id,
    tenant_id,
    unit_id,
  } = values;
  const person = (id: number | null | undefined) => {
    const client = call.seen(clients, id);
    return client && nameOf(client);
  };
  const chosen = Object.entries(choices).map(([key, { label, options }]) => {
    const asked = String(values[key as ReportChoice] ?? '');
    return [label, options(call).find((option) => option.key === asked)?.value] as const;
  });
  return {
    Period: range && `${day(range.gte)} – ${day(range.lte)}`,
    Property: call.seen(properties, property_id)?.name,
    Unit: call.seen(units, unit_id)?.name,
    Owner: person(owner_id),
    'Service pro': person(provider_id),
    Tenant: person(tenant_id),
    // Of all contacts, tenants alone have leases.
    Leases: active_leases && (!choices.role || values.role === UserClientRole.Tenant) ? 'Active ones only' : undefined,
    Lease: call.seen(leases, lease_id)?.name,
    Category: choices.category_id ? undefined : call.store.find(accounts, sub_category_id ?? category_id)?.name,
    'Accounting type': known.includes('accounting_type') ? (accounting_type === OperationType.Cash ? 'Cash' : 'Accrual') : undefined,
    Invoices: include_hidden_invoices === false ? 'Those alone that owners see' : undefined,
    Expenses: schedule_e ? 'By the lines of Schedule E' : undefined,
    ...Object.fromEntries(chosen),
  };
}

/** In their order, under the name that they share. `idOf` parts those who have the same one. */
function groupRows<Row>(
  rows: readonly Row[],
  nameIn: (row: Row) => string,
  isSorted = true,
  idOf: (row: Row) => string = () => '',
): [name: string, rows: Row[]][] {
  const found = new Map<string, [name: string, rows: Row[]]>();
  for (const row of rows) {
    const name = nameIn(row);
    const key = `${idOf(row)} ${name}`;
    const group = found.get(key);
    if (group) group[1].push(row);
    else found.set(key, [name, [row]]);
  }
  const groups = [...found.values()];
  return isSorted ? groups.sort(([one], [other]) => one.localeCompare(other)) : groups;
}

type Shown = readonly [row: GeneratedRow, cells: readonly ReportCell[]];

/** Rows whose texts are the same become one. Amounts are added up. */
function combine(shown: readonly Shown[], columns: readonly GeneratedColumn<GeneratedRow>[]): ReportCell[][] {
  const groups = groupRows(shown, ([, cells]) => JSON.stringify(cells.filter((_, index) => columns[index]!.kind !== 'money')), false);
  return groups.map(([, members]) =>
    columns.map(({ kind }, index) => (kind === 'money' ? sum(members.map(([, cells]) => cells[index])) : members[0]![1][index]!)),
  );
}

/** After what was there before, each line says what there is by then. */
function balance(shown: readonly Shown[], from: string | undefined): ReportCell[][] {
  const isEarlier = ([{ date }]: Shown) => !!from && date! < from;
  const cents = (lines: readonly Shown[]) => lines.reduce((all, [{ amount }]) => all + toCents(amount), 0);
  let cent = cents(shown.filter(isEarlier));
  const texts = (shown[0]?.[1].length ?? 0) - 3;
  const opening = [from ?? null, 'Opening balance', ...Array<null>(texts).fill(null), fromCents(cent), fromCents(cent)];
  const lines = shown.filter((each) => !isEarlier(each)).map(([row, cells]) => [...cells, fromCents((cent += toCents(row.amount)))]);
  return [opening, ...lines];
}

/** All that stands in the file: the chosen columns of the chosen rows, one table for each group and currency. */
function makeReport(type: ReportType, values: ReportValues, call: Call, rows: readonly GeneratedRow[], isByProperty = false): Report {
  const report = findReport(call, type);
  const eyesOf = ({ seenBy }: GeneratedRow) => seenBy ?? call;
  const extra = Object.entries(report.optional ?? {}).flatMap(([key, column]) =>
    column && values.optional_columns?.[key]
      ? [{ ...column, title: reportGenerateOptionalColumnTitleI18n[key as keyof typeof reportGenerateOptionalColumnTitleI18n] }]
      : [],
  );
  // Amounts stay at the end of the line.
  const isMoney = ({ kind }: ReportColumn) => kind === 'money';
  const columns = [...report.columns.filter((column) => !isMoney(column)), ...extra, ...report.columns.filter(isMoney)];
  const group = values.group_by ? (values.group_by_type ? report.groups?.[values.group_by_type] : report.group) : undefined;
  const whoseIs = (row: GeneratedRow) => report.balance?.of?.(row) ?? [];
  const textsOf = (row: GeneratedRow) => [
    isByProperty && eyesOf(row).seen(properties, row.property_id)?.name,
    namesOf(whoseIs(row), eyesOf(row)),
    group && (group(row, eyesOf(row)) || 'Without'),
  ];
  const nameIn = (row: GeneratedRow): string => [...new Set(textsOf(row))].filter(Boolean).join(', ');
  const isBy = (chosen: ReportGroupByType) => !!values.group_by && values.group_by_type === chosen;
  const idOf = (row: GeneratedRow): string =>
    [
      (isByProperty || isBy(ReportGroupByType.Property)) && row.property_id,
      ...(isBy(ReportGroupByType.PayerPayee) ? row.client_ids : whoseIs(row)),
    ].join();
  // Rows without amounts need not be parted.
  const hasMoney = columns.some(isMoney);
  const currencyOf = ({ currency }: GeneratedRow): string => (hasMoney ? currency : Currency.USA);
  const currencies = new Set(rows.map(currencyOf));
  const tables = groupRows(rows, nameIn, true, idOf).flatMap(([name, members]) => {
    const parts = groupRows(members, currencyOf);
    return parts.map(([currency, list]): ReportTable => {
      const shown = list.map((row): Shown => [row, columns.map((column) => column.value(row, eyesOf(row)) ?? null)]);
      return {
        heading: [name, parts.length > 1 && currency].filter(Boolean).join(', ') || undefined,
        currency,
        end: report.balance?.end,
        rows: report.balance
          ? balance(shown, values.date?.gte)
          : report.isCombined
            ? combine(shown, columns)
            : shown.map(([, cells]) => cells),
      };
    });
  });
  const hasSums = columns.some(({ isSummed }) => isSummed);
  const head = headOf(call, {});
  const told = toldFilters(report, values, rows[0] ? eyesOf(rows[0]) : call, dayText(head.dayPattern));
  // Groups have sums of their own: this one is that of them all. Balances of several people are no sum.
  const sums = columns.flatMap((column, index) =>
    column.isSummed && tables.length > 1 && !report.balance
      ? [...currencies].map((currency) => {
          const amounts = tables.flatMap((table) => (table.currency === currency ? table.rows.map((row) => row[index]) : []));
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
    columns: [
      ...columns.map(({ isSummed, kind, title }) => ({ isSummed, kind, title })),
      ...(report.balance ? [{ title: 'Balance', kind: 'money' } as const] : []),
    ],
    tables,
  };
}

export interface GenerateAsked {
  readonly type: ReportType;
  readonly values: ReportValues;
  readonly isOneFile: boolean;
}

/** One report, or one for each property, tenant or service pro. Others have their turn between them. */
export function makeReports({ type, values, isOneFile }: GenerateAsked, call: Call): (() => Report)[] {
  const { each } = findReport(call, type);
  const rows = chosenRows(type, values, call);
  // The form asks for one zip of all properties, and for one report of all tenants or service pros.
  const isApart = !!each && !values[each] && isOneFile === (each === 'property_id');
  const idOf = (row: GeneratedRow): string => String(eachOf(row, each) ?? '');
  const groups = isApart ? groupRows(rows.filter(idOf), idOf, false) : [];
  if (groups.length < 2) return [() => makeReport(type, values, call, rows, each === 'property_id' && !values.property_id)];
  return groups.map(([key, own]) => () => {
    const id = Number(key);
    const client = each !== 'property_id' && call.store.find(clients, id);
    const of = client ? nameOf(client) : call.store.find(properties, id)?.name;
    return { ...makeReport(type, { ...values, [each!]: id }, call, own), of };
  });
}
