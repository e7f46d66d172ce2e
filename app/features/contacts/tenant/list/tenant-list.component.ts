import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { ResourceList } from '@app/core/http/resource-api';
import { Swimlane } from '@app/core/model/swimlane';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { type PropertyLane, PropertyLanesService } from '@app/features/properties/shared/property-lanes.service';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { HeaderPageSwimlaneComponent } from '@app/ui/lists/header/header-page-swimlane.component';
import { SwimlaneService } from '@app/ui/lists/header/swimlane.service';
import { ImportEvent } from '@app/ui/import/import-record';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { type ListAnswer, ListPage, type ListQuery } from '@app/ui/patterns/list/list-page';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { type Observable, tap } from 'rxjs';
import { TenantRoute } from '../../contact/api/contact-route';
import type { UserClientItem, UserClientRecord } from '../../contact/api/user-client';
import { UserClientApi } from '../../contact/api/user-client.api';
import type { ContactListBook } from '../../contact/shared/list/contact-list';
import { ContactListPageComponent } from '../../contact/shared/list/contact-list-page.component';
import type { ImportForbidReason } from '../../import/api/import-entity';
import { ImportTenantRoute } from '../../import/api/import-route';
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
    ContactListPageComponent,
    FilterTemplateDirective,
    HeaderPageSwimlaneComponent,
    PropertyFilterElementComponent,
    ReactiveFormsModule,
  ],
  template: `
    <contact-list-page [book]="book" [forbidReason]="forbidReason()" [isInLanes]="isInLanes()" [list]="list">
      @if (!isMobile() && isMovedIn()) {
        <header-page-swimlane [key]="swimlane" [list]="list" [(isSwimlane)]="isSwimlane" />
      }
      <ng-template filterContent="property_id" let-control>
        <property-unit-filter-select type="multiple" [formControl]="control" />
      </ng-template>
    </contact-list-page>
  `,
})
export class TenantListComponent {
  private readonly propertyLanesService = inject(PropertyLanesService);
  private readonly swimlaneService = inject(SwimlaneService);
  private readonly tenantActionService = inject(TenantActionService);
  private readonly userClientApi = inject(UserClientApi);

  protected readonly book: ContactListBook = {
    channel: 'tenant',
    kind: userClientRoleI18n[UserClientRole.Tenant],
    heading: userRolePluralI18n[UserRole.Tenant],
    texts: {
      icon: 'ri-user-add-line',
      empty: $localize`No tenants`,
      description: $localize`There are no tenants on this page.`,
      failed: $localize`The tenants could not be loaded`,
    },
    addText: $localize`Add tenant`,
    addLink: TenantRoute.Add,
    importLink: ImportTenantRoute.Wizard,
    link: (id) => TenantRoute.View(id),
    actions: (tenant) => this.tenantActionService.actionsFor(tenant),
    info: { label: $localize`Rental`, test: 'lease-info', of: (tenant, isInLane) => TenantListHelper.getLeaseInfo(tenant, isInLane) },
  };
  protected readonly forbidReason = signal<ImportForbidReason | null>(null);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly swimlane = Swimlane.Tenant;
  protected readonly isSwimlane = signal(this.swimlaneService.get(this.swimlane));

  protected readonly list = new ListPage<Row, ListedTenantRecord>({
    filter: tenantListFilter,
    take: 12,
    follows: ImportEvent.Progress,
    load: (query): Observable<ListAnswer<Row>> =>
      this.isSwimlane() && query.filter.tenant_contact_type === TenantType.MovedIn ? this.loadLanes(query) : this.loadTenants(query),
  });
  private readonly value = controlValueSignal(this.list.form);
  /** Who has no lease belongs to no lane. */
  protected readonly isMovedIn = computed(() => this.value()['tenant_contact_type'] === TenantType.MovedIn);
  protected readonly isInLanes = computed(() => this.isSwimlane() && this.isMovedIn());

  private loadTenants({ filter, ...query }: ListQuery<ListedTenantRecord>): Observable<ResourceList<UserClientRecord>> {
    return this.userClientApi
      .getList(new TenantListQuery({ ...query, filter: TenantListHelper.transformFilter(filter) }))
      .pipe(tap(({ meta }) => this.forbidReason.set(meta.import_forbid_reason)));
  }

  private loadLanes({ filter, sort, custom }: ListQuery<ListedTenantRecord>): Observable<ListAnswer<Row>> {
    const tenants = new TenantListQuery({ filter: TenantListHelper.transformFilter(filter) }).filter;
    return this.propertyLanesService.getList({
      counted: { tenants },
      noun: { single: $localize`Tenant`, plural: $localize`Tenants` },
      filter,
      custom,
      load: (ofLane, page) => this.loadTenants({ filter: ofLane, sort, custom: page }),
    });
  }
}
