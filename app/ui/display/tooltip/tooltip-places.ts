/*
 * Turns a wanted direction into the list of overlay positions to try, in order: 'left' gives left,
 * right, top, bottom. For 'top' the list repeats itself, which adds no new place.
 */
import type { ConnectedPosition } from '@angular/cdk/overlay';

export type TooltipDirection = 'top' | 'bottom' | 'left' | 'right';

/**
 * Pixels between element and tooltip; negative for top and left, as offsets count down and to the
 * right.
 */
const GAP = 9;
const PLACES: Record<TooltipDirection, ConnectedPosition> = {
  top: { originX: 'center', originY: 'top', overlayX: 'center', overlayY: 'bottom', offsetY: -GAP, panelClass: 'tooltip-top' },
  bottom: { originX: 'center', originY: 'bottom', overlayX: 'center', overlayY: 'top', offsetY: GAP, panelClass: 'tooltip-bottom' },
  left: { originX: 'start', originY: 'center', overlayX: 'end', overlayY: 'center', offsetX: -GAP, panelClass: 'tooltip-left' },
  right: { originX: 'end', originY: 'center', overlayX: 'start', overlayY: 'center', offsetX: GAP, panelClass: 'tooltip-right' },
};
const OPPOSITE = { top: 'bottom', bottom: 'top', left: 'right', right: 'left' } as const;

/** The wanted place first, then the ones to take when there is no room. */
export const tooltipPlaces = (direction: TooltipDirection): ConnectedPosition[] =>
  [direction, OPPOSITE[direction], 'top' as const, 'bottom' as const].map((place) => PLACES[place]);
