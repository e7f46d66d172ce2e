/*
 * Asks for the few details that a new service pro needs and sends them to the API. The modal owns
 * the form and the request, and hands both to `contact-create-dialog`, which frames the fields for
 * category and email.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AdditionalEmailComponent } from '@app/ui/forms/phone/additional-email.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ContactCreateDialogComponent } from '../../contact/shared/contact-create-dialog.component';
import type { Professional } from '../api/professional';
import { ProfessionalApi } from '../api/professional.api';
import { ProfessionalCategorySelectComponent } from '../shared/professional-category-select.component';
import { ProfessionalAddModalForm } from './professional-add-modal.form';

/** For whoever misses a service pro while doing something else. */
@Component({
  selector: 'professional-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AdditionalEmailComponent, ContactCreateDialogComponent, ProfessionalCategorySelectComponent],
  template: `
    <contact-create-dialog heading="Add service pro" i18n-heading [create]="create" [form]="form">
      <professional-category-select [control]="form.controls.category" />
      <additional-email [parentFormGroup]="form" />
    </contact-create-dialog>
  `,
})
export class ProfessionalAddModalComponent extends ModalBase<undefined, Professional> {
  private readonly professionalApi = inject(ProfessionalApi);

  /**
   * Made once per modal, so each opening starts with empty fields.
   */
  protected readonly form = new ProfessionalAddModalForm().formGroup;
  /**
   * An arrow function, since it is passed on as an input and must keep its `this`; `getRawValue`
   * includes disabled controls as well.
   */
  protected readonly create = () => this.professionalApi.create(this.form.getRawValue());
}
