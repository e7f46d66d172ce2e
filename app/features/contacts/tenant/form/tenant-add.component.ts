/*
 * Serves as the page for adding and for changing a tenant, with one form model behind both. The
 * base class supplies the page, the texts and the links; a loaded record decides whether saving
 * updates or creates. Once the form reports success, a newly added tenant is greeted with a
 * dialog.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactItemApi } from '../../contact/api/contact-item.api';
import { TenantRoute } from '../../contact/api/contact-route';
import { ContactAddBase } from '../../contact/shared/contact-add.base';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import type { Tenant, TenantRecord } from '../api/tenant';
import { TenantApi } from '../api/tenant.api';
import { TenantFormComponent } from './tenant-form.component';
import { TenantFormModel } from './tenant-form.model';

/** Adds a tenant, or changes the one that the page has loaded. */
@Component({
  selector: 'tenant-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactPhotoComponent, FormPageComponent, PicklineFormsModule, TenantFormComponent],
  template: `
    <form
      formPage
      [cancelLink]="cancelLink()"
      [doneLink]="doneLink"
      [doneText]="texts().done"
      [formGroup]="model.formGroup"
      [heading]="texts().heading"
      [hint]="texts().hint"
      [listLink]="routes.List"
      [listName]="listName()"
      [page]="page()"
      [send]="save"
      (sent)="greet($event)"
    >
      <contact-photo formSide [control]="model.formGroup.controls.avatar" [imageType]="photo" />
      <tenant-form [parentForm]="model" [tenant]="page()?.record()" />
    </form>
  `,
})
export class TenantAddComponent extends ContactAddBase<TenantRecord> {
  /**
   * The base class works with UserRole here, while the update call below takes its role from
   * UserClientRole. They are separate enums, so one can't simply stand in for the other.
   */
  protected readonly role = UserRole.Tenant;
  protected readonly routes = TenantRoute;
  private readonly contactItemApi = inject(ContactItemApi);
  private readonly tenantApi = inject(TenantApi);
  private readonly wellDoneService = inject(WellDoneService);
  protected readonly photo = ImageType.UserAva;

  protected readonly model = new TenantFormModel();
  protected readonly save = (entered: Entered<typeof this.model.formGroup>) => {
    // Looks for the record at the moment of sending. A loaded tenant with id 7 is updated under
    // that id; without a record the same values go to create. Both branches resolve with a Tenant,
    // which the form passes on to greet.
    const tenant = this.page()?.record();
    return tenant ? this.contactItemApi.update<Tenant>(UserClientRole.Tenant, tenant.id, entered) : this.tenantApi.create(entered);
  };

  protected greet(tenant: Tenant): void {
    // Having a page means that an existing tenant was changed, and that calls for no greeting.
    if (this.page()) return;
    // The dialog's code is imported here, so it is not loaded for people who merely change a
    // tenant.
    this.wellDoneService.openAfterNavigate(
      import('./tenant-well-done-modal.component').then((file) => file.TenantWellDoneModalComponent),
      tenant,
    );
  }
}
