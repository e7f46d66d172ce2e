import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PortfolioHeaderPageNavComponent } from '@app/features/properties/pickers/portfolio-header-page-nav.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import type { AssignableCard } from '@app/features/properties/shared/assignable-cards.component';
import { AssignableRowsComponent } from '@app/features/properties/shared/assignable-rows.component';
import {
  type LanesQuery,
  type PropertyLane,
  PropertyLanesService,
  countInLane,
} from '@app/features/properties/shared/property-lanes.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import { HeaderPageAlignComponent } from '@app/ui/lists/header/header-page-align.component';
import { HeaderPageSwimlaneComponent } from '@app/ui/lists/header/header-page-swimlane.component';
import { SwimlaneService } from '@app/ui/lists/header/swimlane.service';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { HeaderPageFilterComponent } from '@app/ui/patterns/list/filter/header-page-filter.component';
import { type ListAnswer, ListPage, type ListQuery } from '@app/ui/patterns/list/list-page';
import { ListActionsDirective, ListPageComponent } from '@app/ui/patterns/list/list-page.component';
import { ListRowsDirective } from '@app/ui/patterns/list/list-rows.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { type Observable, forkJoin, map } from 'rxjs';
import { type Equipment, EquipmentAssignmentStatus, type EquipmentRecord } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';
import { EquipmentCategoryService } from '../api/equipment-category.service';
import { equipmentIcon } from '../api/equipment-labels';
import { EquipmentRoute } from '../api/equipment-route';
import { EquipmentCategoryFilterSelectComponent } from '../category/equipment-category-filter-select.component';
import { EquipmentActionService } from '../equipment-action.service';
import { equipmentListFilter } from './equipment-list.filter';
import { EquipmentStatsListComponent } from './equipment-stats-list.component';

/** What a card tells of a piece of equipment. The newest come first. */
const shown: Partial<JsonApiQuery<EquipmentRecord>> = {
  fields: { property_equipment: ['make', 'category_id'], property: ['name', 'type'], units: ['name'] },
  include: ['avatar', 'unit', 'property'],
  sort: '-created_at',
};

const noun = { single: $localize`Equipment`, plural: $localize`Equipments` };

type Lanes = ListAnswer<PropertyLane<Equipment>>;

@Component({
  selector: 'equipment-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AssignableRowsComponent,
    BtnDirective,
    EquipmentCategoryFilterSelectComponent,
    EquipmentStatsListComponent,
    FilterTemplateDirective,
    HeaderPageAlignComponent,
    HeaderPageFilterComponent,
    HeaderPageSwimlaneComponent,
    ListActionsDirective,
    ListPageComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    PortfolioHeaderPageNavComponent,
    PropertyFilterElementComponent,
    ReactiveFormsModule,
    RouterLinkDirective,
  ],
  templateUrl: './equipment-list.component.html',
})
export class EquipmentListComponent {
  private readonly alignService = inject(AlignService);
  private readonly equipmentActionService = inject(EquipmentActionService);
  private readonly equipmentApi = inject(EquipmentApi);
  private readonly equipmentCategoryService = inject(EquipmentCategoryService);
  private readonly propertyLanesService = inject(PropertyLanesService);
  private readonly swimlaneService = inject(SwimlaneService);

  protected readonly addLink = EquipmentRoute.Add;
  protected readonly addRight = { section: PermissionSection.Properties, action: PermissionAction.Create };
  protected readonly heading = $localize`Equipment`;
  protected readonly texts = {
    icon: 'ri-fridge-line',
    empty: $localize`No equipment`,
    description: $localize`There are no equipment on this page.`,
    failed: $localize`The equipment could not be loaded`,
  };
  /** They have rows in lanes, and no choice. */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly alignId = 'equipment';
  protected readonly align = signal(this.alignService.get(this.alignId, { default: AlignType.Horizontal }));
  protected readonly swimlane = Swimlane.Equipment;
  protected readonly isSwimlane = signal(this.swimlaneService.get(this.swimlane));

  protected readonly list = new ListPage<Equipment | PropertyLane<Equipment>, EquipmentRecord>({
    filter: equipmentListFilter,
    take: 12,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    load: (query): Observable<ListAnswer<Equipment | PropertyLane<Equipment>>> =>
      this.isSwimlane() && mayGroup(query.filter) ? this.loadLanes(query) : this.equipmentApi.getList({ ...shown, ...query }),
  });
  private readonly filter = controlValueSignal(this.list.form);
  protected readonly isGroupable = computed(() => mayGroup(this.filter()));

  protected readonly tell = (equipment: Equipment): AssignableCard => ({
    name: equipment.make,
    link: EquipmentRoute.View(equipment.id),
    icon: equipmentIcon(equipment.category_id),
    kind: this.equipmentCategoryService.getFullCategoryName(equipment.category_id),
    actions: this.equipmentActionService.actionsFor(equipment),
    tests: { link: 'view-equipment', kind: 'category' },
  });

  /** After the last property stands what is unassigned. */
  private loadLanes({ filter, custom }: ListQuery<EquipmentRecord>): Observable<Lanes> {
    const load: LanesQuery<typeof filter, Equipment>['load'] = (ofLane, page) =>
      this.equipmentApi.getList({ ...shown, filter: ofLane, custom: page });
    const properties = this.propertyLanesService.getList({ counted: { equipment: filter }, noun, filter, custom, load });
    if (filter.assignment_status) return properties;
    const loose = { ...filter, assignment_status: EquipmentAssignmentStatus.Unassigned };
    return forkJoin([properties, this.equipmentApi.getList({ filter: loose, custom: { take: 1 } })]).pipe(
      map(([{ list, pagination }, free]) => {
        const { total } = free.pagination;
        if (!total) return { list, pagination };
        if (pagination.current_page === pagination.total_pages) {
          list.push({ title: $localize`Unassigned`, subtitle: countInLane(total, noun), load: (page) => load(loose, page) });
        }
        return { list, pagination: { ...pagination, count: list.length, total: pagination.total + 1 } };
      }),
    );
  }
}

/** What is unassigned belongs to no lane of a property. */
const mayGroup = ({ assignment_status }: { assignment_status?: unknown }): boolean =>
  assignment_status !== EquipmentAssignmentStatus.Unassigned;
