/*
 * Shows the page of properties, with search filters, a table that can also be drawn as cards, and
 * the ways to add or import. ListPage holds the state and calls `load` with its query, which is
 * translated here into the host's terms. The user's rights are read once while the component is
 * created and shape both the filter and the columns. After that, the events named in `follows`
 * tell the page about imports and changed properties.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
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
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { PercentagePipe } from '@app/ui/services/text/percentage.pipe';
import { PropertyActionService } from '../actions/property-action.service';
import { PropertyEvent } from '../api/property-event';
import type { Property, PropertyRecord } from '../api/property';
import { PropertyApi } from '../api/property.api';
import { ImportPropertyRoute, PropertyRoute, PropertyUnitRoute } from '../api/property-route';
import { PropertyHelper } from '../api/property.helper';
import { PortfolioHeaderPageNavComponent } from '../pickers/portfolio-header-page-nav.component';
import { PropertyListCardComponent } from './property-list-card.component';
import { countUnits } from '../shared/unit-texts';
import { propertyListFilterFor } from './property-list.filter';
import { PropertyShortcutsComponent } from './property-shortcuts.component';

/**
 * The host sends just the fields named here, so a column that reads another one needs it added.
 * `meta` must stay in `include` too, because the columns take it apart without checking that it is
 * there.
 */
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

/**
 * Leads to the list of units and carries the property's id in the address. The Units column uses
 * it for properties with several units; the others get no link.
 */
const unitsOf = ({ id }: Property) => ({ path: PropertyUnitRoute.List, queryParams: { property: id } });

@Component({
  selector: 'property-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FilterLimitDirective,
    ImportBtnComponent,
    ListPageModule,
    PortfolioHeaderPageNavComponent,
    PropertyListCardComponent,
    UserClientSelectComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './property-list.component.html',
})
export class PropertyListComponent {
  private readonly permissionService = inject(PermissionService);
  private readonly propertyActionService = inject(PropertyActionService);
  private readonly propertyApi = inject(PropertyApi);
  /**
   * A plain value and not a signal, so a right granted later shows after the page is opened anew.
   * It must stand above `list`, whose filter and balance column read it while the fields are being
   * set up.
   */
  private readonly seesMoney = this.permissionService.hasPermission(PermissionSection.Accounting, PermissionAction.View);

  protected readonly addLink = PropertyRoute.Add;
  protected readonly importLink = ImportPropertyRoute.Wizard;
  /**
   * One object for two uses, the signal below and the template, so that both ask for the same
   * right.
   */
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  /**
   * Follows the permission as a signal, unlike `seesMoney` above.
   */
  protected readonly mayAdd = permissionSignal(this.addRight);
  protected readonly owners = { roles: [UserClientRole.Owner] };
  protected readonly texts = {
    icon: 'ri-building-line',
    empty: $localize`No properties yet`,
    description: $localize`Add your first property: leases, rent and repairs are kept with it.`,
    failed: $localize`The properties could not be loaded`,
  };
  /**
   * The filter is built while the fields are initialised, which is also why `inject` may be called
   * inside these options. The callbacks for loading, links and actions run later.
   */
  protected readonly list = new ListPage({
    filter: propertyListFilterFor({
      seesMoney: this.seesMoney,
      seesListings: this.permissionService.hasPermission(PermissionSection.Listings, PermissionAction.View),
      isPM: inject(UserService).isPM(),
    }),
    take: 12,
    follows: [ImportEvent.Progress, PropertyEvent.Changed],
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    // The address calls it `property_type`, the host `type`, so it is taken out and put back under
    // the other name: { property_type: T, display: 'active' } is sent as { display: 'active',
    // type: T }. Without a type no such key is sent, and a missing filter counts as empty. `shown`
    // comes after the query and wins over it, the other way round than in the list of keys;
    // `filter` comes last, or the untranslated one would remain.
    load: ({ filter: { property_type: type, ...filter } = {}, ...query }) =>
      this.propertyApi.getList({ ...query, ...shown, filter: { ...filter, ...(type && { type }) } }),
    table: {
      alignId: 'property',
      columns: [
        {
          title: $localize`Name`,
          key: 'property-name',
          text: ({ name }) => name,
          // An archived property reads "Archived · address1, cityAddress"; for one without an
          // archive date the first part and its dot fall away.
          note: ({ archived_at, address1, cityAddress }) => `${archived_at ? `${$localize`Archived`} · ` : ''}${address1}, ${cityAddress}`,
          width: '2fr',
        },
        {
          title: $localize`Units`,
          key: 'unit-label',
          // On a card it would be too small to hit.
          link: (property, { isCard }) =>
            isCard
              ? { text: property.meta.units_count, to: null }
              : { text: countUnits(property), to: PropertyHelper.isMulti(property) ? unitsOf(property) : null },
        },
        {
          title: $localize`Occupancy`,
          key: 'occupancy',
          // Occupied units come first and the total second. The percent sign is added here,
          // outside the translated texts.
          text: ({ meta }) => `${PercentagePipe.transform(meta.occupied_units_count, meta.units_count)}%`,
        },
        {
          title: $localize`Balance`,
          key: 'balance',
          // Without a balance the cell has no amount. A balance with a total of 0 is still an
          // object, so it is shown as zero and not left blank.
          amount: ({ currency, meta: { balance } }) => balance && { amount: balance.total, currency },
          isShown: this.seesMoney,
        },
        {
          title: $localize`Shortcuts`,
          cell: drawnBy(PropertyShortcutsComponent, (property: Property) => ({ property })),
          width: '140px',
          card: 'none',
        },
      ],
      link: ({ id }) => PropertyRoute.View(id),
      // Called for a row's property, so the menu can depend on the state of that property.
      actions: (property) => this.propertyActionService.actionsFor(property),
    },
  });
  /**
   * Comes with the answer of the list rather than from a request of its own, so it is undefined
   * until there is meta. The cast is not checked at run time: a reason unknown to
   * ImportForbidReason would pass through as it is.
   */
  protected readonly importRefusal = computed(() => this.list.meta()?.['import_forbid_reason'] as ImportForbidReason | null | undefined);
}
