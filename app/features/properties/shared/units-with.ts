/*
 * Makes the source from which a list gets its lanes by unit. Each load asks for the units with a
 * count of the chosen kind, and turns every unit into a lane with its title, its total and the
 * filter for its rows.
 */
import { inject } from '@angular/core';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { LaneSource } from '@app/ui/patterns/list/list-lanes';
import { map } from 'rxjs';
import { PropertyHelper } from '../api/property.helper';
import type { CountedAtUnit } from '../api/unit';
import { UnitApi } from '../api/unit.api';

/** A lane for each unit that has some: see `propertiesWith`. */
export function unitsWith<Kind extends keyof CountedAtUnit, Filter = CountedAtUnit[Kind]>(
  counted: Kind,
  toCounted = (filter: Filter) => filter as CountedAtUnit[Kind],
): LaneSource {
  // Injected here and not in `load`, which runs later: `unitsWith` has to be called in an
  // injection context.
  const unitApi = inject(UnitApi);
  return {
    label: $localize`Swimlane by unit`,
    right: { section: PermissionSection.Properties },
    load: ({ filter, custom }) => {
      const units = unitApi.getList({
        fields: { units: ['name'], property: ['name', 'type'] },
        include: ['property', 'meta'],
        custom,
        filter: { with_counts: [counted], with_counts_filters: { [counted]: toCounted(filter as Filter) } },
      });
      // The unit takes the place of the property in a lane's filter: `property_id` 5 becomes
      // undefined and `unit_id` is 12 for unit 12.
      return units.pipe(
        map(({ list, pagination }) => ({
          pagination,
          list: list.map(({ id, meta, name, property }) => ({
            id,
            title: PropertyHelper.getName(property, name),
            total: meta?.[`${counted}_count`] ?? 0,
            filter: { ...filter, property_id: undefined, unit_id: id },
          })),
        })),
      );
    },
  };
}
