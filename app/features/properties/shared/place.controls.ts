import { FormControl } from '@angular/forms';
import { together } from '@app/ui/forms/model/form-changes';
import type { Assignable } from './assignable-cards.component';

const idOf = (record?: { id: string } | null) => new FormControl(record ? Number(record.id) : null);

/** Where something is kept: for `property-select` and `unit-select`. */
export const placeControls = (item?: Partial<Assignable>) => together({ property_id: idOf(item?.property), unit_id: idOf(item?.unit) });

interface Place {
  property_id?: number | null;
  unit_id?: number | null;
}

/** As the host gets it, if it was chosen at all. A unit without its property is none. */
export const chosenPlace = ({ property_id, unit_id }: Place) =>
  property_id === undefined
    ? {}
    : { property: property_id ? { id: property_id } : null, unit: property_id && unit_id ? { id: unit_id } : null };
