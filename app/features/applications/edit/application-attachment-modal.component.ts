/*
 * Edits the attachments of an application in a dialog whose form is filled from the given
 * collection. On submit the entered changes go to the API, and the dialog then closes with the
 * complete lists. The request thus carries only what was entered, while the caller receives
 * everything the form holds.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Application } from '../api/application';
import { ApplicationJsonApi } from '../api/application-json.api';
import type { FieldRules } from '../api/customization';
import { ApplicationAttachmentFormComponent } from '../forms/application-attachment-form.component';
import { type ApplicationAttachments, ApplicationAttachmentsForm } from '../forms/application-attachments.form';

export interface AttachmentFormData {
  collection: ApplicationAttachments;
  applicationID: Application['id'];
  /**
   * Goes to the form component through the template; the form group itself is built from the
   * collection alone.
   */
  requiredRules: FieldRules<'attachments'>;
}

@Component({
  selector: 'application-attachment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationAttachmentFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Attachments</modal-title>
      <modal-body><application-attachment-form [parentFormGroup]="form" [requiredRules]="modalRef.data.requiredRules" /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="update" i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
})
export class ApplicationAttachmentModalComponent extends ModalBase<AttachmentFormData, ApplicationAttachments> {
  private readonly applicationApi = inject(ApplicationJsonApi);

  protected readonly form = new ApplicationAttachmentsForm(this.modalRef.data.collection).formGroup;
  protected readonly save = async (changes: Entered<typeof this.form>): Promise<ApplicationAttachments> => {
    // Read before the request, so that the result is what was submitted even if the form changes
    // while the request is under way. getRawValue also includes disabled controls, which value
    // would leave out.
    const lists = this.form.getRawValue();
    await this.applicationApi.update(this.modalRef.data.applicationID, changes);
    return lists;
  };
}
