import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FileOther } from '@app/ui/services/media/file-other';
import { VideoType } from '@app/ui/services/media/video-type';
import { MaintenanceConfig } from '../api/maintenance-terms';

/** Files and a video that show what is wrong. */
@Component({
  selector: 'maintenance-attachments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, UploadFileComponent, UploadFilesComponent, ValidationFieldDirective],
  template: `
    <div class="grid-form" [formGroup]="form()">
      <upload-files
        class="g-col-md-12"
        data-test="images"
        formControlName="files"
        name="files"
        validationField
        [fileType]="FileOther.WorkAttachments"
        [maxCount]="MaintenanceConfig.MAX_ATTACHMENTS"
      >
        <ng-template #title i18n>Attachments</ng-template>
        <ng-template #description i18n>Add photos or upload a file</ng-template>
      </upload-files>
      <upload-file
        class="g-col-md-12"
        data-test="video"
        formControlName="video"
        icon="ri-video-add-line"
        name="video"
        validationField
        [fileType]="VideoType.Workorder"
      >
        <ng-template #title i18n>Video</ng-template>
        <ng-template #description i18n>Take 15 sec. video of the problem</ng-template>
      </upload-file>
    </div>
  `,
  styles: `
    :host {
      display: block;
    }
  `,
})
export class MaintenanceAttachmentsComponent {
  /** With `attachmentControls`, and maybe others. */
  readonly form = input.required<FormGroup>();

  protected readonly FileOther = FileOther;
  protected readonly MaintenanceConfig = MaintenanceConfig;
  protected readonly VideoType = VideoType;
}
