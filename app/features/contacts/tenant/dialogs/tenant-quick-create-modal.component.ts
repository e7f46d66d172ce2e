import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { AdditionalEmailComponent } from '@app/ui/forms/phone/additional-email.component';
import { AdditionalPhoneComponent } from '@app/ui/forms/phone/additional-phone.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ContactNamesComponent } from '../../contact/shared/contact-names.component';
import type { Tenant } from '../api/tenant';
import { TenantApi } from '../api/tenant.api';
import { TenantQuickCreateForm } from './tenant-quick-create.form';

/** For whoever misses a tenant while doing something else. */
@Component({
  selector: 'tenant-quick-create-modal',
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
      <modal-title i18n>Create tenant</modal-title>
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
export class TenantQuickCreateModalComponent extends ModalBase<undefined, Tenant> {
  private readonly tenantApi = inject(TenantApi);

  protected readonly form = new TenantQuickCreateForm().formGroup;
  protected readonly create = () => this.tenantApi.create(this.form.getRawValue());
}
