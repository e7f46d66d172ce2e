/*
 * Dialog for the purchase data of a property, with its template in a separate file.
 * PropertyPurchaseForm builds the controls and their rules from the record, if there is one, and
 * recordFormGroup wraps them as the one entry under 'purchase', which gives the group the same
 * shape as the other record dialogs.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Purchase } from '../../../api/home-records';
import { RecordFormComponent, recordFormGroup } from '../record-form.component';
import type { RecordFormData } from '../record-kind';
import { PropertyPurchaseForm } from './property-purchase.form';

@Component({
  selector: 'property-purchase-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RecordFormComponent, UploadFilesComponent],
  templateUrl: './property-purchase-modal.component.html',
})
export class PropertyPurchaseModalComponent extends ModalBase<RecordFormData<Purchase>, unknown> {
  protected readonly data = this.modalRef.data;
  protected readonly fileType = FileOther.PropertyFile;
  protected readonly heading = { add: $localize`Add purchase`, edit: $localize`Edit purchase` };
  protected readonly note = $localize`You can add, store and track the property purchase information.`;

  /**
   * Has to follow data, since class fields initialise from top to bottom and the form below needs
   * both.
   */
  protected readonly fields = new PropertyPurchaseForm(this.data.item).formGroup;
  protected readonly form = recordFormGroup('purchase', this.data.item, this.fields);
}
