import type { ConnectedPosition } from '@angular/cdk/overlay';

export type MenuPosition = 'bottom' | 'top';

const BELOW = { originY: 'bottom', overlayY: 'top', offsetY: 8 } as const;
const ABOVE = { originY: 'top', overlayY: 'bottom', offsetY: -8 } as const;

/** The wanted place first, then the ones to take when there is no room. */
export function menuPlaces(position: MenuPosition, align: 'start' | 'end'): ConnectedPosition[] {
  const sides = position === 'top' ? [ABOVE, BELOW] : [BELOW, ABOVE];
  const edges = align === 'end' ? (['end', 'start'] as const) : (['start', 'end'] as const);
  return sides.flatMap((side) => edges.map((edge) => ({ ...side, originX: edge, overlayX: edge })));
}
