/*
 * Offers a short form for a new tenant in a dialog. The shared create dialog, the extra emails and
 * the extra phones all work on the same form group, so whatever is entered in any of them ends up
 * in one request.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AdditionalEmailComponent } from '@app/ui/forms/phone/additional-email.component';
import { AdditionalPhoneComponent } from '@app/ui/forms/phone/additional-phone.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ContactCreateDialogComponent } from '../../contact/shared/contact-create-dialog.component';
import type { Tenant } from '../api/tenant';
import { TenantApi } from '../api/tenant.api';
import { TenantQuickCreateForm } from './tenant-quick-create.form';

/** For whoever misses a tenant while doing something else. */
@Component({
  selector: 'tenant-quick-create-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AdditionalEmailComponent, AdditionalPhoneComponent, ContactCreateDialogComponent],
  template: `
    <contact-create-dialog heading="Add tenant" i18n-heading [create]="create" [form]="form">
      <additional-email [parentFormGroup]="form" />
      <additional-phone [parentFormGroup]="form" />
    </contact-create-dialog>
  `,
})
export class TenantQuickCreateModalComponent extends ModalBase<undefined, Tenant> {
  private readonly tenantApi = inject(TenantApi);

  protected readonly form = new TenantQuickCreateForm().formGroup;
  /**
   * An arrow function, because it is passed to the dialog as a value and still needs this
   * component. It reads the form when called, and getRawValue includes disabled controls too.
   */
  protected readonly create = () => this.tenantApi.create(this.form.getRawValue());
}
