import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { AdditionalEmailComponent } from '@app/ui/forms/phone/additional-email.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import type { Professional } from '../api/professional';
import { ProfessionalApi } from '../api/professional.api';
import { ProfessionalCategorySelectComponent } from '../shared/professional-category-select.component';
import { ProfessionalAddModalForm } from './professional-add-modal.form';

/** For whoever misses a service pro while doing something else. */
@Component({
  selector: 'professional-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AdditionalEmailComponent,
    BtnDefaultDirective,
    BtnDirective,
    ContactNamesComponent,
    ModalModule,
    PicklineFormsModule,
    ProfessionalCategorySelectComponent,
  ],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="create" (sent)="modalRef.close($event)">
      <modal-title i18n>Create service pro</modal-title>
      <modal-body>
        <div class="grid-form">
          <contact-names [parentFormGroup]="form" />
          <professional-category-select [control]="form.controls.category" />
          <additional-email [parentFormGroup]="form" />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Create</button>
      </modal-footer>
    </form>
  `,
})
export class ProfessionalAddModalComponent extends ModalBase<undefined, Professional> {
  private readonly professionalApi = inject(ProfessionalApi);

  protected readonly form = new ProfessionalAddModalForm().formGroup;
  protected readonly create = () => this.professionalApi.create(this.form.getRawValue());
}
