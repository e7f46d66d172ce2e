/*
 * Puts together the tenant list page: what it says and links to, how it filters, and how it loads.
 * The component draws little itself; it gives the book and the ListPage to contact-list-page and
 * adds the property picker as content for one filter. Queries pass through toQuery on their way to
 * the API, and an answer also updates the reason for which import is forbidden.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { Swimlane } from '@app/core/model/swimlane';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { propertiesWith } from '@app/features/properties/shared/properties-with';
import { ListPage, type ListQuery } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { tap } from 'rxjs';
import { contactListEvents } from '../../contact/api/contact-event';
import { TenantRoute } from '../../contact/api/contact-route';
import { UserClientApi } from '../../contact/api/user-client.api';
import { type ContactListBook, contactTable } from '../../contact/shared/list/contact-list';
import { ContactListPageComponent } from '../../contact/shared/list/contact-list-page.component';
import type { ImportForbidReason } from '../../import/api/import-entity';
import { ImportTenantRoute } from '../../import/api/import-route';
import { TenantListQuery } from '../api/tenant-list-query';
import { TenantType } from '../api/tenant-type';
import { TenantActionService } from '../shared/tenant-action.service';
import { type ListedTenantRecord, tenantListFilter } from './tenant-list.filter';
import { TenantListHelper } from './tenant-list.helper';

/**
 * The one way from the page's filter to the host's, used for the plain list and for the lanes, so
 * both translate it alike. A query without a filter keeps it undefined, and transformFilter is not
 * called.
 */
const toQuery = ({ filter, ...query }: Partial<ListQuery<ListedTenantRecord>>) =>
  new TenantListQuery({ ...query, filter: filter && TenantListHelper.transformFilter(filter) });

@Component({
  selector: 'tenant-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactListPageComponent, ListPageModule, PropertyFilterElementComponent],
  template: `
    <contact-list-page [book]="book" [forbidReason]="forbidReason()" [list]="list">
      <ng-template filterContent="property_id" let-control>
        <property-unit-filter-select type="multiple" [formControl]="control" />
      </ng-template>
    </contact-list-page>
  `,
})
export class TenantListComponent {
  private readonly tenantActionService = inject(TenantActionService);
  private readonly userClientApi = inject(UserClientApi);

  /**
   * Has to stand above list, whose initialiser passes it to contactTable. The arrow functions
   * inside reach the service and the helper only when called.
   */
  protected readonly book: ContactListBook = {
    channel: 'tenant',
    kind: userClientRoleI18n[UserClientRole.Tenant],
    heading: userRolePluralI18n[UserRole.Tenant],
    texts: {
      icon: 'ri-user-add-line',
      empty: $localize`No tenants`,
      description: $localize`There are no tenants on this page.`,
      next: $localize`Add the people who rent from you: leases, invoices and messages begin with them.`,
      failed: $localize`The tenants could not be loaded`,
    },
    addText: $localize`Add tenant`,
    addLink: TenantRoute.Add,
    importLink: ImportTenantRoute.Wizard,
    link: (id) => TenantRoute.View(id),
    actions: (tenant) => this.tenantActionService.actionsFor(tenant),
    info: { label: $localize`Rental`, test: 'lease-info', of: (tenant, isInLane) => TenantListHelper.getLeaseInfo(tenant, isInLane) },
  };
  /**
   * Null until an answer names a reason, and null again once a later answer carries null.
   */
  protected readonly forbidReason = signal<ImportForbidReason | null>(null);

  /**
   * Lanes are possible only while the lease filter is set to moved in; with no_lease, no
   * properties are asked for.
   */
  protected readonly list = new ListPage({
    filter: tenantListFilter,
    take: 12,
    follows: contactListEvents,
    table: contactTable(this.book),
    // This tap acts on an answer only, so a failed load leaves the former reason in place.
    load: (query) => this.userClientApi.getList(toQuery(query)).pipe(tap(({ meta }) => this.forbidReason.set(meta.import_forbid_reason))),
    lanes: {
      key: Swimlane.Tenant,
      by: propertiesWith('tenants', (filter: FiltersOf<ListedTenantRecord>) => toQuery({ filter }).filter),
      noun: { single: $localize`Tenant`, plural: $localize`Tenants` },
      // Who has no lease belongs to no lane.
      isPossible: ({ tenant_contact_type }) => tenant_contact_type === TenantType.MovedIn,
    },
  });
}
