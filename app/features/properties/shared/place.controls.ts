import { inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { together } from '@app/ui/forms/model/form-changes';
import type { RawParams } from '@uirouter/core';
import { PropertyKeyAssignmentStatus } from '../api/property-key';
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

/** For the link that adds something to a list: the property to which that is filtered. */
export function onlyPlace({ property_id }: { property_id?: unknown }): RawParams {
  const ids = [property_id ?? []].flat();
  return ids.length === 1 ? { property_id: ids[0] } : {};
}

/** What such a link has brought along. */
export const askedPlace = () => ({ property_id: Number(inject(HybridActivatedRoute).snapshot.params['property_id']) || null });

/** The list as it shows what was just added. */
export const listWith = (list: string, { property_id }: Place): string =>
  `${list}?${property_id ? `property_id=${property_id}` : `assignment_status=${PropertyKeyAssignmentStatus.Unassigned}`}`;
