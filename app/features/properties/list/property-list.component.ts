import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import type { ImportForbidReason } from '@app/features/contacts/import/api/import-entity';
import { ImportBtnComponent } from '@app/features/contacts/import/shared/import-btn.component';
import { ImportEvent } from '@app/ui/import/import-record';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { AlignService } from '@app/ui/lists/header/align.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { PropertyRecord } from '../api/property';
import { PropertyApi } from '../api/property.api';
import { ImportPropertyRoute, PropertyRoute } from '../api/property-route';
import { PortfolioHeaderPageNavComponent } from '../pickers/portfolio-header-page-nav.component';
import { PropertyListCardComponent } from './property-list-card.component';
import { PropertyListTableComponent } from './property-list-table.component';
import { propertyListFilterFor } from './property-list.filter';

const shown: Partial<JsonApiQuery<PropertyRecord>> = {
  fields: {
    property: ['name', 'address1', 'cityAddress', 'type', 'currency', 'archived_at'],
    property_meta: ['units_count', 'occupied_units_count', 'balance', 'has_active_lease', 'has_listings'],
    // It can be let and listed from here.
    units: ['name'],
    listings: ['status', 'contact_name'],
  },
  include: ['avatar', 'meta', 'unitSingle', 'unitSingle.listing'],
};

@Component({
  selector: 'property-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FilterLimitDirective,
    ImportBtnComponent,
    ListPageModule,
    PortfolioHeaderPageNavComponent,
    PropertyListCardComponent,
    PropertyListTableComponent,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './property-list.component.html',
})
export class PropertyListComponent {
  private readonly alignService = inject(AlignService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly permissionService = inject(PermissionService);
  private readonly propertyApi = inject(PropertyApi);

  protected readonly alignId = 'property';
  protected readonly align = signal(this.alignService.get(this.alignId));
  /** Phones have rows, and no choice. */
  protected readonly isTable = computed(() => this.isMobile() || this.align() === AlignType.Column);
  protected readonly addLink = PropertyRoute.Add;
  protected readonly importLink = ImportPropertyRoute.Wizard;
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  protected readonly mayAdd = permissionSignal(this.addRight);
  protected readonly owners = { roles: [UserClientRole.Owner] };
  protected readonly texts = {
    icon: 'ri-building-line',
    empty: $localize`No properties yet`,
    description: $localize`Add your first property: leases, rent and repairs are kept with it.`,
    failed: $localize`The properties could not be loaded`,
  };
  protected readonly list = new ListPage({
    filter: propertyListFilterFor({
      seesMoney: this.permissionService.hasPermission(PermissionSection.Accounting, PermissionAction.View),
      seesListings: this.permissionService.hasPermission(PermissionSection.Listings, PermissionAction.View),
      isPM: inject(UserService).isPM(),
    }),
    take: 12,
    follows: ImportEvent.Progress,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    load: ({ filter: { property_type: type, ...filter } = {}, ...query }) =>
      this.propertyApi.getList({ ...query, ...shown, filter: { ...filter, ...(type && { type }) } }),
  });
  protected readonly importRefusal = computed(() => this.list.meta()?.['import_forbid_reason'] as ImportForbidReason | null | undefined);
}
