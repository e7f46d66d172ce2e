import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { ResourceList } from '@app/core/http/resource-api';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { Swimlane } from '@app/core/model/swimlane';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { PropertyLanesComponent, PropertyLanesDirective } from '@app/features/properties/shared/property-lanes.component';
import { type PropertyLane, PropertyLanesService, lanesIn } from '@app/features/properties/shared/property-lanes.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { HeaderPageAlignComponent } from '@app/ui/lists/header/header-page-align.component';
import { HeaderPageSortComponent } from '@app/ui/lists/header/header-page-sort.component';
import { HeaderPageSwimlaneComponent } from '@app/ui/lists/header/header-page-swimlane.component';
import { SwimlaneService } from '@app/ui/lists/header/swimlane.service';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { HeaderPageFilterComponent } from '@app/ui/patterns/list/filter/header-page-filter.component';
import { type ListAnswer, ListPage, type ListQuery } from '@app/ui/patterns/list/list-page';
import { ListActionsDirective, ListPageComponent } from '@app/ui/patterns/list/list-page.component';
import { ListRowsDirective } from '@app/ui/patterns/list/list-rows.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { type Observable, tap } from 'rxjs';
import { TenantRoute } from '../../contact/api/contact-route';
import type { UserClientItem, UserClientRecord } from '../../contact/api/user-client';
import { UserClientApi } from '../../contact/api/user-client.api';
import { ContactHeaderPageNavComponent } from '../../contact/shared/contact-header-page-nav.component';
import { ContactCardsComponent } from '../../contact/shared/list/contact-cards.component';
import type { ContactListBook } from '../../contact/shared/list/contact-list';
import { ContactListHead } from '../../contact/shared/list/contact-list-head';
import { ContactTableComponent } from '../../contact/shared/list/contact-table.component';
import { ImportEntity, type ImportForbidReason } from '../../import/api/import-entity';
import { ImportTenantRoute } from '../../import/api/import-route';
import { ImportBtnComponent } from '../../import/shared/import-btn.component';
import { TenantListQuery } from '../api/tenant-list-query';
import { TenantType } from '../api/tenant-type';
import { TenantActionService } from '../shared/tenant-action.service';
import { type ListedTenantRecord, tenantListFilter } from './tenant-list.filter';
import { TenantListHelper } from './tenant-list.helper';

type Row = UserClientItem | PropertyLane<UserClientItem>;

@Component({
  selector: 'tenant-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ContactCardsComponent,
    ContactHeaderPageNavComponent,
    ContactTableComponent,
    FilterTemplateDirective,
    HeaderPageAlignComponent,
    HeaderPageFilterComponent,
    HeaderPageSortComponent,
    HeaderPageSwimlaneComponent,
    ImportBtnComponent,
    ListActionsDirective,
    ListPageComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    PropertyFilterElementComponent,
    PropertyLanesComponent,
    PropertyLanesDirective,
    ReactiveFormsModule,
    RouterLinkDirective,
  ],
  templateUrl: './tenant-list.component.html',
})
export class TenantListComponent {
  private readonly propertyLanesService = inject(PropertyLanesService);
  private readonly swimlaneService = inject(SwimlaneService);
  private readonly tenantActionService = inject(TenantActionService);
  private readonly userClientApi = inject(UserClientApi);

  protected readonly addLink = TenantRoute.Add;
  protected readonly importLink = ImportTenantRoute.Wizard;
  protected readonly forbidReason = signal<ImportForbidReason | null>(null);
  protected readonly heading = userRolePluralI18n[UserRole.Tenant];
  protected readonly texts = {
    icon: 'ri-user-add-line',
    empty: $localize`No tenants`,
    description: $localize`There are no tenants on this page.`,
    failed: $localize`The tenants could not be loaded`,
  };

  protected readonly book = this.tellOf(false);
  /** There the property stands above its tenants. */
  protected readonly laneBook = this.tellOf(true);

  protected readonly swimlane = Swimlane.Tenant;
  protected readonly isSwimlane = signal(this.swimlaneService.get(this.swimlane));

  protected readonly list = new ListPage<Row, ListedTenantRecord>({
    filter: tenantListFilter,
    take: 12,
    load: (query): Observable<ListAnswer<Row>> =>
      this.isSwimlane() && query.filter.tenant_contact_type === TenantType.MovedIn ? this.loadLanes(query) : this.loadTenants(query),
  });
  protected readonly head = new ContactListHead(this.list, 'tenant', ImportEntity.Tenants);
  private readonly value = controlValueSignal(this.list.form);
  /** Who has no lease belongs to no lane. */
  protected readonly isMovedIn = computed(() => this.value()['tenant_contact_type'] === TenantType.MovedIn);
  protected readonly isInLanes = computed(() => this.isSwimlane() && this.isMovedIn());
  protected readonly isTable = computed(() => this.head.isTable() && !this.isInLanes());

  protected readonly lanes = lanesIn<UserClientItem>;

  protected tenants(rows: readonly Row[]): readonly UserClientItem[] {
    return rows as UserClientItem[];
  }

  protected group(isSwimlane: boolean): void {
    this.isSwimlane.set(isSwimlane);
    this.list.goTo(1);
    this.list.reload();
  }

  private tellOf(isSwimlane: boolean): ContactListBook {
    return {
      ...{ channel: 'tenant', kind: userClientRoleI18n[UserClientRole.Tenant] },
      link: (id) => TenantRoute.View(id),
      actions: (tenant) => this.tenantActionService.actionsFor(tenant),
      info: { label: $localize`Rental`, test: 'lease-info', of: (tenant) => TenantListHelper.getLeaseInfo(tenant, isSwimlane) },
    };
  }

  private loadTenants({ filter, ...query }: ListQuery<ListedTenantRecord>): Observable<ResourceList<UserClientRecord>> {
    return this.userClientApi
      .getList(new TenantListQuery({ ...query, filter: TenantListHelper.transformFilter(filter) }))
      .pipe(tap(({ meta }) => this.forbidReason.set(meta.import_forbid_reason)));
  }

  private loadLanes({ filter, sort, custom }: ListQuery<ListedTenantRecord>): Observable<ListAnswer<Row>> {
    const tenants = new TenantListQuery({ filter: TenantListHelper.transformFilter(filter) }).filter;
    return this.propertyLanesService.getList({
      ...{ counted: { tenants }, noun: { single: $localize`Tenant`, plural: $localize`Tenants` }, filter, custom },
      load: (ofLane, page) => this.loadTenants({ filter: ofLane, sort, custom: page }),
    });
  }
}
