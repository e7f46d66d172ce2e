import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { PortfolioHeaderPageNavComponent } from '@app/features/properties/pickers/portfolio-header-page-nav.component';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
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
import { type Observable, forkJoin, map, of } from 'rxjs';
import { type Equipment, EquipmentAssignmentStatus, type EquipmentRecord } from '../api/equipment';
import { EquipmentApi } from '../api/equipment.api';
import { EquipmentRoute } from '../api/equipment-route';
import { EquipmentCategoryFilterSelectComponent } from '../category/equipment-category-filter-select.component';
import { EquipmentCardsComponent } from './equipment-cards.component';
import { equipmentListFilter } from './equipment-list.filter';
import { equipmentShown } from './equipment-shown';
import { EquipmentStatsListComponent } from './equipment-stats-list.component';
import { EquipmentSwimlaneComponent } from './equipment-swimlane.component';
import { type EquipmentLane, toLanes } from './equipment-lanes';

@Component({
  selector: 'equipment-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    EquipmentCardsComponent,
    EquipmentCategoryFilterSelectComponent,
    EquipmentStatsListComponent,
    EquipmentSwimlaneComponent,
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
  private readonly equipmentApi = inject(EquipmentApi);
  private readonly propertyApi = inject(PropertyApi);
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

  protected readonly list = new ListPage<Equipment | EquipmentLane, EquipmentRecord>({
    filter: equipmentListFilter,
    take: 12,
    right: { section: PermissionSection.Properties, action: PermissionAction.View },
    load: (query): Observable<ListAnswer<Equipment | EquipmentLane>> =>
      this.isSwimlane() && mayGroup(query.filter) ? this.loadLanes(query) : this.equipmentApi.getList({ ...equipmentShown, ...query }),
  });
  private readonly filter = controlValueSignal(this.list.form);
  protected readonly isGroupable = computed(() => mayGroup(this.filter()));

  protected lanes(rows: readonly (Equipment | EquipmentLane)[]): readonly EquipmentLane[] | undefined {
    return rows.every((row): row is EquipmentLane => 'count' in row) ? rows : undefined;
  }

  protected equipment(rows: readonly (Equipment | EquipmentLane)[]): readonly Equipment[] {
    return rows as Equipment[];
  }

  protected group(isSwimlane: boolean): void {
    this.isSwimlane.set(isSwimlane);
    this.list.goTo(1);
    this.list.reload();
  }

  private loadLanes({ filter, custom }: ListQuery<EquipmentRecord>): Observable<ListAnswer<EquipmentLane>> {
    const properties = this.propertyApi.getItems({
      ...{ fields: { property: ['name', 'type'], units: ['name'] }, include: ['units', 'meta'], custom },
      filter: { with_counts: ['equipment'], with_counts_filters: { equipment: filter } },
    });
    const loose = { ...filter, assignment_status: EquipmentAssignmentStatus.Unassigned };
    const unassigned = filter.assignment_status
      ? of(0)
      : this.equipmentApi.getList({ filter: loose, custom: { take: 1 } }).pipe(map(({ pagination }) => pagination.total));
    return forkJoin([properties, unassigned]).pipe(map(([answer, count]) => toLanes(answer, filter, count)));
  }
}

/** What is unassigned belongs to no lane of a property. */
const mayGroup = ({ assignment_status }: { assignment_status?: unknown }): boolean =>
  assignment_status !== EquipmentAssignmentStatus.Unassigned;
