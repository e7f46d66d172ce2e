import type { ReportGenerateOptionalColumn, ReportGroupByType, ReportValues } from '@app/features/reports/api/report-filters';
import type { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { type Rule, part } from '../../core/feature';
import type { ReportCell, ReportColumn } from './report.part';

export interface GeneratedColumn<Row> extends ReportColumn {
  readonly value: Rule<[Row, Call], ReportCell | undefined>;
}

/** What the rows of any report can say of themselves. */
export interface GeneratedRow {
  readonly currency: string;
  readonly property_id: number | null;
  readonly unit_id: number | null;
  /** Of reports on a time. */
  readonly date?: string;
  /** The contacts whom it is about. */
  readonly client_ids: readonly number[];
  /** Of the chart of accounts. */
  readonly account_id?: number;
}

/**
 * A report that is made of chosen rows:
 *
 *     export const notes = generatedReport<NoteLine>(ReportType.Notes, { values: ['date'], rows: …, columns: [{ title: 'Note', value: … }] })
 */
export interface GeneratedReport<Row extends GeneratedRow = GeneratedRow> {
  /** By which its rows are chosen. */
  readonly values: readonly (keyof ReportValues)[];
  readonly rows: Rule<[ReportValues, Call], readonly Row[]>;
  readonly columns: readonly GeneratedColumn<Row>[];
  readonly optional?: Partial<Record<ReportGenerateOptionalColumn, Omit<GeneratedColumn<Row>, 'title'>>>;
  readonly groups?: Partial<Record<ReportGroupByType, Rule<[Row, Call], string | null | undefined>>>;
  /** What else its head says of the rows. */
  readonly tell?: Rule<[readonly Row[]], Readonly<Record<string, string>>>;
  /** Each of them can have a file, or a section, of its own. */
  readonly each?: 'property_id' | 'provider_id';
}

export const generatedReport = part(
  <Row extends GeneratedRow>(type: ReportType, report: GeneratedReport<Row>): { type: ReportType; report: GeneratedReport } => ({
    type,
    report: report as unknown as GeneratedReport,
  }),
);
