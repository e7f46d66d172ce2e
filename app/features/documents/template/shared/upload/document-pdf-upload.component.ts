import { ChangeDetectionStrategy, Component, Injector, afterNextRender, inject, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { FileComponent } from '@app/ui/files/list/file.component';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import { UploadConfig } from '@app/ui/files/upload/upload-config';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FileOther } from '@app/ui/services/media/file-other';

/** Takes the PDF of a template: `<document-pdf-upload [file]="form.controls.uploaded_file" />`. The host refuses those that can't be read. */
@Component({
  selector: 'document-pdf-upload',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    FileComponent,
    ReactiveFormsModule,
    UploadFileComponent,
    ValidationFieldDirective,
  ],
  template: `
    <div #zone [hidden]="pdf()">
      <upload-file data-test="file" name="uploaded_file" uploaderType="big" validationField [fileType]="fileType" [formControl]="file()">
        <ng-template i18n #title>PDF File</ng-template>
        <ng-template i18n #description>Drag &amp; drop the file</ng-template>
      </upload-file>
    </div>
    @if (pdf(); as pdf) {
      <file data-test="uploaded-file" [file]="pdf">
        <button
          btn-icon
          color="neutral"
          i18n-title
          icon="ri-close-line"
          title="Choose another file"
          transparent
          type="button"
          (click)="clear(zone)"
        ></button>
      </file>
    }
    <explanation-message type="question">
      <explanation-message-description i18n
        >Maximum file size is {{ size }} MB. If your pdf file is bigger, then you should compress it or split to reduce the file size before
        uploading.</explanation-message-description
      >
    </explanation-message>
  `,
  styles: `
    explanation-message {
      margin-top: var(--space-5);
    }
  `,
})
export class DocumentPdfUploadComponent {
  readonly file = input.required<FormControl<StoredFile | null>>();

  private readonly injector = inject(Injector);
  protected readonly pdf = controlValueSignal(() => this.file());

  protected readonly fileType = FileOther.DocumentUploadedPdf;
  protected readonly size = inject(UploadConfig).MAX_FILE_SIZE_MB;

  /** A template that is saved keeps its pages until it has got others: nothing is deleted here. */
  protected clear(zone: HTMLElement): void {
    this.file().setValue(null);
    afterNextRender(() => zone.querySelector('input')!.focus(), { injector: this.injector });
  }
}
