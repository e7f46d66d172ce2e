/*
 * Lets the user add files, a video or both to an existing maintenance request from a small modal.
 * The request arrives as the modal's data and decides which fields appear: the video field when
 * there is no video yet, the file field when there is room under the limit. Submitting runs save,
 * which sends an update with the new items and resolves to how many were added. That number closes
 * the modal and becomes its result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { type AbstractControl, FormControl, FormGroup } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { UploadFileComponent } from '@app/ui/files/fields/upload-file.component';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FileOther } from '@app/ui/services/media/file-other';
import { VideoType } from '@app/ui/services/media/video-type';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceConfig } from '../../api/maintenance-terms';
import { MaintenanceApi } from '../../api/maintenance.api';

/**
 * Checks the group as a whole, because either field alone is enough. With no files and no video it
 * returns a required error, which keeps the Add button disabled.
 */
const anyFile = ({ value }: AbstractControl<{ files: unknown[]; video: unknown }>) =>
  value.files.length || value.video ? null : { required: true };

/** Adds to what the request has by now: others may have added something too. */
@Component({
  selector: 'maintenance-add-attachment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, UploadFileComponent, UploadFilesComponent],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add attachments</modal-title>
      <modal-body>
        <p i18n>Add details of the problem to narrow down the issue.</p>
        @if (!request.video) {
          <upload-file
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
        }
        @if (room > 0) {
          <upload-files
            data-test="files"
            formControlName="files"
            name="files"
            validationField
            [fileType]="FileOther.WorkAttachments"
            [maxCount]="room"
          >
            <ng-template #title i18n>Attachments</ng-template>
            <ng-template #description i18n>Add photos or upload a file</ng-template>
          </upload-files>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="add" i18n type="submit" [disabled]="form.invalid">Add</button>
      </modal-footer>
    </form>
  `,
  styles: `
    modal-body {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class MaintenanceAddAttachmentModalComponent extends ModalBase<MaintenanceRequest, number> {
  private readonly maintenanceApi = inject(MaintenanceApi);

  /**
   * Templates reach only members of their component, so the imported constants are exposed as
   * fields.
   */
  protected readonly FileOther = FileOther;
  protected readonly VideoType = VideoType;
  protected readonly request = this.modalRef.data;
  /**
   * Slots left for files, worked out once from the request as it was when the modal opened. It
   * reads request, so it must stay declared below it. At zero or less the file field is not
   * rendered.
   */
  protected readonly room = MaintenanceConfig.MAX_ATTACHMENTS - this.request.files.length;
  /**
   * files is non-nullable, so a reset gives an empty array, not null, which would break the length
   * checks in the validator and in save.
   */
  protected readonly form = new FormGroup(
    {
      files: new FormControl<StoredFile[]>([], { nonNullable: true }),
      video: new FormControl<StoredFile | null>(null),
    },
    anyFile,
  );

  protected readonly save = async (): Promise<number> => {
    const { files, video } = this.form.getRawValue();
    // Spreading false or null adds nothing, so an empty kind is left out of the update. Two files
    // a and b without a video give { files: { added: { 0: a, 1: b } } } and a result of 2. A
    // failed update rejects save before the count is returned.
    await this.maintenanceApi.update(this.request.id, {
      ...(files.length > 0 && { files: { added: { ...files } } }),
      ...(video && { video }),
    });
    return files.length + (video ? 1 : 0);
  };
}
