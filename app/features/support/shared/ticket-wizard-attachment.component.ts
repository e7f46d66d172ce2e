import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FileOther } from '@app/ui/services/media/file-other';
import { VideoType } from '@app/ui/services/media/video-type';

/** Pictures, papers and a video of what it is about. */
@Component({
  selector: 'ticket-wizard-attachment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, UploadFileComponent, UploadFilesComponent, ValidationFieldDirective],
  template: `
    <div class="grid-form" [formGroup]="form()">
      <upload-files
        class="g-col-md-12"
        data-test="screenshots"
        formControlName="files"
        name="files"
        validationField
        [fileType]="FileOther.Feedback"
      >
        <ng-template #title i18n>Add files</ng-template>
      </upload-files>
      <upload-file
        class="g-col-md-12"
        data-test="video"
        formControlName="video"
        icon="ri-video-add-line"
        name="video"
        validationField
        [fileType]="VideoType.Feedback"
      >
        <ng-template #title i18n>Add a 15 sec. video</ng-template>
        <ng-template #description i18n>Show what you mean</ng-template>
      </upload-file>
    </div>
  `,
})
export class TicketWizardAttachmentComponent {
  /** With `attachmentControls`, and maybe others. */
  readonly form = input.required<FormGroup>();

  protected readonly FileOther = FileOther;
  protected readonly VideoType = VideoType;
}
