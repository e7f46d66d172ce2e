/*
 * Draws the fields of an owner on a form model that the parent page owns, and lets the user add or
 * remove the emergency contact. The model changes its controls outside of signals, so the form's
 * value is turned into a signal here, and what depends on the controls is computed again when that
 * value changes.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { FileOther } from '@app/ui/services/media/file-other';
import { ContactAddressComponent } from '../../contact/shared/contact-address.component';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import { ContactReachComponent } from '../../contact/shared/contact-reach.component';
import { EmergencyContactComponent } from '../../contact/shared/emergency-contact.component';
import type { Owner } from '../api/owner';
import type { OwnerForm } from './owner-form.model';

/** Everything about an owner but the photo. */
@Component({
  selector: 'owner-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactAddressComponent,
    ContactNamesComponent,
    ContactReachComponent,
    EmergencyContactComponent,
    FormSectionComponent,
    LinkAddDirective,
    LinkDirective,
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
  private readonly value = controlValueSignal(this.form);
  /**
   * The getter on the model is no signal, so reading it alone would never refresh this. Reading
   * `value` first ties it to the form: replacing the control changes the form's value, and the
   * getter is then asked again. It gives the group, or null when there is none.
   */
  protected readonly emergencyContact = computed(() => this.value() && this.parentForm().emergencyContact);

  protected toggleEmergencyContact(): void {
    // Removing drops what was entered: adding again starts with an empty group.
    if (this.emergencyContact()) this.parentForm().removeEmergencyContact();
    else this.parentForm().addEmergencyContact();
    // Replacing a control does not make the form dirty, so the toggle marks it to count as a
    // change by the user.
    this.form().markAsDirty();
  }
}
