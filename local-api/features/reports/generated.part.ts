import type {
  ReportChoice,
  ReportGenerateOptionalColumn,
  ReportGroupByType,
  ReportOptions,
  ReportValues,
} from '@app/features/reports/api/report-filters';
import type { ReportType } from '@app/features/reports/api/report-type';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { Call } from '../../core/call';
import { type Rule, part } from '../../core/feature';
import type { TransactionRow } from '../accounting/rows';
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
  readonly lease_id?: number | null;
  readonly invoice?: TransactionRow;
  /** Less than nothing where it goes out. */
  readonly amount?: number;
  /** Of an owner's report: the manager, who knows the names in it. */
  readonly seenBy?: Call;
}

/** A filter that only some reports have. Its values are those of its options. */
export interface GeneratedChoice<Row> {
  readonly label: string;
  readonly as: keyof ReportOptions;
  readonly options: Rule<[Call], readonly SelectOption<string>[]>;
  readonly fits: Rule<[Row, string, Call], boolean>;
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
  readonly choices?: Partial<Record<ReportChoice, GeneratedChoice<Row>>>;
  /** By which it is grouped where there is nothing to choose. */
  readonly group?: Rule<[Row, Call], string | null | undefined>;
  /** Rows that say the same are one, with their amounts added up. */
  readonly isCombined?: boolean;
  /** It begins with what was there before, and ends with what this names. Each of these contacts has a table of its own. */
  readonly balance?: { readonly end: string; readonly of?: Rule<[Row], readonly number[]> };
  /** Of rows without an invoice, whether an owner may see them. */
  readonly isShared?: Rule<[Row, Call], boolean>;
  /** What else its head says of the rows. */
  readonly tell?: Rule<[readonly Row[]], Readonly<Record<string, string>>>;
  /** Each of them can have a file, or a section, of its own. */
  readonly each?: 'property_id' | 'provider_id' | 'tenant_id';
}

export const generatedReport = part(
  <Row extends GeneratedRow>(type: ReportType, report: GeneratedReport<Row>): { type: ReportType; report: GeneratedReport } => ({
    type,
    report: report as unknown as GeneratedReport,
  }),
);
