/*
 * Lays out a calculated schedule as a report: facts on top, then the drawn charts and one numbered
 * table. The tracker names the columns, summary entries and charts, the schedule brings their
 * values, and the caller's enteredIn adds what was typed in, using the same money and day formats
 * as the summary.
 */
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import type { Schedule, Tracker, TrackerExport } from '@app/features/reports/api/tracker';
import { Currency } from '@app/ui/services/currency/currency.options';
import type { Call } from '../../core/call';
import { properties } from '../properties/properties';
import { moneyText } from './money-text';
import { dayText, headOf } from './report-text';
import type { Report, ReportCell } from './report.part';

export type Pictured = Pick<TrackerExport, 'charts' | 'property_id'>;

interface Format {
  readonly money: (amount: number) => string;
  readonly day: (day: string) => string;
}

/** A schedule with its charts, what it comes to and what was entered for it. */
export function trackerFile<Summary extends object, Row extends object>(
  call: Call,
  { charts: known, columns, summary: blocks, type }: Tracker<Summary, Row>,
  { list, summary }: Schedule<Summary, Row>,
  { charts, property_id }: Pictured,
  enteredIn: (format: Format) => Record<string, string>,
): Report {
  // With no property, or one this account can't see, the name is missing and amounts are in
  // dollars.
  const property = call.seen(properties, property_id);
  const currency = property?.currency ?? Currency.USA;
  const head = headOf(call, { Property: property?.name });
  // The keys are the kinds a summary entry can have, so a new kind needs its format here.
  const format = { money: moneyText(currency), day: dayText(head.dayPattern), number: String };
  // A chart appears only if a picture was sent under its key. The '#' column and the index + 1 in
  // front of each row must stay together, or the cells shift against their titles.
  return {
    title: reportTypeI18n[type],
    dayPattern: head.dayPattern,
    facts: [
      ...head.facts,
      ...Object.entries(enteredIn(format)),
      ...blocks.map(({ key, kind, title }) => [title, format[kind](summary[key] as never)] as const),
    ],
    charts: Object.entries(known).flatMap(([id, chart]) => (charts[id] ? { ...chart, picture: charts[id] } : [])),
    columns: [{ title: '#', kind: 'number' }, ...columns],
    tables: [{ currency, rows: list.map((row, index) => [index + 1, ...columns.map(({ key }) => row[key] as ReportCell)]) }],
  };
}
