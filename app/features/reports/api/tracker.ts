import type { ExportFileType } from '@app/core/model/export-file-type';
import type { ReportInfo } from './report-info';
import type { ReportType } from './report-type';

/** Of the property that is chosen. */
export interface TrackerProperty {
  id: number;
  name: string;
  currency: string;
}

/** What a tracker can be filled with. */
export interface TrackerData<Options = object> {
  report: ReportInfo;
  filters: { property_id: number | null };
  options: { property: TrackerProperty | null } & Options;
}

/** A schedule, with what it comes to. */
export interface Schedule<Summary, Row> {
  summary: Summary;
  list: Row[];
}

export interface TrackerExport {
  type: ExportFileType;
  /** Whose name and currency stand in the file. */
  property_id: number | null;
  /** Pictures of the charts by their ids, as `data:` addresses. */
  charts: Record<string, string>;
}

/** A chart as it is named in a file, beside the colours of its rows. */
export interface TrackerChart {
  title: string;
  legend: Record<string, string>;
}

export interface TrackerValue<Item> {
  key: keyof Item & string;
  title: string;
  kind: 'day' | 'money' | 'number';
  /** A column whose amounts are added up. */
  isSummed?: boolean;
}

/** What tells one tracker from another, on the page and in its files. */
export interface Tracker<Summary, Row> {
  type: ReportType;
  tableId: string;
  /** By the ids of their blocks. */
  charts: Record<string, TrackerChart>;
  summary: readonly TrackerValue<Summary>[];
  columns: readonly TrackerValue<Row>[];
  /** Stands above the rows that share it. */
  heading?: keyof Row & string;
}
