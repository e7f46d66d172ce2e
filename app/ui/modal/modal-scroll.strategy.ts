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
    document.documentElement.classList.toggle('global-scrollblock', ModalScrollStrategy.blocking.size > 0);
  }
}
