/*
 * Builds the page that lists units across properties. A `ListPage` holds the filter, the paging,
 * the loading and the table columns, and the rest of the class reads from it: the link for adding
 * a unit and the property name both look at the loaded rows. Permissions decide which filter
 * fields and columns exist, and they are read while the component is created. Requests pass
 * through `load`, which reshapes the flat filter into the nested form that the units endpoint
 * takes.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MeasurementPipe } from '../../api/measurement.pipe';
import { OccupancyStatus } from '../../api/property-terms';
import { OccupancyStatusOptions } from '../../api/occupancy-status.options';
import { PropertyEvent } from '../../api/property-event';
import { PropertyHelper } from '../../api/property.helper';
import { PropertyUnitRoute } from '../../api/property-route';
import type { UnitRecord } from '../../api/unit';
import { UnitTypeLabels } from '../../api/unit-labels';
import { UnitApi } from '../../api/unit.api';
import { PortfolioHeaderPageNavComponent } from '../../pickers/portfolio-header-page-nav.component';
import { PropertyFilterSelectComponent } from '../../pickers/property-filter-select.component';
import { UnitResidentsPipe } from '../../shared/unit-residents.pipe';
import { bathroomsOf, bedroomsOf, unitLink } from '../../shared/unit-texts';
import { UnitActionService } from '../../forms/unit-action.service';
import { UnitListCardComponent } from './unit-list-card.component';
import { unitListFilterFor } from './unit-list.filter';

/**
 * Limits the response to what the columns, links and actions read. A column that needs another
 * field must have it added here, or its value will be missing from the rows although the `Unit`
 * type has it.
 */
const shown: Partial<JsonApiQuery<UnitRecord>> = {
  fields: {
    units: ['name', 'type', 'bedrooms', 'bathrooms', 'size', 'price', 'is_rented', 'residents'],
    property: ['name', 'type', 'address1', 'cityAddress', 'currency', 'archived_at'],
    listings: ['status', 'contact_name'],
  },
  include: ['avatar', 'property', 'listing'],
};

@Component({
  selector: 'unit-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, PortfolioHeaderPageNavComponent, PropertyFilterSelectComponent, UnitListCardComponent],
  templateUrl: './unit-list.component.html',
  providers: [MeasurementPipe, UnitResidentsPipe],
})
export class UnitListComponent {
  /**
   * A pipe can be injected only where it is provided, hence the `providers` of this component. The
   * columns call `transform` themselves, outside any template.
   */
  private readonly measurement = inject(MeasurementPipe);
  private readonly permissionService = inject(PermissionService);
  private readonly residents = inject(UnitResidentsPipe);
  private readonly unitActionService = inject(UnitActionService);
  private readonly unitApi = inject(UnitApi);

  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  protected readonly texts = {
    icon: 'ri-door-line',
    empty: $localize`No units yet`,
    description: $localize`The homes within your properties stand here, each with its rent and whether it is let.`,
    failed: $localize`The units could not be loaded`,
  };
  /**
   * Built in a field initializer, after the injected services it uses: `hasPermission` is called
   * right here, so moving this above `permissionService` would fail on an undefined service.
   */
  protected readonly list = new ListPage({
    filter: unitListFilterFor({
      seesListings: this.permissionService.hasPermission(PermissionSection.Listings, PermissionAction.View),
    }),
    take: 12,
    follows: PropertyEvent.Changed,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    // Takes `marketing_status` out of the flat filter and puts it below `listing`: `{ q: 'map',
    // marketing_status: s }` becomes `{ q: 'map', listing: { marketing_status: s } }`. Without a
    // status the spread adds nothing, so no empty `listing` is sent. A query without a filter
    // falls back to an empty object. `shown` is spread after the query, so its fields and includes
    // win.
    load: ({ filter: { marketing_status, ...filter } = {}, ...query }) =>
      this.unitApi.getList({ ...query, ...shown, filter: { ...filter, ...(marketing_status && { listing: { marketing_status } }) } }),
    table: {
      alignId: 'units',
      columns: [
        {
          title: $localize`Name`,
          key: 'unit-name',
          // The helper decides how property and unit name combine: a unit of a multi property
          // reads "Maple Court, Unit 1A", a single one just "Oak House".
          text: ({ name, property }) => PropertyHelper.getName(property, name),
          note: ({ property }) => `${property.address1}, ${property.cityAddress}`,
          width: '3fr',
        },
        {
          title: $localize`Occupancy`,
          key: 'occupancy',
          // Any falsy `is_rented`, so also a missing one, counts as vacant.
          status: ({ is_rented }) => (is_rented ? OccupancyStatus.Occupied : OccupancyStatus.Vacant),
          options: OccupancyStatusOptions,
          width: '120px',
        },
        {
          title: $localize`Tenants`,
          key: 'residents',
          // Needs the right to both contacts and leases; with just one of them the column stays
          // hidden.
          text: (unit) => this.residents.transform(unit),
          width: '2fr',
          isShown: [PermissionSection.Contacts, PermissionSection.Leases].every((section) => this.permissionService.hasPermission(section)),
        },
        { title: $localize`Unit type`, key: 'unit-type', text: ({ type }) => UnitTypeLabels[type], width: '116px' },
        { title: $localize`Beds`, key: 'bedrooms', text: bedroomsOf, width: '64px', card: 'none' },
        { title: $localize`Baths`, key: 'bathrooms', text: bathroomsOf, width: '64px', card: 'none' },
        { title: $localize`Area`, key: 'area', text: ({ size }) => this.measurement.transform(size, true), width: '116px', card: 'none' },
        { title: $localize`Rent`, key: 'rent', amount: ({ price, property }) => ({ amount: price, currency: property.currency }) },
      ],
      link: unitLink,
      // Wrapped in an arrow so that the method keeps its service as `this`.
      actions: (unit) => this.unitActionService.actionsFor(unit),
    },
  });

  /** To the property that the list is filtered to, if it can have several. */
  protected readonly addLink = computed(() => {
    // Before the first load `items()` can be undefined; that is treated like an empty list.
    const [unit] = this.list.items() ?? [];
    // The first row stands for the rest. With the list filtered to property 102 and a first row in
    // a multi property, the link carries 102. If that row belongs to a single property, or no
    // property is chosen, `Add` gets undefined and the link names no property. An empty list keeps
    // the chosen property, as no row speaks against it.
    const isOpen = !unit || PropertyHelper.isMulti(unit.property);
    return PropertyUnitRoute.Add((isOpen && (this.list.value()['property'] as string)) || undefined);
  });

  /** Of the chosen property, which all rows then share. */
  protected readonly nameOf = (): string => this.list.items()?.[0]?.property.name ?? $localize`Property`;
}
