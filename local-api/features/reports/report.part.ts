import type { ReportType } from '@app/features/reports/api/report-type';
import type { TrackerChart } from '@app/features/reports/api/tracker';
import type { Call } from '../../core/call';
import { type Rule, part } from '../../core/feature';

/** Text, an amount of money, or a day as "yyyy-MM-dd", as its column says. */
export type ReportCell = string | number | null;

export interface ReportColumn {
  readonly title: string;
  readonly kind?: 'text' | 'number' | 'money' | 'day';
  /** Stands below the last row of each table. */
  readonly isSummed?: boolean;
}

/** Rows whose amounts can be added up: they are of one currency. */
export interface ReportTable {
  readonly heading?: string;
  readonly currency: string;
  /** What its last line is called, if not "Total". */
  readonly end?: string;
  readonly rows: readonly (readonly ReportCell[])[];
}

/** All that stands in the file of a report, whatever its format. */
export interface Report {
  readonly title: string;
  /** Of several files, whom or what this one is about. */
  readonly of?: string;
  /** At its head: whose it is, and by what the rows were chosen. */
  readonly facts: readonly (readonly [label: string, value: string])[];
  /** Of days, as the account writes them. */
  readonly dayPattern: string;
  /** With their pictures, as `data:` addresses. Spreadsheets have none. */
  readonly charts?: readonly (TrackerChart & { readonly picture: string })[];
  readonly columns: readonly ReportColumn[];
  readonly tables: readonly ReportTable[];
}

export interface ReportKind {
  readonly type: ReportType;
  readonly make: Rule<[never, Call], Report>;
}

/** A kind of report, made of what was asked for, and seen with the eyes of whoever has asked. */
export const reportKind = part(<Asked>(type: ReportType, make: Rule<[Asked, Call], Report>): ReportKind => ({ type, make }));
