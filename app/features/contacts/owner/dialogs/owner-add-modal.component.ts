import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import type { Owner } from '../api/owner';
import { OwnerApi } from '../api/owner.api';
import { OwnerAddModalForm } from './owner-add-modal.form';

/** For whoever misses an owner while doing something else. */
@Component({
  selector: 'owner-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, ContactNamesComponent, ModalModule, PicklineFormsModule],
  template: `
    <form data-test="create-new-owner" modal size="sm" [formGroup]="form" [send]="create" (sent)="modalRef.close($event)">
      <modal-title i18n>Add owner</modal-title>
      <modal-body>
        <div class="grid-form">
          <contact-names [parentFormGroup]="form" />
          <pickline-input data-test="email" formControlName="email" i18n-label label="Email" type="email" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Create</button>
      </modal-footer>
    </form>
  `,
})
export class OwnerAddModalComponent extends ModalBase<undefined, Owner> {
  private readonly ownerApi = inject(OwnerApi);

  protected readonly form = new OwnerAddModalForm().formGroup;
  protected readonly create = () => this.ownerApi.create(this.form.getRawValue());
}
