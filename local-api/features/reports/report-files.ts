import { setImmediate } from 'node:timers/promises';
import { ExportFileType } from '@app/core/model/export-file-type';
import type { ExportRecord } from '@app/features/exports/api/export-record';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import type { ReportType } from '@app/features/reports/api/report-type';
import { FileOther } from '@app/ui/services/media/file-other';
import { zipSync } from 'fflate';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { type ExportRow, type ExportTask, exportJob, startExport, tellExport } from '../exports/kept-exports';
import { addFile } from '../files/stored-files';
import { type GenerateAsked, makeReports } from './making';
import { drawReport } from './report-pdf';
import { reportKind } from './report.part';
import { reportSheet } from './report-sheet';

interface Wanted extends ExportTask {
  readonly type: ReportType;
  readonly ext: ExportFileType;
  readonly asked: unknown;
}

const MEDIA = {
  [ExportFileType.Pdf]: 'application/pdf',
  [ExportFileType.Xlsx]: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  zip: 'application/zip',
};

/** Its file is made in the background. Clients hear when it is ready. */
export const startReport = (
  call: Call,
  { exportable_type, is_preview, ...wanted }: Pick<Wanted, 'asked' | 'ext' | 'type'> & Pick<ExportRow, 'exportable_type' | 'is_preview'>,
): { export: ExportRecord } => ({
  export: startExport(call, { exportable_type, name: reportTypeI18n[wanted.type], ext: wanted.ext, is_preview }, making, wanted),
});

const writers = { [ExportFileType.Pdf]: drawReport, [ExportFileType.Xlsx]: reportSheet };

export const making = exportJob<Wanted>('make a report', async (wanted, work) => {
  const { asked, ext: asFile, type } = wanted;
  const call = callAs(work, wanted);
  const name = reportTypeI18n[type];
  const own = work.registry.of(reportKind).find((kind) => kind.type === type);
  const reports = own ? [() => own.make(asked as never, call)] : makeReports(asked as GenerateAsked, call);
  const isOne = reports.length === 1;
  const names: string[] = [];
  const ext = isOne ? asFile : 'zip';
  const contents: Buffer[] = [];
  let told = 0;
  const tell = (share: number): void => {
    const percent = Math.floor(((contents.length + share) / reports.length) * 100);
    // Each is an event, and a write.
    if (percent < told + 5 || percent > 99) return;
    tellExport(work, wanted, { percent: (told = percent), ext });
  };
  for (const make of reports) {
    // Others have their turn.
    await setImmediate();
    const report = make();
    names.push(report.of ?? '');
    contents.push(await writers[asFile](report, tell));
    tell(0);
  }
  const content = isOne ? contents[0]! : Buffer.from(zipSync(nameFiles(names, contents, asFile), { level: 0 }));
  const file = addFile(work, content, {
    accountId: call.me.accountId,
    type: FileOther.DocumentFile,
    name: `${name}.${ext}`,
    ext,
    media: MEDIA[ext],
  });
  tellExport(work, wanted, { ext }, file);
});

/** Two may have the same name, and no name may lead out of the folder into which they are unpacked. */
function nameFiles(names: readonly string[], contents: readonly Buffer[], ext: string): Record<string, Uint8Array> {
  const files: Record<string, Uint8Array> = {};
  for (const [index, of] of names.entries()) {
    const name = of.replace(/[^\p{L}\p{N} .,&'-]+/gu, ' ').trim() || 'Report';
    files[Object.hasOwn(files, `${name}.${ext}`) ? `${name} (${index + 1}).${ext}` : `${name}.${ext}`] = contents[index]!;
  }
  return files;
}
