/*
 * Draws the fields of a tenant's form on controls it does not own: the parent builds a
 * TenantFormModel and passes it in, and what the user types lands in that same model, where the
 * parent can read it. The form group and the birthday value are derived from the input by signals,
 * so both follow if the parent hands over another model.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PetFieldsComponent } from '@app/features/applications/shared/pet-fields.component';
import { VehicleFieldsComponent } from '@app/features/applications/shared/vehicle-fields.component';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { AdditionalEmailComponent } from '@app/ui/forms/phone/additional-email.component';
import { AdditionalPhoneComponent } from '@app/ui/forms/phone/additional-phone.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { DateDiffAsYearsPipe } from '@app/ui/services/dates/date-diff-as-years.pipe';
import { FileOther } from '@app/ui/services/media/file-other';
import { tenantFormLimits } from '../../contact/api/contact-form-limits';
import { ContactAddressComponent } from '../../contact/shared/contact-address.component';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import { EmergencyContactComponent } from '../../contact/shared/emergency-contact.component';
import type { TenantRecord } from '../api/tenant';
import type { TenantFormModel } from './tenant-form.model';

/** Everything about a tenant but the photo. */
@Component({
  selector: 'tenant-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AdditionalEmailComponent,
    AdditionalPhoneComponent,
    ContactAddressComponent,
    ContactNamesComponent,
    DateDiffAsYearsPipe,
    EmergencyContactComponent,
    FormListComponent,
    FormListItemDirective,
    FormSectionComponent,
    PetFieldsComponent,
    PicklineFormsModule,
    PicklineInputStubComponent,
    UploadFilesComponent,
    VehicleFieldsComponent,
  ],
  templateUrl: './tenant-form.component.html',
})
export class TenantFormComponent {
  /**
   * Angular throws if a required input is read before it is set, which is why the fields below
   * reach it through functions and not directly.
   */
  readonly parentForm = input.required<TenantFormModel>();
  /** None for a new one. */
  readonly tenant = input<TenantRecord>();

  /**
   * A template sees only class members, so the imported limits are exposed here. TenantFormModel
   * takes its address and emergency limits from the same object.
   */
  protected readonly limits = tenantFormLimits;
  protected readonly fileType = FileOther.UserFile;

  protected readonly form = computed(() => this.parentForm().formGroup);
  /**
   * Given as a getter, not as a control, because the control belongs to whichever form group is
   * current.
   */
  protected readonly birthday = controlValueSignal(() => this.form().controls.birthday);
}
