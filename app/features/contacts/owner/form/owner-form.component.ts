import { ChangeDetectionStrategy, Component, computed, input, linkedSignal } from '@angular/core';
import { FormGroup, ReactiveFormsModule } from '@angular/forms';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { FileOther } from '@app/ui/services/media/file-other';
import { ContactAddressComponent } from '../../contact/shared/contact-address.component';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import { ContactReachComponent } from '../../contact/shared/contact-reach.component';
import { EmergencyContactComponent } from '../../contact/shared/emergency-contact.component';
import type { EmergencyContactFormGroup } from '../../contact/shared/emergency-contact.form';
import type { Owner } from '../api/owner';
import type { OwnerForm } from './owner-form.model';

/** Everything about an owner but the photo. */
@Component({
  selector: 'owner-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ContactAddressComponent,
    ContactNamesComponent,
    ContactReachComponent,
    EmergencyContactComponent,
    FormSectionComponent,
    ReactiveFormsModule,
    UploadFilesComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './owner-form.component.html',
  styles: `
    .toggle {
      margin-top: var(--space-3);
    }
  `,
})
export class OwnerFormComponent {
  readonly parentForm = input.required<OwnerForm>();
  /** None for a new one. */
  readonly owner = input<Owner>();

  protected readonly fileType = FileOther.OwnerFile;
  protected readonly form = computed(() => this.parentForm().formGroup);
  protected readonly emergencyContact = linkedSignal(() => this.readEmergencyContact());

  protected toggleEmergencyContact(): void {
    if (this.emergencyContact()) this.parentForm().removeEmergencyContact();
    else this.parentForm().addEmergencyContact();
    this.emergencyContact.set(this.readEmergencyContact());
  }

  /** A group while there is one. */
  private readEmergencyContact(): EmergencyContactFormGroup | null {
    const control = this.form().get('emergency_contact');
    return control instanceof FormGroup ? (control as EmergencyContactFormGroup) : null;
  }
}
