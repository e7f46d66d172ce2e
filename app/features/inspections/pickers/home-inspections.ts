/*
 * Builds the list of inspections for a tenant's home page as a function, so the caller holds the
 * ListPage and decides where it is drawn. The list loads through InspectionItemApi and brings its
 * own columns. The rule canStartInspection is exported too, so other code can pick out the same
 * items whose button says Start inspection.
 */
import { inject } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { drawnBy } from '@app/ui/patterns/table/column';
import { RowButtonComponent } from '@app/ui/patterns/table/row-button.component';
import type { InspectionItem } from '../api/inspection';
import { InspectionEvent } from '../api/inspection-event';
import { inspectionEStatus, inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionItemListQuery } from '../api/inspection-query';
import { InspectionRoute } from '../api/inspection-route';
import { InspectionItemApi } from '../api/inspection.api';
import { InspectionHelper } from '../api/inspection.helper';

/** The landlord records what a tenant leaves. */
export const canStartInspection = ({ status, type }: InspectionItem): boolean =>
  InspectionHelper.isPending(status) && InspectionHelper.isMoveIn(type);

/** Those of the tenant who is signed in, for the field of their home page. */
export function homeInspections() {
  // Needs an active injection context, so homeInspections has to be called from a field
  // initializer, a constructor or the like; from an event handler, inject would throw. The load
  // function then keeps the service in its closure and can run at any later time.
  const inspectionItemApi = inject(InspectionItemApi);
  // A new ListPage on each call, so two callers do not share one.
  return new ListPage({
    follows: InspectionEvent.Changed,
    // Only custom is taken from what ListPage passes, and it is the one field set on the query.
    load: ({ custom }) => inspectionItemApi.getList(new InspectionItemListQuery({ custom })),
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
        { title: $localize`Lease #`, key: 'lease', text: ({ inspection }) => inspection.lease?.name, width: '90px', card: 'none' },
        { title: $localize`Type`, key: 'type', text: ({ type }) => inspectionTypeI18n[type], card: 'note' },
        { title: $localize`Expiration date`, key: 'expired-on', day: ({ expired_at }) => expired_at },
        {
          title: $localize`Next step`,
          key: 'action-button',
          cell: drawnBy(RowButtonComponent, (item: InspectionItem) => ({
            action: {
              label: canStartInspection(item) ? $localize`Start inspection` : $localize`View`,
              link: InspectionRoute.View(item.id, item.type),
            },
          })),
          width: '168px',
          card: 'end',
        },
      ],
    },
  });
}
