import { randomInt } from 'node:crypto';
import { ExportFileType } from '@app/core/model/export-file-type';
import type { ExportRecord, ExportableType } from '@app/features/exports/api/export-record';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import type { ReportType } from '@app/features/reports/api/report-type';
import { FileOther } from '@app/ui/services/media/file-other';
import { zipSync } from 'fflate';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { job } from '../../core/feature';
import { tellExport } from '../exports/exports';
import { addFile, tellFile } from '../files/stored-files';
import { type GenerateAsked, makeReports } from './making';
import { drawReport } from './report-pdf';
import { type Report, reportKind } from './report.part';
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
  readonly is_preview?: boolean;
}

const MEDIA = {
  [ExportFileType.Pdf]: 'application/pdf',
  [ExportFileType.Xlsx]: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  zip: 'application/zip',
};

/** Its file is made in the background. Clients hear when it is ready. */
export function startReport(
  call: Call,
  { exportable_type, ...wanted }: Pick<Wanted, 'asked' | 'exportable_type' | 'ext' | 'is_preview' | 'type'>,
): { export: ExportRecord } {
  const id = randomInt(1, 2 ** 31);
  call.later(making, 0, { id, userId: call.me.id, host: call.asked.host, exportable_type, ...wanted });
  const exportable = { id, name: reportTypeI18n[wanted.type], ext: wanted.ext, percent: 0, in_progress: true };
  return { export: { id, exportable_type, exportable } };
}

const write = async (report: Report, ext: ExportFileType): Promise<Buffer> =>
  ext === ExportFileType.Pdf ? drawReport(report) : reportSheet(report);

export const making = job<Wanted>('make a report', async ({ id, asked, exportable_type, ext: asFile, is_preview, type, ...by }, work) => {
  const call = callAs(work, by);
  const name = reportTypeI18n[type];
  const own = work.registry.of(reportKind).find((kind) => kind.type === type);
  const reports = own ? [own.make(asked as never, call)] : makeReports(asked as GenerateAsked, call);
  const tell = (percent: number, ext: string, file = {}): void =>
    tellExport(work, by.userId, exportable_type, { id, name, ext, percent, is_preview, ...file });

  const contents: Buffer[] = [];
  for (const report of reports) {
    contents.push(await write(report, asFile));
    if (contents.length < reports.length) tell(Math.floor((contents.length / reports.length) * 100), 'zip');
  }
  const isOne = contents.length === 1;
  const ext = isOne ? asFile : 'zip';
  const content = isOne ? contents[0]! : Buffer.from(zipSync(nameFiles(reports, contents, asFile), { level: 0 }));
  const file = addFile(work, content, {
    accountId: call.me.accountId,
    type: FileOther.DocumentFile,
    name: `${name}.${ext}`,
    ext,
    media: MEDIA[ext],
  });
  tell(100, ext, { file: tellFile(work, file, call.origin) });
});

/** Two may have the same name, and no name may lead out of the folder into which they are unpacked. */
function nameFiles(reports: readonly Report[], contents: readonly Buffer[], ext: string): Record<string, Uint8Array> {
  const files: Record<string, Uint8Array> = {};
  for (const [index, { of = '' }] of reports.entries()) {
    const name = of.replace(/[^\p{L}\p{N} .,&'-]+/gu, ' ').trim() || 'Report';
    files[Object.hasOwn(files, `${name}.${ext}`) ? `${name} (${index + 1}).${ext}` : `${name}.${ext}`] = contents[index]!;
  }
  return files;
}
