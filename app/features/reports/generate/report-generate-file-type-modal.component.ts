/*
 * Asks for the type of the file, and for some reports whether all goes into one file, then starts
 * the export. ReportGenerateActionService opens it with the kind and the chosen values. The form
 * sends through start, and the answer closes the modal and becomes the result of ask, from which
 * the export is followed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { ExportFileType } from '@app/core/model/export-file-type';
import type { ExportRecord } from '@app/features/exports/api/export-record';
import { ControlRadioCardIconDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { ReportValues } from '../api/report-filters';
import { ReportGenerateApi } from '../api/report-generate.api';
import type { ReportType } from '../api/report-type';
import { reportPages } from './report-pages';

/**
 * What downloadReport passes in. The values are already read from the page's form, so nothing here
 * has to know that form.
 */
interface FileTypeData {
  type: ReportType;
  values: ReportValues;
  /**
   * When false, the switch is not drawn, but its control still exists and sends false.
   */
  showOneFile: boolean;
}

/**
 * The modal closes on (sent) with the answer of the request, so its result is an export that has
 * already started. Cancel closes it without one, and downloadReport then stops.
 */
@Component({
  selector: 'report-generate-file-type-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioCardComponent, ControlRadioCardIconDirective, ControlRadioCardTitleDirective, ModalModule, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="start" (sent)="modalRef.close($event)">
      <modal-title data-test="report-dialog-title" i18n>Generate the report</modal-title>
      <modal-body>
        <p id="file-type" data-test="report-dialog-description" i18n>Please select file type below</p>
        <control-radio-group aria-labelledby="file-type" formControlName="export_type" name="file_type">
          <control-radio-card data-test="pdf" [key]="Type.Pdf">
            <control-radio-card-icon class="ri-file-pdf-2-line" />
            <control-radio-card-title i18n>PDF file format</control-radio-card-title>
          </control-radio-card>
          <control-radio-card data-test="xlsx" [key]="Type.Xlsx">
            <control-radio-card-icon class="ri-file-excel-2-line" />
            <control-radio-card-title i18n>XLSX file format</control-radio-card-title>
          </control-radio-card>
        </control-radio-group>
        @if (data.showOneFile) {
          <h3>{{ question }}</h3>
          <pickline-switch data-test="one-file" formControlName="generate_in_one_file" i18n>Yes</pickline-switch>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="download-from-dialog" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    h3 {
      margin: var(--space-5) 0 var(--space-2);
      font-size: var(--text-md);
    }
  `,
})
export class ReportGenerateFileTypeModalComponent extends ModalBase<FileTypeData, { export: ExportRecord }> {
  private readonly reportGenerateApi = inject(ReportGenerateApi);

  protected readonly Type = ExportFileType;
  /**
   * Has to stand above question, which reads it while the fields are being set.
   */
  protected readonly data = this.modalRef.data;
  /**
   * Read from the entry of the kind in reportPages, and undefined where there is none. It is shown
   * only together with the switch, so a kind that offers one file needs a question there.
   */
  protected readonly question = reportPages[this.data.type]?.question;
  /**
   * The names of the controls are the names in GenerateBody, because the raw value is spread into
   * the request as it is. A renamed control would change what is sent.
   */
  protected readonly form = new FormGroup({
    export_type: new FormControl(ExportFileType.Xlsx, { nonNullable: true }),
    generate_in_one_file: new FormControl(false, { nonNullable: true }),
  });
  /**
   * An arrow function, since the template hands it over as a value and it must keep its this. The
   * form is spread last, so its fields win: values of { property_id: 5 } with an untouched form
   * give property_id 5, export type Xlsx and generate_in_one_file false.
   */
  protected readonly start = () => this.reportGenerateApi.exportReport(this.data.type, { ...this.data.values, ...this.form.getRawValue() });
}
