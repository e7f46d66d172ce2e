import { BackgroundReportType, type ScreeningReports } from '@app/features/screening/api/screening-report';
import type { ScreeningRow } from './requests';

/** The bureaus repeat the social security number: its last four digits are all that is kept. */
const withoutNumbers = (reports: ScreeningReports): ScreeningReports =>
  JSON.parse(JSON.stringify(reports).replace(/\b(?:\d{5}|\d{3}-\d\d-)(\d{4})\b/g, 'XXX-XX-$1')) as ScreeningReports;

/** With a further part of the report, and the figures that lists tell. */
export function withReports(
  known: ScreeningReports,
  sent: ScreeningReports,
): Pick<ScreeningRow, 'reports' | 'credit_score' | 'criminal_records'> {
  const { taz_works_reports, ...others } = withoutNumbers(sent);
  // National searches stand before those of counties.
  const background = [...(known.taz_works_reports ?? []), ...(taz_works_reports ?? [])].sort(
    (one, other) => Number(one.type !== BackgroundReportType.National) - Number(other.type !== BackgroundReportType.National),
  );
  const reports = { ...known, ...others, ...(background.length && { taz_works_reports: background }) };
  const score = Number(reports.trans_union_credit_report?.Applicants?.[0]?.ScoreModel?.Score?.Results);
  const records = background.reduce((sum, { results }) => sum + (results?.records?.length ?? 0), 0);
  return { reports, credit_score: score || null, criminal_records: background.length ? records : null };
}
