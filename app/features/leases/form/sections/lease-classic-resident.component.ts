/*
 * Keeps three things in step when tenants are picked: the id control, the `clients` model and the
 * residents form. The picker writes the ids and reports the chosen records to `take`. On an edited
 * lease, `askForLost` first asks about each stored tenant who is missing from the choice. Only
 * when nobody has to stay does the new choice replace `clients` and reach the residents form.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, model } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { avatarFields } from '@app/features/contacts/contact/api/contact-list-query';
import { ContactType } from '@app/features/contacts/contact/api/contact-type';
import type { UserClientItem, UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import { UserClientSelectCreateDirective } from '@app/features/contacts/pickers/user-client-select-create.directive';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { PickerQuery } from '@app/ui/patterns/picker/picker';
import type { LandlordLease, LeaseTenant } from '../../api/lease-write';
import { LeaseTenantShareComponent } from '../../shared/lease-tenant-share.component';
import { LeaseClassicActionService } from '../lease-classic-action.service';
import type { LeaseClassicMode } from '../lease-classic-mode';
import type { LeaseClassicPropertyForm } from '../models/lease-classic-property.form';
import { LeaseClassicDependentComponent } from './lease-classic-dependent.component';

/** The tenants, who of them sees the lease, and who lives with them. */
@Component({
  selector: 'lease-classic-resident',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LeaseClassicDependentComponent,
    LeaseTenantShareComponent,
    PicklineFormsModule,
    UserClientSelectComponent,
    UserClientSelectCreateDirective,
  ],
  template: `
    <user-client-select
      i18n-label
      i18n-placeholder
      label="Tenants"
      name="resident_ids"
      placeholder="All who sign the lease"
      type="multiple"
      userClientSelectCreate
      userClientSelectCreateRole="tenant"
      [formControl]="ids()"
      [payload]="query"
      [preselect]="false"
      (clientChange)="take($event)"
    />
    @if (clients().length) {
      <lease-tenant-share [parentForm]="parentForm().residentsForm" [(clients)]="clients" />
    }
    <lease-classic-dependent [parentForm]="parentForm()" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class LeaseClassicResidentComponent {
  readonly parentForm = input.required<LeaseClassicPropertyForm>();
  readonly type = input.required<LeaseClassicMode>();
  readonly lease = input<LandlordLease>();
  /**
   * Two-way, since both this component and the share list in its template change it.
   */
  readonly clients = model.required<readonly LeaseTenant[]>();

  private readonly leaseClassicActionService = inject(LeaseClassicActionService);

  protected readonly ids = computed(() => this.parentForm().formGroup.controls.resident_ids);
  protected readonly query: PickerQuery<UserClientRecord> = {
    fields: { userClient: ['name', 'role', 'email', 'status'], avatar: avatarFields },
    include: ['avatar'],
    filter: { roles: [UserClientRole.Tenant], contact_type: ContactType.Active },
  };

  protected async take(chosen: readonly UserClientItem[]): Promise<void> {
    // The questions come before anything is stored, because `clients` still has to hold the former
    // choice to tell who was lost.
    const kept = await this.askForLost(chosen);
    if (kept.length) {
      // Those who stay are put back into the control: 7 and 9 with a kept 4 become 7, 9, 4. The
      // new choice isn't stored in this run, so `clients` keeps its former tenants, less those
      // whose removal was confirmed.
      this.ids().setValue([...this.ids().value, ...kept]);
      return;
    }
    // The ids are made numbers here, as `askForLost` compares them strictly with converted ones.
    // The cast skips type checks, so a field that `LeaseTenant` has and a picked record lacks goes
    // unnoticed.
    this.clients.set(chosen.map((client) => ({ ...client, id: Number(client.id) }) as unknown as LeaseTenant));
    this.parentForm().residentsForm.setClients(this.clients());
  }

  /** Whoever is taken off a running lease loses it. Gives those who stay after all. */
  private async askForLost(chosen: readonly UserClientItem[]): Promise<number[]> {
    // In other modes nobody is asked, and the choice is taken as it is.
    if (this.type() !== 'edit') return [];
    const stored = this.lease()?.residents ?? [];
    // Lost are those who were shown, aren't chosen now and are stored on the lease. With 4 and 7
    // stored and 7 and 9 chosen, that is 4. A tenant added since and dropped again isn't asked
    // about.
    const lost = this.clients().filter(
      ({ id }) => !chosen.some((client) => Number(client.id) === id) && stored.some(({ user_client_id }) => Number(user_client_id) === id),
    );
    const kept: number[] = [];
    // One after the other, so that two questions never stand open together.
    for (const tenant of lost) {
      // A confirmed tenant leaves `clients` right away, even if another one stays. Comparing
      // objects works because `lost` was filtered from that same list.
      if (await this.leaseClassicActionService.removeTenant(tenant))
        this.clients.update((all) => all.filter((client) => client !== tenant));
      else kept.push(tenant.id);
    }
    return kept;
  }
}
