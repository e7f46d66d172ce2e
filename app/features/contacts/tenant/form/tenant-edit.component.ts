/*
 * Adds or changes a tenant, depending on whether the address names one. The page object holds that
 * id and the loaded record, the model holds what is entered, and the form directive connects them:
 * it calls save and then passes the result to greet.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactItemApi } from '../../contact/api/contact-item.api';
import { contactFormPage } from '../../contact/shared/contact-form-page';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import type { Tenant, TenantRecord } from '../api/tenant';
import { TenantApi } from '../api/tenant.api';
import { TenantFormComponent } from './tenant-form.component';
import { TenantFormModel } from './tenant-form.model';

/** Adds a tenant, or changes the one that the address names. */
@Component({
  selector: 'tenant-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactPhotoComponent, FormPageModule, TenantFormComponent],
  template: `
    <form formPage [formGroup]="model.formGroup" [page]="page" [send]="save" (sent)="greet($event)">
      <contact-photo formPhoto [control]="model.formGroup.controls.avatar" [imageType]="photo" />
      <tenant-form [parentForm]="model" [tenant]="page.record()" />
    </form>
  `,
})
export class TenantEditComponent {
  private readonly contactItemApi = inject(ContactItemApi);
  private readonly tenantApi = inject(TenantApi);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly photo = ImageType.UserAva;
  /**
   * Loads through the edit address, since the form needs the record as it is entered and not the
   * fuller one of the view page.
   */
  protected readonly page = contactFormPage<TenantRecord>(UserClientRole.Tenant, { load: (id) => this.tenantApi.getItemForEdit(id) });
  protected readonly model = new TenantFormModel();
  protected readonly save = (entered: Entered<typeof this.model.formGroup>) => {
    // Takes the id from the page and not from the record. With 7 in the address the entered values
    // update tenant 7; without an id they create a new one.
    const id = this.page.id();
    return id ? this.contactItemApi.update<Tenant>(UserClientRole.Tenant, id, entered) : this.tenantApi.create(entered);
  };

  protected greet(tenant: Tenant): void {
    // After a change there is nothing to celebrate, so the dialog is neither imported nor opened.
    if (this.page.isEdit) return;
    this.wellDoneService.openAfterNavigate(
      import('./tenant-well-done-modal.component').then((file) => file.TenantWellDoneModalComponent),
      tenant,
    );
  }
}
