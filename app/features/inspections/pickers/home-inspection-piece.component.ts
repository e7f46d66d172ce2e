/*
 * Loads inspections for a tenant's home page and shows them as a list, with a banner above it for
 * each one that can be started. One ListPage holds the records: the rows, the check for emptiness
 * and the banners all read from it. The canStart rule decides both which items get a banner and
 * which label the button of a row carries. An empty list hides the whole piece, heading included.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { RowButtonComponent } from '@app/ui/patterns/table/row-button.component';
import type { InspectionItem } from '../api/inspection';
import { InspectionEvent } from '../api/inspection-event';
import { inspectionEStatus, inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionItemListQuery } from '../api/inspection-query';
import { InspectionRoute } from '../api/inspection-route';
import { InspectionItemApi } from '../api/inspection.api';
import { InspectionHelper } from '../api/inspection.helper';
import { HomeInspectionBannerComponent } from './home-inspection-banner.component';

/** The landlord records what a tenant leaves. */
const canStart = ({ status, type }: InspectionItem) => InspectionHelper.isPending(status) && InspectionHelper.isMoveIn(type);

/** Stands on the home page of tenants as long as that has no sections of its own. */
@Component({
  selector: 'home-inspection-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeInspectionBannerComponent, ListPageModule],
  template: `
    @if (!list.isEmpty()) {
      @for (item of waiting(); track item.id) {
        <home-inspection-banner [item]="item" />
      }
      <div>
        <h2 i18n>Inspections</h2>
        <list-rows [list]="list" [texts]="texts" />
      </div>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      margin-top: var(--space-4);
    }

    h2 {
      margin-bottom: var(--space-3);
      font-size: var(--text-lg);
    }
  `,
})
export class HomeInspectionPieceComponent {
  /**
   * Injected in a field because load may run later, outside an injection context, where inject
   * would throw.
   */
  private readonly inspectionItemApi = inject(InspectionItemApi);
  protected readonly texts = {
    icon: 'ri-search-eye-line',
    empty: $localize`No inspections`,
    failed: $localize`The inspections could not be loaded`,
  };
  /**
   * In the last column a pending move-in inspection gets the label Start inspection, while a
   * pending move-out or a move-in that is no longer pending gets View. The link is built the same
   * way in both cases.
   */
  protected readonly list = new ListPage({
    follows: InspectionEvent.Changed,
    // Of what ListPage passes to load, only custom goes on into the query.
    load: ({ custom }) => this.inspectionItemApi.getList(new InspectionItemListQuery({ custom })),
    table: {
      columns: [
        { title: $localize`Status`, status: ({ status }) => status, options: inspectionEStatus },
        { title: $localize`Inspected by`, key: 'required-user', text: InspectionHelper.getInspectedUser, card: 'line' },
        {
          title: $localize`Property`,
          key: 'property',
          text: ({ inspection }) => PropertyHelper.getName(inspection.property, inspection.unit.name),
          card: 'title',
        },
        { title: $localize`Lease #`, key: 'lease', text: ({ inspection }) => inspection.lease?.name, card: 'none' },
        { title: $localize`Type`, key: 'type', text: ({ type }) => inspectionTypeI18n[type], card: 'note' },
        { title: $localize`Expiration date`, key: 'expired-on', day: ({ expired_at }) => expired_at },
        {
          title: $localize`Next step`,
          key: 'action-button',
          cell: drawnBy(RowButtonComponent, (item: InspectionItem) => ({
            action: {
              label: canStart(item) ? $localize`Start inspection` : $localize`View`,
              link: InspectionRoute.View(item.id, item.type),
            },
          })),
          width: '170px',
        },
      ],
    },
  });
  /**
   * A list without items counts as empty here, so no banner is drawn. Of three records, a pending
   * move-in, a pending move-out and a move-in that is no longer pending, just the first stays.
   */
  protected readonly waiting = computed(() => (this.list.items() ?? []).filter(canStart));
}
