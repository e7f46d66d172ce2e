import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import { OccupancyStatusLabels } from '../../api/property-labels';
import type { UnitRecord } from '../../api/unit';
import { UnitTypeLabels } from '../../api/unit-labels';

export const unitListFilter = new ListFilter<UnitRecord>(
  {
    display: { label: $localize`Display`, options: transMapper({ all: $localize`All`, ...OccupancyStatusLabels }) },
    property: { label: $localize`Property` },
    unit_type: { label: $localize`Unit type`, options: transMapper(UnitTypeLabels) },
  },
  { searchKey: 'q' },
);
