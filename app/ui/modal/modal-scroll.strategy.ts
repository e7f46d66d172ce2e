import type { ScrollStrategy } from '@angular/cdk/overlay';

/** Holds the page behind a modal still. The page scrolls again when the last modal has gone. */
export class ModalScrollStrategy implements ScrollStrategy {
  private static readonly blocking = new Set<ModalScrollStrategy>();

  attach(): void {
    // It needs nothing of the overlay.
  }

  enable(): void {
    ModalScrollStrategy.blocking.add(this);
    this.mark();
  }

  disable(): void {
    ModalScrollStrategy.blocking.delete(this);
    this.mark();
  }

  private mark(): void {
    const { classList, clientWidth, style } = document.documentElement;
    const isBlocked = ModalScrollStrategy.blocking.size > 0;
    if (isBlocked === classList.contains('global-scrollblock')) return;
    // Else the page would become wider, and move.
    style.scrollbarGutter = isBlocked && innerWidth > clientWidth ? 'stable' : '';
    classList.toggle('global-scrollblock', isBlocked);
  }
}
