import { FormControl } from '@angular/forms';
import type { Assignable } from './assignable-cards.component';

const idOf = (record?: { id: string } | null) => new FormControl(record ? Number(record.id) : null);

/** Where something is kept: for `property-select` and `unit-select`. */
export const placeControls = (item?: Partial<Assignable>) => ({ property_id: idOf(item?.property), unit_id: idOf(item?.unit) });

/** As the host gets it. A unit without its property is none. */
export const chosenPlace = ({ property_id, unit_id }: { property_id: number | null; unit_id: number | null }) => ({
  property: property_id ? { id: property_id } : null,
  unit: property_id && unit_id ? { id: unit_id } : null,
});
