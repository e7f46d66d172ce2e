/*
 * Lets a landlord pick tenants for a maintenance request and sends the choice on submit. The form
 * keeps the picked ids and one row per tenant, the embedded form component edits them, and `save`
 * first stores newly typed addresses and then updates the request. The number of added tenants
 * becomes the result with which the modal closes.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TenantApi } from '@app/features/contacts/tenant/api/tenant.api';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceConfig } from '../../api/maintenance-terms';
import { MaintenanceApi } from '../../api/maintenance.api';
import { MaintenanceAddTenantFormComponent } from './maintenance-add-tenant-form.component';
import { type Candidate, MaintenanceTenantSelectionForm } from './maintenance-tenant-selection.form';

interface AddTenantData {
  request: MaintenanceRequest;
  /** Who can be added. */
  tenants: readonly Candidate[];
}

@Component({
  selector: 'maintenance-add-tenant-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaintenanceAddTenantFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add tenants</modal-title>
      <modal-body>
        <p i18n>
          If your tenant is connected with you, the request will be automatically shared with them and posted on their Tenant Portal.
        </p>
        <maintenance-add-tenant-form [form]="form" [tenants]="modalRef.data.tenants" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="add" i18n type="submit">Add</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class MaintenanceAddTenantModalComponent extends ModalBase<AddTenantData, number> {
  private readonly maintenanceApi = inject(MaintenanceApi);
  private readonly tenantApi = inject(TenantApi);

  /**
   * Tenants already on the request count against the maximum: if 10 are allowed and 8 are there,
   * two more can be picked. `modalRef` comes from the base class, which is constructed before this
   * field is set.
   */
  protected readonly form = new MaintenanceTenantSelectionForm(
    this.modalRef.data.tenants,
    MaintenanceConfig.MAX_TENANTS - this.modalRef.data.request.tenants.length,
  );

  protected readonly save = async (): Promise<number> => {
    const rows = this.form.controls.list.controls;
    // An enabled email field marks a row that is to be shared though its tenant has no address
    // yet. If storing the addresses fails, the await throws and the request is not updated.
    const emails = rows.filter(({ controls }) => controls.email.enabled).map(({ id, controls }) => ({ id, email: controls.email.value }));
    // Nothing can be shared before that.
    if (emails.length) await this.tenantApi.updateEmail(emails);
    // The switch is read from its own control, since the value of a form group leaves out disabled
    // controls, and a connected tenant's switch is disabled.
    const added = rows.map(({ id, controls }) => ({ item: { id }, shared: controls.shared.value }));
    // Spreading the array gives an object keyed by position, so two rows go out under the keys 0
    // and 1.
    await this.maintenanceApi.update(this.modalRef.data.request.id, { tenants: { added: { ...added } } });
    return added.length;
  };
}
