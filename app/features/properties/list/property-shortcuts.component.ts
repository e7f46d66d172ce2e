/*
 * Renders icon links that carry a property's id as a query parameter to the lists of transactions,
 * tenants and maintenance requests. The entries are computed from the property input, filtered
 * through NavigationService and then drawn by the template, so a refused entry leaves no disabled
 * icon behind. An entry serves two readers: the template takes its label, icon, test, route and
 * params, while the service is handed the whole object, section included.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { TenantType } from '@app/features/contacts/tenant/api/tenant-type';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import type { Property } from '../api/property';

/** Lead from a property to what belongs to it, in other lists. */
@Component({
  selector: 'property-shortcuts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, RouterLinkDirective],
  template: `
    @for (entry of shown(); track entry.route) {
      <a
        btn-icon
        color="neutral"
        size="sm"
        transparent
        [attr.data-test]="entry.test"
        [icon]="entry.icon"
        [queryParams]="entry.params"
        [routerLink]="entry.route"
        [title]="entry.label"
      ></a>
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      gap: var(--space-1);
    }
  `,
})
export class PropertyShortcutsComponent {
  readonly property = input.required<Property>();

  private readonly navigationService = inject(NavigationService);
  /**
   * Rebuilt when the property changes. The objects are new each time, but the template tracks them
   * by route and so keeps its anchors; routes have to stay distinct for that.
   */
  protected readonly shown = computed(() => {
    // Renamed to the key that the lists read from the URL: id 5 becomes property_id=5. The tenants
    // entry adds two more parameters, which narrow its list to moved-in tenants with an active
    // lease.
    const { id: property_id } = this.property();
    return [
      {
        label: $localize`Accounting`,
        icon: 'ri-money-dollar-circle-line',
        test: 'property-accounting',
        route: TransactionRoute.List,
        section: PermissionSection.Accounting,
        params: { property_id },
      },
      {
        label: $localize`Tenants`,
        icon: 'ri-group-2-line',
        test: 'property-tenants',
        route: TenantRoute.List,
        section: PermissionSection.Contacts,
        params: { property_id, tenant_contact_type: TenantType.MovedIn, status: LeaseStatus.Active },
      },
      {
        label: $localize`MR requests`,
        icon: 'ri-tools-line',
        test: 'property-maintenance',
        route: MaintenanceRoute.List,
        section: PermissionSection.Workorders,
        params: { property_id },
      },
    ].filter((entry) => this.navigationService.isOpen(entry));
  });
}
