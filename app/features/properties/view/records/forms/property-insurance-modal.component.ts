/*
 * Backs the modal in which an insurance is added or edited. The item from the modal's data, if
 * there is one, fills the form model, and its fields are then wrapped by recordFormGroup under the
 * insurances key. Two controls are also exposed as signals, so that the template can follow them
 * under OnPush.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { reminderOffsetI18n } from '@app/core/model/reminder-offset-i18n';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { Insurance } from '../../../api/home-records';
import { PropertyFormLimits } from '../../../api/property-form-limits';
import { RecordFormComponent, recordFormGroup } from '../record-form.component';
import type { RecordFormData } from '../record-kind';
import { PropertyInsuranceForm } from './property-insurance.form';

@Component({
  selector: 'property-insurance-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, RecordFormComponent],
  templateUrl: './property-insurance-modal.component.html',
})
export class PropertyInsuranceModalComponent extends ModalBase<RecordFormData<Insurance>, unknown> {
  /**
   * Must stay above fields and form, because class fields are initialized in order and both read
   * it.
   */
  protected readonly data = this.modalRef.data;
  protected readonly heading = { add: $localize`Add insurance`, edit: $localize`Edit insurance` };
  protected readonly note = $localize`You can add, store and track the property insurance information. You can add up to ${PropertyFormLimits.insurances}:count: insurance records.`;
  protected readonly periods = transMapper(reminderOffsetI18n);

  protected readonly fields = new PropertyInsuranceForm(this.data.item).formGroup;
  protected readonly isReminding = controlValueSignal(this.fields.controls.notification);
  /**
   * Tracks the effective date as it is typed, not just the one that was saved.
   */
  protected readonly start = controlValueSignal(this.fields.controls.effective_date);
  /**
   * Wraps the same group that the signals watch, so all of them see the same input.
   */
  protected readonly form = recordFormGroup('insurances', this.data.item, this.fields);
}
