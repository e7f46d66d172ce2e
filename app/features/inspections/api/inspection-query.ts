import type { FiltersOf, IncludeOf } from '@app/core/http/api-record';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import type { MaintenanceRecord } from '@app/features/maintenance/api/maintenance';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { InspectionItemRecord } from './inspection';

/** What rows and cards tell. A caller's own fields take the place of those for that type, its includes are added. */
export class InspectionItemListQuery extends JsonApiQuery<InspectionItemRecord> {
  constructor({ fields, include = [], ...query }: Partial<JsonApiQuery<InspectionItemRecord>> = {}) {
    super(query);
    this.fields = {
      inspection_item: ['status', 'requested_at', 'expired_at', 'type', 'required_sections'],
      property: ['name', 'type'],
      units: ['name'],
      leases: ['name'],
      user: ['name', 'email'],
      userClient: ['name', 'email'],
      ...fields,
    };
    this.include = [
      ...(['inspection', 'inspection.property', 'inspection.lease', 'inspection.sender', 'inspection.client'] as const),
      ...(['inspection.recipient', 'inspection.unit'] as const),
      ...include,
    ];
  }
}

export class InspectionQueryHelper {
  /** Units that have inspections which the list's filter finds, each with their number. */
  static swimlane(filter: FiltersOf<InspectionItemRecord>, custom: JsonApiQuery<UnitRecord>['custom']): Partial<JsonApiQuery<UnitRecord>> {
    return {
      fields: { units: ['name'], property: ['name', 'type'] },
      include: ['property', 'meta'],
      filter: { with_counts: ['inspections'], with_counts_filters: { inspections: filter } },
      custom,
    };
  }

  /** All that the page of an item shows. */
  static readonly view: Partial<JsonApiQuery<InspectionItemRecord>> = {
    fields: {
      property: ['name', 'type', 'fullAddress'],
      units: ['name'],
      leases: ['name', 'rent_from', 'rent_to'],
      user: ['name', 'email', 'phone'],
      userClient: ['name', 'email', 'phone'],
      maintenance_request: ['title'],
    },
    include: [
      ...(['inspection.property', 'inspection.avatar', 'inspection.unit', 'inspection.lease', 'inspection.roommates'] as const),
      ...(['inspection.sender', 'inspection.client', 'inspection.client.avatar', 'inspection.recipient', 'inspection.items'] as const),
      ...(['sections.records', 'sections.records.photos', 'sections.records.video'] as const),
      ...(['sections.records.maintenance_request', 'signature', 'report'] as const),
    ],
  };

  /** To be included in a maintenance request whose page shows `maintenance-view-inspection`. */
  static readonly ofRequest: IncludeOf<MaintenanceRecord>[] = [
    'inspection_record',
    ...(['property', 'unit', 'lease', 'client', 'recipient'] as const).map((name) => `inspection_record.inspection.${name}` as const),
  ];
}
