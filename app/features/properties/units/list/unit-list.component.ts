import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { PropertyHelper } from '../../api/property.helper';
import { PropertyUnitRoute } from '../../api/property-route';
import type { UnitRecord } from '../../api/unit';
import { UnitApi } from '../../api/unit.api';
import { PortfolioHeaderPageNavComponent } from '../../pickers/portfolio-header-page-nav.component';
import { PropertyFilterSelectComponent } from '../../pickers/property-filter-select.component';
import { UnitListCardComponent } from './unit-list-card.component';
import { UnitListTableComponent } from './unit-list-table.component';
import { unitListFilterFor } from './unit-list.filter';

const shown: Partial<JsonApiQuery<UnitRecord>> = {
  fields: {
    units: ['name', 'type', 'bedrooms', 'bathrooms', 'size', 'price', 'is_rented'],
    property: ['name', 'type', 'address1', 'cityAddress', 'currency'],
  },
  include: ['avatar', 'property'],
};

@Component({
  selector: 'unit-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, PortfolioHeaderPageNavComponent, PropertyFilterSelectComponent, UnitListCardComponent, UnitListTableComponent],
  templateUrl: './unit-list.component.html',
})
export class UnitListComponent {
  private readonly alignService = inject(AlignService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly unitApi = inject(UnitApi);

  protected readonly alignId = 'units';
  protected readonly align = signal(this.alignService.get(this.alignId));
  /** Phones have rows, and no choice. */
  protected readonly isTable = computed(() => this.isMobile() || this.align() === AlignType.Column);
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  protected readonly texts = {
    icon: 'ri-door-line',
    empty: $localize`No units yet`,
    description: $localize`The homes within your properties stand here, each with its rent and whether it is let.`,
    failed: $localize`The units could not be loaded`,
  };
  protected readonly list = new ListPage({
    filter: unitListFilterFor({
      seesListings: inject(PermissionService).hasPermission(PermissionSection.Listings, PermissionAction.View),
    }),
    take: 12,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    load: ({ filter: { marketing_status, ...filter } = {}, ...query }) =>
      this.unitApi.getList({ ...query, ...shown, filter: { ...filter, ...(marketing_status && { listing: { marketing_status } }) } }),
  });

  /** To the property that the list is filtered to, if it can have several. */
  protected readonly addLink = computed(() => {
    const [unit] = this.list.items() ?? [];
    const isOpen = !unit || PropertyHelper.isMulti(unit.property);
    return PropertyUnitRoute.Add((isOpen && (this.list.value()['property'] as string)) || undefined);
  });

  /** Of the chosen property, which all rows then share. */
  protected readonly nameOf = (): string => this.list.items()?.[0]?.property.name ?? $localize`Property`;
}
