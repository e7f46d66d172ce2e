import { randomInt } from 'node:crypto';
import { ExportFileType } from '@app/core/model/export-file-type';
import type { ExportRecord, ExportableType } from '@app/features/exports/api/export-record';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import type { ReportType } from '@app/features/reports/api/report-type';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { job } from '../../core/feature';
import { tellExport } from '../exports/exports';
import { addFile, tellFile } from '../files/stored-files';
import { drawReport } from './report-pdf';
import { reportKind } from './report.part';
import { reportSheet } from './report-sheet';

interface Wanted {
  readonly id: number;
  readonly userId: number;
  /** Of the API, as the user's client has it. */
  readonly host: string;
  readonly type: ReportType;
  readonly ext: ExportFileType;
  readonly exportable_type: ExportableType;
  readonly asked: unknown;
}

const MEDIA: Record<ExportFileType, string> = {
  [ExportFileType.Pdf]: 'application/pdf',
  [ExportFileType.Xlsx]: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

/** Its file is made in the background. Clients hear when it is ready. */
export function startReport(
  call: Call,
  { exportable_type, ...wanted }: Pick<Wanted, 'asked' | 'exportable_type' | 'ext' | 'type'>,
): { export: ExportRecord } {
  const id = randomInt(1, 2 ** 31);
  call.later(making, 0, { id, userId: call.me.id, host: call.asked.host, exportable_type, ...wanted });
  const exportable = { id, name: reportTypeI18n[wanted.type], ext: wanted.ext, percent: 0, in_progress: true };
  return { export: { id, exportable_type, exportable } };
}

export const making = job<Wanted>('make a report', async ({ id, asked, exportable_type, ext, type, ...by }, work) => {
  const call = callAs(work, by);
  const report = work.registry
    .of(reportKind)
    .find((kind) => kind.type === type)!
    .make(asked as never, call);
  const content = ext === ExportFileType.Pdf ? await drawReport(report) : reportSheet(report);
  const name = reportTypeI18n[type];
  const file = addFile(work, content, {
    accountId: call.me.accountId,
    type: FileOther.DocumentFile,
    name: `${name}.${ext}`,
    ext,
    media: MEDIA[ext],
  });
  tellExport(work, by.userId, exportable_type, { id, name, ext, percent: 100, file: tellFile(work, file, call.origin) });
});
