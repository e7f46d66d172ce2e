/*
 * Lets a landlord edit the shared and the private files of a lease in one dialog. The form starts
 * with the lists that the opener passes in, and Update stays disabled until the form differs from
 * them. On submit the form frame calls `save`, and what comes back from the server closes the
 * dialog as its result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { UploadLayoutGroupComponent, UploadLayoutGroupPlaceholderDirective } from '@app/ui/files/fields/upload-layout-group.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { formDirtyCheck } from '@app/ui/forms/model/form-dirty-check';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FileOther } from '@app/ui/services/media/file-other';
import { type LeaseAttachments, LeaseViewApi } from './lease-view.api';

/**
 * What the opener has to pass: both lists as they are now, which become the starting values of the
 * form, and the id that the request goes to.
 */
export interface LeaseAttachmentData extends LeaseAttachments {
  /** Of the lease. */
  id: number | string;
}

@Component({
  selector: 'lease-view-attachment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, UploadLayoutGroupComponent, UploadLayoutGroupPlaceholderDirective],
  template: `
    <form edits modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Attachments</modal-title>
      <modal-body>
        <p i18n>
          Here you can upload any additional files to share with the tenant (Shared attachments) or files that are visible only to you
          (Private attachments).
        </p>
        <upload-layout-group
          formControlName="files"
          i18n-label
          label="Shared attachments"
          name="files"
          validationField
          [fileType]="FileOther.Leases"
        >
          <upload-layout-group-placeholder i18n>No shared attachments yet</upload-layout-group-placeholder>
        </upload-layout-group>
        <upload-layout-group
          formControlName="files_private"
          i18n-label
          label="Private attachments"
          name="files_private"
          validationField
          [fileType]="FileOther.LeasesFilePrivate"
        >
          <upload-layout-group-placeholder i18n>No private attachments yet</upload-layout-group-placeholder>
        </upload-layout-group>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="update" i18n type="submit" [disabled]="!isChanged()">Update</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    upload-layout-group + upload-layout-group {
      margin-top: var(--space-5);
    }

    upload-layout-group-placeholder {
      color: var(--muted);
    }
  `,
})
export class LeaseViewAttachmentModalComponent extends ModalBase<LeaseAttachmentData, LeaseAttachments> {
  private readonly leaseViewApi = inject(LeaseViewApi);
  /**
   * Has to stand above `form`, since fields are initialised in order and the form reads the lists
   * from here.
   */
  private readonly data = this.modalRef.data;

  /**
   * A template sees only members of its class, so the enum is repeated here for the two `fileType`
   * bindings.
   */
  protected readonly FileOther = FileOther;
  /**
   * The names of the controls are also the `formControlName` values in the template, so they
   * change together. `nonNullable` keeps null out of the value types and makes a reset return to
   * the files that were passed in.
   */
  protected readonly form = new FormGroup({
    files: new FormControl(this.data.files, { nonNullable: true }),
    files_private: new FormControl(this.data.files_private, { nonNullable: true }),
  });
  /**
   * Undefined until the check first emits, which the template treats like false, so the button
   * starts out disabled. It needs the finished form, and `toSignal` needs the injection context
   * that a field initialiser has.
   */
  protected readonly isChanged = toSignal(formDirtyCheck(this.form));
  /**
   * An arrow function, because the template hands it over as a value through `[send]` and it must
   * keep its `this`. The form follows the lease in calling the shared list `files`, while the
   * request calls it `files_shared`, so the name is changed here.
   */
  protected readonly save = ({ files, files_private }: Entered<typeof this.form>) =>
    this.leaseViewApi.uploadAttachment(this.data.id, { files_shared: files, files_private });
}
