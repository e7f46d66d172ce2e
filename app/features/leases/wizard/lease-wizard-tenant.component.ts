/*
 * Lets the user choose the tenants of the lease in a picker that is bound to the wizard form's
 * `tenantIds`. The control receives the ids, while `clientChange` brings the full records to
 * `take`, which hands them to the form. Both have to arrive, because the control stays invalid
 * until it has as many ids as the form has clients.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { avatarFields } from '@app/features/contacts/contact/api/contact-list-query';
import { ContactType } from '@app/features/contacts/contact/api/contact-type';
import type { UserClientItem, UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import { UserClientSelectCreateDirective } from '@app/features/contacts/pickers/user-client-select-create.directive';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { PickerQuery } from '@app/ui/patterns/picker/picker';
import type { LeaseTenant } from '../api/lease-write';
import type { LeaseWizardForm } from './lease-wizard.form';

/** Those who sign the lease. */
@Component({
  selector: 'lease-wizard-tenant',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UserClientSelectComponent, UserClientSelectCreateDirective],
  template: `
    <user-client-select
      i18n-label
      i18n-placeholder
      label="Tenants"
      name="residents"
      placeholder="All who sign the lease"
      type="multiple"
      userClientSelectCreate
      userClientSelectCreateRole="tenant"
      validationField
      [formControl]="form().tenantIds"
      [payload]="query"
      [preselect]="false"
      (clientChange)="take($event)"
    />
  `,
  host: { class: 'grid-form' },
})
export class LeaseWizardTenantComponent {
  readonly form = input.required<LeaseWizardForm>();

  /**
   * The records end up as the form's clients, so the fields matter beyond the picker: `status`
   * decides whether the share step is asked, and `name` appears in the wizard's list of tenants.
   */
  protected readonly query: PickerQuery<UserClientRecord> = {
    fields: { userClient: ['name', 'role', 'email', 'status'], avatar: avatarFields },
    include: ['avatar'],
    filter: { roles: [UserClientRole.Tenant], contact_type: ContactType.Active },
  };

  /** Without any there is nothing to go on with. */
  protected take(chosen: readonly UserClientItem[]): void {
    // An empty choice leaves the former clients in place, and the empty control fails its required
    // validator. The cast switches type checking off, so a field missing from `query` isn't
    // noticed here.
    if (chosen.length) this.form().setClients(chosen.map((client) => ({ ...client, id: Number(client.id) }) as unknown as LeaseTenant));
  }
}
