/*
 * Shows equipment as filtered, paged cards or in lanes by property. The `ListPage` keeps the
 * filter, the paging and the lanes, and calls `load` with a query that is laid over the fixed
 * fields, includes and sort of `shown`. The records that come back are turned into cards by
 * `tell`, which reads the same fields that `shown` asks for. `place` is derived from the list's
 * value, while the alignment is kept apart from the list in a signal of its own.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PortfolioHeaderPageNavComponent } from '@app/features/properties/pickers/portfolio-header-page-nav.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { type AssignableCard, AssignableCardsComponent } from '@app/features/properties/shared/assignable-cards.component';
import { onlyPlace } from '@app/features/properties/shared/place.controls';
import { propertiesWith } from '@app/features/properties/shared/properties-with';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type Equipment, EquipmentAssignmentStatus, type EquipmentRecord } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';
import { equipmentCategoryName } from '../api/equipment-category-labels';
import { equipmentIcon } from '../api/equipment-labels';
import { EquipmentRoute } from '../api/equipment-route';
import { EquipmentCategoryFilterSelectComponent } from '../category/equipment-category-filter-select.component';
import { EquipmentActionService } from '../equipment-action.service';
import { equipmentListFilter } from './equipment-list.filter';
import { EquipmentStatsListComponent } from './equipment-stats-list.component';

/** What a card tells of a piece of equipment. The newest come first. */
const shown: Partial<JsonApiQuery<EquipmentRecord>> = {
  fields: {
    property_equipment: ['make', 'category_id'],
    property: ['name', 'type'],
    units: ['name'],
    maintenance_request_recurring: [],
  },
  include: ['avatar', 'unit', 'property', 'maintenance_request_recurring', 'maintenance_request_recurring.meta'],
  sort: '-created_at',
};

@Component({
  selector: 'equipment-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AssignableCardsComponent,
    EquipmentCategoryFilterSelectComponent,
    EquipmentStatsListComponent,
    ListPageModule,
    PortfolioHeaderPageNavComponent,
    PropertyFilterElementComponent,
  ],
  templateUrl: './equipment-list.component.html',
})
export class EquipmentListComponent {
  /**
   * Has to stand before `align`: fields are initialised in the order they are written, and `align`
   * calls this service at once.
   */
  private readonly alignService = inject(AlignService);
  private readonly equipmentActionService = inject(EquipmentActionService);
  private readonly equipmentApi = inject(EquipmentApi);

  protected readonly addLink = EquipmentRoute.Add;
  /**
   * Equipment goes by the rights on properties: adding needs Create, while the list below asks for
   * View.
   */
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  protected readonly heading = $localize`Equipment`;
  protected readonly texts = {
    icon: 'ri-fridge-line',
    empty: $localize`No equipment`,
    description: $localize`There are no equipment on this page.`,
    next: $localize`Add what belongs to your homes: warranties and check-ups are kept with it.`,
    failed: $localize`The equipment could not be loaded`,
  };
  protected readonly alignId = 'equipment';
  /**
   * Read once, when the component is created. A later change in the service shows here only if
   * this signal is set as well.
   */
  protected readonly align = signal(this.alignService.get(this.alignId, { default: AlignType.Horizontal }));

  protected readonly list = new ListPage({
    filter: equipmentListFilter,
    take: 12,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    // The later spread wins key by key, without merging deeper. A query with its own `sort`
    // replaces '-created_at', and one with its own `fields` would replace the whole field list
    // that the cards need.
    load: (query) => this.equipmentApi.getList({ ...shown, ...query }),
    lanes: {
      key: Swimlane.Equipment,
      by: propertiesWith('equipment'),
      noun: { single: $localize`Piece`, plural: $localize`Pieces` },
      // Equipment without a property has no property's lane to stand in, so this one status rules
      // the lanes out. With no status filtered the value is undefined, which differs from
      // `Unassigned`, and lanes stay possible.
      isPossible: ({ assignment_status }) => assignment_status !== EquipmentAssignmentStatus.Unassigned,
      others: { title: $localize`Unassigned`, filter: { assignment_status: EquipmentAssignmentStatus.Unassigned } },
    },
  });

  protected readonly place = computed(() => onlyPlace(this.list.value()));
  /**
   * An arrow function, so that `this` still holds when the function is handed on as a value. Of
   * the equipment's own fields it shows `make` and `category_id`; another one has to be added to
   * `shown` before it can be read here.
   */
  protected readonly tell = (equipment: Equipment): AssignableCard => ({
    name: equipment.make,
    link: EquipmentRoute.View(equipment.id),
    icon: equipmentIcon(equipment.category_id),
    kind: equipmentCategoryName(equipment.category_id),
    actions: this.equipmentActionService.actionsFor(equipment),
    tests: { link: 'view-equipment', kind: 'category' },
  });
}
