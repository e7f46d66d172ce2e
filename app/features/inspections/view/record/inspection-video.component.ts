/*
 * Form control for one stored video, or null when there is none. A file that the uploader takes
 * goes to `change` as the new value, and removal in the file list calls `change` with null, so
 * both ways end in the same place. The label of the upload zone follows that value.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { UploadZoneComponent } from '@app/ui/files/fields/upload-zone.component';
import { UploaderBase } from '@app/ui/files/fields/uploader-base';
import { UploadFileListComponent } from '@app/ui/files/list/upload-file-list.component';
import { provideControl } from '@app/ui/forms/controls/kit-control-base';

/** One short video: another one takes its place. */
@Component({
  selector: 'inspection-video',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [UploadFileListComponent, UploadZoneComponent],
  providers: [provideControl(() => InspectionVideoComponent)],
  template: `
    <upload-zone [field]="$any(this)">
      <i aria-hidden="true" class="ri-video-add-line"></i>
      @if (value()) {
        <b i18n>Replace the video</b>
      } @else {
        <b i18n>Add a 5 sec. video</b>
      }
    </upload-zone>
    <upload-file-list class="wide" isCustomDeleteRequest [files]="value()" [uploader]="uploader" (removeClick)="change(null)" />
    @if (isShowError && errorMessage) {
      <p class="pkl-error" [id]="errorId">{{ errorMessage }}</p>
    }
  `,
  styleUrl: './inspection-upload.css',
})
export class InspectionVideoComponent extends UploaderBase<StoredFile> {
  /**
   * Has no value until the parent's binding is set: reading it in a constructor or field
   * initialiser throws.
   */
  readonly fileType = input.required<number>();

  /**
   * Replaces and never appends: with A in the control, taking B leaves B as the whole value.
   */
  protected take(file: StoredFile): void {
    this.change(file);
  }
}
