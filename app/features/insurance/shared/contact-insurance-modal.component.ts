/*
 * Lets a landlord note a policy of a contact or change one, in the same dialog. The data of the
 * modal settles which: with an `id` the policy is updated, without one it is created for the
 * contact. The same data fills the form, and `save` turns what was entered into the matching
 * request.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FileOther } from '@app/ui/services/media/file-other';
import { type ContactInsurance, contactInsuranceLimits as limits } from '../api/contact-insurance';
import { ContactInsuranceApi } from '../api/contact-insurance.api';

/**
 * Only the contact has to be known. That way `{ contact_id: 7 }` does for a new policy, and a
 * whole policy for an existing one.
 */
export type EditedPolicy = Partial<ContactInsurance> & { contact_id: number };

/** A policy of a tenant, as the landlord notes it. */
export class ContactInsuranceForm extends FormGroup<{
  company_name: FormControl<string | null>;
  company_website: FormControl<string | null>;
  /**
   * The one text that can't be null, and the one field that has to be filled in.
   */
  policy_number: FormControl<string>;
  effective_date: FormControl<string | null>;
  expiration_date: FormControl<string | null>;
  details: FormControl<string | null>;
  files: FormControl<StoredFile[]>;
}> {
  constructor(policy: EditedPolicy) {
    const { least, most } = limits.policy_number;
    // Missing values become null, which the length rules accept, so those fields may stay empty.
    // The policy number starts as an empty string instead, which `required` rejects. The files are
    // cast through `unknown`, so the compiler doesn't check that those of the policy fit the
    // control.
    super({
      company_name: new FormControl(policy.company_name ?? null, Validators.maxLength(limits.company_name)),
      company_website: new FormControl(policy.company_website ?? null, [FormValidators.url, Validators.maxLength(limits.company_website)]),
      policy_number: new FormControl(policy.policy_number ?? '', {
        nonNullable: true,
        validators: [Validators.required, Validators.minLength(least), Validators.maxLength(most)],
      }),
      effective_date: new FormControl(policy.effective_date ?? null),
      expiration_date: new FormControl(policy.expiration_date ?? null),
      details: new FormControl(policy.details ?? null, Validators.maxLength(limits.details)),
      files: new FormControl((policy.files ?? []) as unknown as StoredFile[], { nonNullable: true }),
    });
  }
}

@Component({
  selector: 'contact-insurance-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, UploadFilesComponent],
  templateUrl: './contact-insurance-modal.component.html',
})
export class ContactInsuranceModalComponent extends ModalBase<EditedPolicy, ContactInsurance> {
  private readonly contactInsuranceApi = inject(ContactInsuranceApi);

  protected readonly fileType = FileOther.UserFile;
  /**
   * Settled when the dialog opens. `save` tests the same `id`, so the two have to be changed
   * together.
   */
  protected readonly isNew = !this.modalRef.data.id;
  protected readonly addText = $localize`Add`;
  protected readonly updateText = $localize`Update`;
  protected readonly form = new ContactInsuranceForm(this.modalRef.data);
  /**
   * The values as a signal, which lets a template with `OnPush` follow what is typed.
   */
  protected readonly value = controlValueSignal(this.form);

  /**
   * With `{ id: 3, contact_id: 7 }` this calls `update(3, entered)`. With `{ contact_id: 7 }` it
   * creates the policy from all values of the form, nulls included, and adds the contact, which
   * has no control of its own.
   */
  protected readonly save = (entered: Entered<ContactInsuranceForm>): Promise<ContactInsurance> => {
    const { id, contact_id } = this.modalRef.data;
    return id ? this.contactInsuranceApi.update(id, entered) : this.contactInsuranceApi.create({ ...this.form.getRawValue(), contact_id });
  };
}
