import { inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { type MonoTypeOperatorFunction, filter } from 'rxjs';
import { PropertyHelper } from '../api/property.helper';
import type { Unit } from '../api/unit';

/** The only unit of a property has no pages of its own: its addresses lead to those of the property. */
export function onlyUnitsElsewhere(address: (propertyId: string) => string): MonoTypeOperatorFunction<Unit> {
  const hybridRouter = inject(HybridRouter);
  return filter(({ property }) => {
    const isHere = PropertyHelper.isMulti(property);
    if (!isHere) void hybridRouter.navigateByUrl(address(property.id), { replaceUrl: true });
    return isHere;
  });
}
