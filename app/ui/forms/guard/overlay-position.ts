import type { ConnectedPosition } from '@angular/cdk/overlay';

export class OverlayPosition {
  /** Beside or above its origin, or else below it with the right edges in line. */
  static getPosition(side: string, overrides: Partial<ConnectedPosition> = {}): ConnectedPosition[] {
    return [{ overlayX: 'end', overlayY: 'top', originX: 'end', originY: 'bottom', ...SIDES[side], ...overrides }];
  }
}

const SIDES: Record<string, Partial<ConnectedPosition>> = {
  right: { overlayX: 'start', overlayY: 'center', originX: 'end', originY: 'center' },
  left: { overlayX: 'end', overlayY: 'center', originX: 'start', originY: 'center' },
  top: { overlayY: 'bottom', originY: 'top' },
};
