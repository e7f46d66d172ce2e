import { ExportFileType } from '@app/core/model/export-file-type';
import { ExportableType } from '@app/features/exports/api/export-record';
import { reportTypeI18n } from '@app/features/reports/api/report-labels';
import { ReportType } from '@app/features/reports/api/report-type';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import { files } from '../files/stored-files';
import { exported } from './kept-exports';

const PM = 2;
const FIRST = 97_100;

const { Pdf, Xlsx } = ExportFileType;
const { FileExport, UserExport, UserReport } = ExportableType;
const report = (type: ReportType, ext: ExportFileType) => ({ exportable_type: UserReport, name: reportTypeI18n[type], ext });

const kinds = [
  report(ReportType.RentRoll, Pdf),
  { exportable_type: UserExport, name: 'transactions', ext: Xlsx },
  report(ReportType.PropertyExpense, Xlsx),
  { exportable_type: FileExport, name: 'files', ext: 'zip' },
  report(ReportType.MonthlyProperty, Pdf),
] as const;

const contents = {
  pdf: ['notice.pdf', 'application/pdf'],
  xlsx: ['meters.xlsx', 'application/octet-stream'],
  zip: ['meters.zip', 'application/zip'],
} as const;

/** What the property manager has taken along, every second day. */
const made = Array.from({ length: 25 }, (_, index) => ({ id: FIRST + index, day: -1 - 2 * index, ...kinds[index % kinds.length]! }));

export const exportedFileSeeds = seeds(files, [FIRST, FIRST + 99], (seeded) =>
  made.map(({ id, day, ext, name }) => ({
    id,
    token: `export-${id}`,
    accountId: PM,
    type: FileOther.DocumentFile,
    position: 0,
    name: `${name}.${ext}`,
    ext,
    media: contents[ext][1],
    size: 16_900,
    created_at: seeded.time(day),
    content: contents[ext][0],
  })),
);

export const exportSeeds = seeds(exported, (seeded) =>
  made.map(({ id, day, ...each }) => ({ ...each, id, userId: PM, percent: 100, file_id: id, created_at: seeded.time(day) })),
);
