/*
 * Builds the controls of a client form from shared groups plus the few that clients have of their
 * own. Without a client the controls start out empty.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { clientFormLimits, contactFormLimits } from '../../contact/api/contact-form-limits';
import { addressControls, businessControls, nameControls, reachControls } from '../../contact/shared/contact-form.model';
import type { Client } from '../api/client';

/**
 * Split off so that the short create dialog can use the same names and company limit without the
 * rest.
 */
export const clientNameControls = (client?: Partial<Client> | null) => ({
  ...nameControls(client),
  company: new FormControl(client?.company ?? null, Validators.maxLength(clientFormLimits.company)),
});

/** Drawn by `contact-form`, which says what is required. */
export class ContactForm extends FormModel {
  /**
   * Has no written type: TypeScript infers it from the assignment in the constructor, which keeps
   * each control's type known to `save`.
   */
  override readonly formGroup;

  constructor(client?: Partial<Client> | null) {
    super();
    // `files` is non-nullable, so a reset brings back its initial array instead of null.
    this.formGroup = new FormGroup({
      ...clientNameControls(client),
      ...reachControls(client),
      ...addressControls(client, clientFormLimits.address),
      ...businessControls(client),
      avatar: new FormControl(client?.avatar ?? null),
      middleName: new FormControl(client?.middleName ?? null, Validators.maxLength(contactFormLimits.name)),
      files: new FormControl(client?.files ?? [], { nonNullable: true }),
    });
  }
}
