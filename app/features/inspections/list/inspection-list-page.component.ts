import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { UnitApi } from '@app/features/properties/api/unit.api';
import { PortfolioHeaderPageNavComponent } from '@app/features/properties/pickers/portfolio-header-page-nav.component';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { AlignService } from '@app/ui/lists/header/align.service';
import type { LaneSource } from '@app/ui/patterns/list/list-lanes';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { map } from 'rxjs';
import type { InspectionItemRecord } from '../api/inspection';
import { InspectionActionService, type RequestStart } from '../api/inspection-action.service';
import { InspectionEvent } from '../api/inspection-event';
import { InspectionItemListQuery, InspectionQueryHelper } from '../api/inspection-query';
import { InspectionItemApi } from '../api/inspection.api';
import { InspectionListCardComponent } from './inspection-list-card.component';
import { InspectionListTableComponent } from './inspection-list-table.component';
import { inspectionListFilter } from './inspection-list.filter';

/** A lane for each unit that has some. */
function unitsWithInspections(): LaneSource {
  const unitApi = inject(UnitApi);
  return {
    label: $localize`Swimlane by unit`,
    right: { section: PermissionSection.Properties },
    load: ({ filter, custom }) => {
      const asked = filter as FiltersOf<InspectionItemRecord>;
      return unitApi.getList(InspectionQueryHelper.swimlane(asked, custom)).pipe(
        map(({ list, pagination }) => ({
          pagination,
          list: list.map(({ id, meta, name, property }) => ({
            id,
            title: PropertyHelper.getName(property, name),
            total: meta?.inspections_count ?? 0,
            filter: { ...asked, unit_id: id },
          })),
        })),
      );
    },
  };
}

@Component({
  selector: 'inspection-list-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InspectionListCardComponent, InspectionListTableComponent, ListPageModule, PortfolioHeaderPageNavComponent],
  template: `
    <list-page [heading]="heading" [isTable]="isTable()" [texts]="texts">
      <portfolio-header-page-nav listHeading [title]="heading" />
      <header-page-align [alignId]="alignId" [(align)]="align" />
      <ng-template listActions>
        <button
          *permissionTooltip="requestRight"
          btn
          data-test="request-inspection"
          i18n
          icon="ri-add-line"
          type="button"
          (click)="request()"
        >
          Request inspection
        </button>
      </ng-template>
      <ng-template let-inspections let-isInLane="isInLane" [listRows]="list">
        @if (isTable() && !isInLane) {
          <inspection-list-table [collection]="inspections" />
        } @else {
          <div [class]="isMobile() || isInLane ? 'card-rows' : 'card-grid'">
            @for (item of inspections; track item.id) {
              <inspection-list-card data-test="main-card" [isRow]="isMobile() || isInLane" [isSwimlane]="isInLane" [item]="item" />
            }
          </div>
        }
      </ng-template>
    </list-page>
  `,
})
export class InspectionListPageComponent {
  private readonly alignService = inject(AlignService);
  private readonly inspectionActionService = inject(InspectionActionService);
  private readonly inspectionItemApi = inject(InspectionItemApi);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly heading = $localize`Inspections`;
  protected readonly texts = {
    icon: 'ri-search-eye-line',
    empty: $localize`No inspections`,
    description: $localize`There are no inspections on this page.`,
    next: $localize`Ask your tenants to record the condition of a home when they move in: photos settle later questions.`,
    failed: $localize`The inspections could not be loaded`,
  };
  protected readonly requestRight = this.inspectionActionService.requestRight;
  protected readonly alignId = 'inspection';
  protected readonly align = signal(this.alignService.get(this.alignId));
  protected readonly isTable = computed(() => !this.isMobile() && this.align() === AlignType.Column);

  protected readonly list = new ListPage({
    filter: inspectionListFilter,
    take: 12,
    follows: InspectionEvent.Changed,
    load: (query) => this.inspectionItemApi.getList(new InspectionItemListQuery(query)),
    lanes: {
      key: Swimlane.Inspection,
      by: unitsWithInspections(),
      noun: { single: $localize`Inspection`, plural: $localize`Inspections` },
    },
  });

  constructor() {
    // Whoever ends a lease without a move-out inspection comes to ask for one.
    void this.inspectionActionService.takeLeaseRequest().then((start) => start && this.request(start));
  }

  protected request(start?: RequestStart): void {
    void this.inspectionActionService.request(start);
  }
}
