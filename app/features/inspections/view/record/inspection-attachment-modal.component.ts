/*
 * Edits the photos and the video of an existing record without showing its other fields. The form
 * is filled from the record that the modal gets, and on submit it calls save. What comes back is
 * passed to modalRef.close, so the opener receives the updated record.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { inBackground } from '@app/core/http/request-context';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { InspectionElement, InspectionSection } from '../../api/inspection';
import { InspectionItemSectionRecordApi } from '../../api/inspection.api';
import { attachmentControls } from './inspection-record.form';
import { InspectionViewAttachmentFormComponent } from './inspection-view-attachment-form.component';

/** The photos and the video of a record alone. */
@Component({
  selector: 'application-attachment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InspectionViewAttachmentFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add gallery</modal-title>
      <modal-body><inspection-view-attachment-form [parentFormGroup]="form" /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel-button" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm-button" i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
})
export class InspectionAttachmentModalComponent extends ModalBase<
  { section: InspectionSection; record: InspectionElement },
  InspectionElement
> {
  private readonly inspectionItemSectionRecordApi = inject(InspectionItemSectionRecordApi);
  /**
   * Uses the same controls as the full record form, so both dialogs start from the same values: an
   * empty list without photos and null without a video.
   */
  protected readonly form = new FormGroup(attachmentControls(this.modalRef.data.record));

  /**
   * An arrow function, because the form gets it as a value through [send] and `this` would be lost
   * with a plain method.
   */
  protected readonly save = (entered: Entered<typeof this.form>) => {
    const { record, section } = this.modalRef.data;
    // The section goes along with each update, although the form has no control for it. It is
    // written last, so what was entered cannot replace it.
    return this.inspectionItemSectionRecordApi.update(record.id, { ...entered, section_id: section.id }, inBackground());
  };
}
