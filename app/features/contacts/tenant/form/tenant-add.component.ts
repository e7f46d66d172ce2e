import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactItemApi } from '../../contact/api/contact-item.api';
import { TenantRoute } from '../../contact/api/contact-route';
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
      i18n-listName
      listName="Tenants"
      [cancelLink]="cancelLink()"
      [doneLink]="doneLink"
      [doneText]="texts().done"
      [formGroup]="model().formGroup"
      [heading]="texts().heading"
      [hint]="texts().hint"
      [isReturning]="false"
      [listLink]="listLink"
      [page]="page()"
      [read]="read"
      [send]="save"
      (sent)="greet($event)"
    >
      <contact-photo formSide [control]="model().formGroup.controls.avatar" [imageType]="photo" />
      @if (!page() || page()!.record()) {
        <tenant-form [parentForm]="model()" [tenant]="page()?.record()" />
      }
    </form>
  `,
})
export class TenantAddComponent {
  readonly page = input<RecordPage<TenantRecord>>();

  private readonly contactItemApi = inject(ContactItemApi);
  private readonly tenantApi = inject(TenantApi);
  private readonly wellDoneService = inject(WellDoneService);
  private readonly role = inject(USER_ROLE_I18N)[UserRole.Tenant];
  protected readonly photo = ImageType.UserAva;

  protected readonly model = computed(() => new TenantFormModel(this.page()?.record()));
  protected readonly texts = computed(() =>
    this.page()
      ? { heading: $localize`Edit ${this.role}:role:`, done: $localize`${this.role}:role: has been updated` }
      : {
          heading: $localize`Add ${this.role}:role:`,
          hint: $localize`A name is enough to begin. The rest can follow later.`,
          done: $localize`${this.role}:role: has been created`,
        },
  );

  protected readonly listLink = TenantRoute.List;
  protected readonly cancelLink = computed(() => {
    const tenant = this.page()?.record();
    return tenant && TenantRoute.View(tenant.id);
  });
  protected readonly doneLink = ({ id }: Tenant) => TenantRoute.View(id);

  /** The form is made of the record. */
  protected readonly read = () => ({});

  protected readonly save = () => {
    const entered = this.model().formGroup.getRawValue();
    const tenant = this.page()?.record();
    return tenant
      ? this.contactItemApi.update<Tenant>(UserClientRole.Tenant, tenant.id, { ...tenant, ...entered })
      : this.tenantApi.create(entered);
  };

  protected greet(tenant: Tenant): void {
    if (this.page()) return;
    this.wellDoneService.openAfterNavigate(
      import('./tenant-well-done-modal.component').then((file) => file.TenantWellDoneModalComponent),
      tenant,
    );
  }
}
