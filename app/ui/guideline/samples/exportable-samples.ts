/*
 * Makes sample records of exports with random contents. `UserReportExportSample` holds an
 * `ExportableSample` and passes the report type, the preview mark and the file on to it. The
 * setters return the sample they are called on, so calls can be chained after the constructor.
 */
import { ExportFileType } from '@app/core/model/export-file-type';
import { ExportableType } from '@app/features/exports/api/export-record';
import { FakeFileSample } from './fake-file-sample';
import { SampleModel } from './sample-model';
import { SampleRandom } from './sample-random';

/** The file that an export makes. */
export class ExportableSample extends SampleModel {
  created_at = this.randomDatetimeZone();
  ext = this.randomEnum(ExportFileType);
  file = new FakeFileSample();
  id = SampleRandom.uuid();
  name = SampleRandom.uuid();
  token = SampleRandom.uuid();
  user_id = SampleRandom.uuid();
  percent = SampleRandom.number(0, 100);
  in_progress = this.randomBoolean();
  is_preview?: boolean;
  type?: string;

  /**
   * The fields get their random values first, and `values` are applied over them.
   */
  constructor(values?: Partial<ExportableSample>) {
    super();
    this.updateSelf(values);
  }

  setFile(file: FakeFileSample): this {
    this.file = file;
    return this;
  }

  setReportType(type: string): this {
    this.type = type;
    return this;
  }

  /**
   * Until this is called, or the field is given in `values`, `is_preview` stays undefined rather
   * than false.
   */
  setAsPreview(): this {
    this.is_preview = true;
    return this;
  }
}

/** A report that a user has asked for. */
export class UserReportExportSample extends SampleModel {
  id = this.randomID();
  creator_id = SampleRandom.uuid();
  exportable = new ExportableSample();
  exportable_type = ExportableType.UserReport;

  constructor(values?: Partial<UserReportExportSample>) {
    super();
    this.updateSelf(values);
  }

  /**
   * The type is kept on the inner export, not on this record; `exportable_type` is a different
   * field and does not change.
   */
  setReportType(type: string): this {
    this.exportable = this.exportable.setReportType(type);
    return this;
  }

  setAsPreview(): this {
    this.exportable.setAsPreview();
    return this;
  }

  /**
   * Returns the record and not the inner export, so a chain can go on with this class's own
   * setters.
   */
  setFile(file: FakeFileSample): this {
    this.exportable.setFile(file);
    return this;
  }
}
