import { FormControl, FormGroup, Validators } from '@angular/forms';
import { clientFormLimits, contactFormLimits } from '../../contact/api/contact-form-limits';
import { ContactFormModel, businessControls, nameControls, reachControls } from '../../contact/shared/contact-form.model';
import type { Client } from '../api/client';

export const clientNameControls = (client?: Partial<Client> | null) => ({
  ...nameControls(client),
  company: new FormControl(client?.company ?? null, Validators.maxLength(clientFormLimits.company)),
});

/** Drawn by `contact-form`, which says what is required. */
export class ContactForm extends ContactFormModel {
  override readonly formGroup;

  constructor(client?: Partial<Client> | null) {
    super(client, clientFormLimits.address);
    this.formGroup = new FormGroup({
      ...clientNameControls(client),
      ...reachControls(client),
      ...businessControls(client),
      // They go back as they came.
      id: new FormControl(client?.id ?? null),
      real_user: new FormControl(client?.real_user ?? null),
      avatar: new FormControl(client?.avatar ?? null),
      middleName: new FormControl(client?.middleName ?? null, Validators.maxLength(contactFormLimits.name)),
      files: new FormControl(client?.files ?? [], { nonNullable: true }),
    });
    if (this.hasAddress) this.addAddressFields();
  }
}
