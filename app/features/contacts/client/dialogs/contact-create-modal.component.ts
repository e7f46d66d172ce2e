/*
 * Creates a client from a short form in a dialog. The component builds the form and the sending
 * function and hands both to `contact-create-dialog`, while the email and phone fields work on the
 * same form group. `ModalBase<undefined, Client>` means that it takes no input and closes with a
 * `Client`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AdditionalEmailComponent } from '@app/ui/forms/phone/additional-email.component';
import { AdditionalPhoneComponent } from '@app/ui/forms/phone/additional-phone.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { contactFormLimits } from '../../contact/api/contact-form-limits';
import { ContactCreateDialogComponent } from '../../contact/shared/contact-create-dialog.component';
import type { Client } from '../api/client';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { clientNameControls } from '../form/contact-form.model';

/** For whoever misses a client while doing something else. */
@Component({
  selector: 'contact-create-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AdditionalEmailComponent, AdditionalPhoneComponent, ContactCreateDialogComponent],
  template: `
    <contact-create-dialog heading="Add contact" i18n-heading [create]="create" [form]="form">
      <additional-email [parentFormGroup]="form" />
      <additional-phone [parentFormGroup]="form" />
    </contact-create-dialog>
  `,
})
export class ContactCreateModalComponent extends ModalBase<undefined, Client> {
  private readonly professionalContactApi = inject(ProfessionalContactApi);

  /**
   * The name and company controls come from the full form's model, so both forms keep the same
   * limits. The address is `email_2`, the pro's own entry, since `email` belongs to the client's
   * account.
   */
  protected readonly form = new FormGroup({
    ...clientNameControls(),
    email_2: new FormControl('', Validators.maxLength(contactFormLimits.email)),
    phone: new FormControl(''),
  });
  /**
   * An arrow function keeps `this` when the dialog calls it. The values are read at that moment,
   * and `getRawValue` includes disabled controls too.
   */
  protected readonly create = () => this.professionalContactApi.createItem(this.form.getRawValue());
}
