import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { AdditionalEmailComponent } from '@app/ui/forms/phone/additional-email.component';
import { AdditionalPhoneComponent } from '@app/ui/forms/phone/additional-phone.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { contactFormLimits } from '../../contact/api/contact-form-limits';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import type { Client } from '../api/client';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { clientNameControls } from '../form/contact-form.model';

/** For whoever misses a client while doing something else. */
@Component({
  selector: 'contact-create-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AdditionalEmailComponent,
    AdditionalPhoneComponent,
    BtnDefaultDirective,
    BtnDirective,
    ContactNamesComponent,
    ModalModule,
    PicklineFormsModule,
  ],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="create" (sent)="modalRef.close($event)">
      <modal-title i18n>Create contact</modal-title>
      <modal-body>
        <div class="grid-form">
          <contact-names [parentFormGroup]="form" />
          <additional-email [parentFormGroup]="form" />
          <additional-phone [parentFormGroup]="form" />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Create</button>
      </modal-footer>
    </form>
  `,
})
export class ContactCreateModalComponent extends ModalBase<undefined, Client> {
  private readonly professionalContactApi = inject(ProfessionalContactApi);

  protected readonly form = new FormGroup({
    ...clientNameControls(),
    email_2: new FormControl('', Validators.maxLength(contactFormLimits.email)),
    phone: new FormControl(''),
  });
  protected readonly create = () => this.professionalContactApi.createItem(this.form.getRawValue());
}
