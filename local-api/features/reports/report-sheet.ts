import { sum } from '@app/core/model/money';
import { besideTelling } from '../../core/beside';
import { type Cell, writeSheet } from '../../core/spreadsheet';
import type { Report, ReportCell, ReportColumn, ReportTable } from './report.part';

function toCell(value: ReportCell, { kind }: ReportColumn): Cell {
  if (value === null) return null;
  if (kind === 'day') return { day: String(value) };
  return kind === 'money' ? { amount: Number(value) } : value;
}

/** What stands below the rows, if anything is added up there. */
export function totalsOf(columns: readonly ReportColumn[], { end = 'Total', rows }: ReportTable): ReportCell[] | undefined {
  if (!columns.some(({ isSummed }) => isSummed)) return undefined;
  return columns.map(({ isSummed }, column) => (isSummed ? sum(rows.map((row) => row[column])) : column ? null : end));
}

const MANY = 2000;

export const isLong = ({ tables }: Report): boolean => tables.reduce((count, { rows }) => count + rows.length, 0) > MANY;

/** Its dates and amounts are real ones. */
export function writeReport({ columns, facts, tables, title }: Report): Buffer {
  const lines = tables.flatMap((table): Cell[][] => {
    const { currency, heading, rows } = table;
    return [
      [],
      ...(heading ? [[heading]] : []),
      columns.map((column) => (column.kind === 'money' ? `${column.title}, ${currency}` : column.title)),
      ...rows.map((row) => row.map((value, index) => toCell(value, columns[index]!))),
      (totalsOf(columns, table) ?? []).map((value, index) => (columns[index]!.isSummed ? toCell(value, columns[index]!) : value)),
    ];
  });
  return writeSheet([[title], ...facts.map((fact) => [...fact]), ...lines], 'xlsx');
}

/** The report as a spreadsheet. */
export const reportSheet = besideTelling(import.meta.filename, writeReport, isLong);
