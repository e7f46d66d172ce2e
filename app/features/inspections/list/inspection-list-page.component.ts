/*
 * Shows the landlord's inspections as a list, twelve at a time, or in lanes by unit, and lets them
 * ask for new ones. The filter drives both forms: the list turns it into a query for items, the
 * lanes into one for units, and each lane then narrows the same filter to its own unit. Requests
 * start from the button or from a lease that another page has left, and both ways end in the same
 * method.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { UnitApi } from '@app/features/properties/api/unit.api';
import { PortfolioHeaderPageNavComponent } from '@app/features/properties/pickers/portfolio-header-page-nav.component';
import type { LaneSource } from '@app/ui/patterns/list/list-lanes';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { map } from 'rxjs';
import type { InspectionItemRecord } from '../api/inspection';
import { InspectionActionService, type RequestStart } from '../api/inspection-action.service';
import { InspectionEvent } from '../api/inspection-event';
import { InspectionItemListQuery, InspectionQueryHelper } from '../api/inspection-query';
import { inspectionEStatus, inspectionTypeI18n, inspectionTypeShortI18n } from '../api/inspection-labels';
import { InspectionRoute } from '../api/inspection-route';
import { InspectionItemApi } from '../api/inspection.api';
import { InspectionHelper } from '../api/inspection.helper';
import { inspectionListFilter } from './inspection-list.filter';

/** A lane for each unit that has some. */
function unitsWithInspections(): LaneSource {
  // Injected here and not in `load`, which runs later, outside the injection context. The function
  // itself therefore has to be called while the component is being created, as the field `list`
  // does.
  const unitApi = inject(UnitApi);
  return {
    label: $localize`Swimlane by unit`,
    right: { section: PermissionSection.Properties },
    // Each unit becomes a lane with the user's filter and its own id. With `status: 'pending'`
    // chosen, unit 10201 gets `{ status: 'pending', unit_id: 10201 }`. The id comes after the
    // spread, so it wins over a unit in the filter. A unit without a count shows 0.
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
  imports: [ListPageModule, PortfolioHeaderPageNavComponent],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <portfolio-header-page-nav listHeading [title]="heading" />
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
    </list-page>
  `,
})
export class InspectionListPageComponent {
  /**
   * Must stay above `requestRight`: fields are set in the order in which they are written, and
   * that one reads the service at once.
   */
  private readonly inspectionActionService = inject(InspectionActionService);
  private readonly inspectionItemApi = inject(InspectionItemApi);

  protected readonly heading = $localize`Inspections`;
  protected readonly texts = {
    icon: 'ri-search-eye-line',
    empty: $localize`No inspections`,
    description: $localize`There are no inspections on this page.`,
    next: $localize`Ask your tenants to record the condition of a home when they move in: photos settle later questions.`,
    failed: $localize`The inspections could not be loaded`,
  };
  protected readonly requestRight = this.inspectionActionService.requestRight;

  /**
   * Has to be a field, or be created in the constructor, because the lanes inject their service
   * while this object is built.
   */
  protected readonly list = new ListPage({
    filter: inspectionListFilter,
    take: 12,
    follows: InspectionEvent.Changed,
    // The filter's state comes in as `query` and is wrapped anew for each load.
    load: (query) => this.inspectionItemApi.getList(new InspectionItemListQuery(query)),
    table: {
      alignId: 'inspection',
      columns: [
        { title: $localize`Status`, key: 'table-status', status: ({ status }) => status, options: inspectionEStatus, card: 'line' },
        {
          title: $localize`Inspected by`,
          key: 'required-user',
          // A person closed to this user comes as null. The column then says so, where an empty
          // cell would look as if nobody had to inspect.
          person: (item) => InspectionHelper.getInspectedPerson(item) ?? { name: $localize`Hidden from you` },
        },
        {
          title: $localize`Property`,
          key: 'property',
          // The property's name is joined with that of the unit, like the title of a lane, so that
          // both name a home alike.
          text: ({ inspection }) => PropertyHelper.getName(inspection.property, inspection.unit.name),
          isLane: true,
        },
        { title: $localize`Lease #`, key: 'lease', text: ({ inspection }) => inspection.lease?.name, width: '100px', card: 'none' },
        {
          title: $localize`Type`,
          key: 'type',
          // Cards have less room than the table and take the short name of the kind.
          text: ({ type }, { isCard }) => (isCard ? inspectionTypeShortI18n : inspectionTypeI18n)[type],
          card: 'note',
        },
        { title: $localize`Requested on`, key: 'requested-on', day: ({ requested_at }) => requested_at, card: 'note' },
        { title: $localize`Expiration date`, key: 'expired-on', day: ({ expired_at }) => expired_at, card: 'end' },
      ],
      link: ({ id, type }) => InspectionRoute.View(id, type),
      actions: (item) => this.inspectionActionService.actionsFor(item),
    },
    lanes: {
      key: Swimlane.Inspection,
      by: unitsWithInspections(),
      noun: { single: $localize`Inspection`, plural: $localize`Inspections` },
    },
  });

  /**
   * Not awaited, so the list loads meanwhile. Without a lease left for this account the result is
   * undefined and no dialog opens. With one, the request starts with that lease filled in.
   */
  constructor() {
    // Whoever ends a lease without a move-out inspection comes to ask for one.
    void this.inspectionActionService.takeLeaseRequest().then((start) => start && this.request(start));
  }

  /**
   * The button passes nothing and gets an empty request, the constructor passes the start that it
   * has taken.
   */
  protected request(start?: RequestStart): void {
    void this.inspectionActionService.request(start);
  }
}
