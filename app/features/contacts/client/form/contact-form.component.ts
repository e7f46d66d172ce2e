/*
 * Lays out the fields of a client in sections: names, ways to reach them, address and attachments.
 * Each section gets the same form group and edits its controls in place, so there is no output;
 * the owner of the `ContactForm` reads the result from it. The photo is left to the page around
 * it, which binds the `avatar` control itself.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { FileOther } from '@app/ui/services/media/file-other';
import { ContactAddressComponent } from '../../contact/shared/contact-address.component';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import { ContactReachComponent } from '../../contact/shared/contact-reach.component';
import type { ContactForm } from './contact-form.model';

/** Everything about a client but the photo. */
@Component({
  selector: 'contact-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ContactAddressComponent,
    ContactNamesComponent,
    ContactReachComponent,
    FormSectionComponent,
    ReactiveFormsModule,
    UploadFilesComponent,
    ValidationFieldDirective,
  ],
  template: `
    @let group = parentForm().formGroup;
    <form-section heading="General information" i18n-heading><contact-names [parentFormGroup]="group" /></form-section>
    <form-section heading="Contact information" i18n-heading>
      <contact-reach isFirstEmailHidden [parentFormGroup]="group" />
    </form-section>
    <contact-address [parentFormGroup]="group" />
    <form-section heading="Attachments" i18n-heading>
      <upload-files name="files" validationField [fileType]="fileType" [formControl]="group.controls.files" />
    </form-section>
  `,
})
export class ContactFormComponent {
  /**
   * Whoever passes the model keeps it and sends it; this component neither copies nor resets it.
   * The first email is hidden in the reach section because it belongs to the client's account, so
   * the pro edits the further addresses.
   */
  readonly parentForm = input.required<ContactForm>();

  protected readonly fileType = FileOther.UserFile;
}
