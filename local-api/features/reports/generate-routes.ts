/*
 * Serves the filters of a report, its generation and its preview, for landlords and owners alike.
 * Each request first has its kind checked, then its values read, and then filtersOf says what fits
 * them. Generation and preview share one way in, and no export is started where these filters
 * leave nothing to report.
 */
import { ExportFileType } from '@app/core/model/export-file-type';
import { ExportableType } from '@app/features/exports/api/export-record';
import type { ReportValues } from '@app/features/reports/api/report-filters';
import type { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, optional, receive, yesNo } from '../../core/fields';
import { filtersOf, findReport, valueFields } from './generating';
import type { GenerateAsked } from './making';
import { startReport } from './report-files';
import { section } from './report-kinds';

const kindOf = (call: Call): ReportType => {
  const type = call.asked.params['kind'] as ReportType;
  // The result isn't needed. The call is here to refuse a kind that doesn't exist or isn't open to
  // the caller.
  findReport(call, type);
  return type;
};

function filters(call: Call) {
  const type = kindOf(call);
  // Keys that weren't sent are left out rather than passed on as undefined.
  const sent = Object.keys(valueFields).flatMap((key) => (call.query[key] === undefined ? [] : [[key, call.query[key]]]));
  const values: ReportValues = receive(call, valueFields, Object.fromEntries(sent));
  return filtersOf(type, values, call, !!call.query['is_default']);
}

function start(call: Call, is_preview: boolean) {
  const type = kindOf(call);
  const more = { export_type: choice(Object.values(ExportFileType)), generate_in_one_file: optional(yesNo) };
  // What remains after the two settings of the file are the plain filter values, which filtersOf
  // and the report both get.
  const { export_type: ext, generate_in_one_file: isOneFile = false, ...values } = call.body({ ...valueFields, ...more });
  if (!filtersOf(type, values, call).is_generate_enabled) throw invalid({}, 'There is nothing to report. Try other filters.');
  // A preview ignores the wish for one file.
  const asked: GenerateAsked = { type, values, isOneFile: !is_preview && isOneFile };
  return startReport(call, { type, ext, is_preview, exportable_type: ExportableType.UserReport, asked });
}

export const generateRoutes = routes((api) => {
  const access = { section, action: 'view' } as const;
  for (const side of ['landlord', 'owner']) {
    api.get(`/${side}/reports/generate/:kind/filters`, access, filters);
    api.post(`/${side}/reports/generate/:kind`, access, (call) => start(call, false));
    api.post(`/${side}/reports/preview/:kind`, access, (call) => ({ id: start(call, true).export.id }));
  }
});
