import { inject } from '@angular/core';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { LaneSource } from '@app/ui/patterns/list/list-lanes';
import { map } from 'rxjs';
import type { CountedAtProperty } from '../api/property';
import { PropertyApi } from '../api/property.api';
import { PropertySelectHelper } from '../api/property-select.helper';

/**
 * A lane for each property that has some, for the `lanes` of a `ListPage`. The host counts them by the list's filter, or by what
 * `toCounted` makes of it.
 */
export function propertiesWith<Kind extends keyof CountedAtProperty, Filter = CountedAtProperty[Kind]>(
  counted: Kind,
  toCounted = (filter: Filter) => filter as CountedAtProperty[Kind],
): LaneSource {
  const propertyApi = inject(PropertyApi);
  return {
    label: $localize`Swimlane by property`,
    right: { section: PermissionSection.Properties },
    load: ({ filter, custom }) => {
      const properties = propertyApi.getItems({
        fields: { property: ['type', 'name', 'archived_at'], units: ['name'] },
        include: ['units', 'meta'],
        custom,
        // The list has what belongs to archived ones too.
        filter: { display: 'all', with_counts: [counted], with_counts_filters: { [counted]: toCounted(filter as Filter) } },
      });
      return properties.pipe(
        map(({ list, pagination }) => ({
          pagination,
          list: list.map((property) => ({
            id: property.id,
            title: property.archived_at ? $localize`${property.name}:name: (archived)` : property.name,
            total: property.meta[`${counted}_count`] ?? 0,
            filter: PropertySelectHelper.transformToRequest(property, filter),
          })),
        })),
      );
    },
  };
}
