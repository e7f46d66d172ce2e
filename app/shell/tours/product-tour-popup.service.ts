/*
 * Follows the active item of the tour with a single overlay. An effect shows the popup at each new
 * item and takes it away when there is none, so the rest of the code only changes the tour's
 * state. The overlay is made for the first step, moved for the next ones and disposed of when no
 * item is active. The highlight is one element that outlives the overlays.
 */
import {
  type ConnectedPosition,
  type OverlayRef,
  createFlexibleConnectedPositionStrategy,
  createOverlayRef,
  createRepositionScrollStrategy,
} from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import { Injectable, Injector, NgZone, effect, inject, untracked } from '@angular/core';
import type { ProductTourDirection, ProductTourItemDirective } from './product-tour-item.directive';
import { ProductTourStepPopupComponent } from './product-tour-step-popup.component';
import { ProductTourService } from './product-tour.service';

const GAP = 12;

/**
 * `bottom` lines up the end edges, so the popup reaches back towards the start, while
 * `bottom-right` lines up the start edges.
 */
const PLACES: Record<ProductTourDirection, ConnectedPosition> = {
  right: { originX: 'end', originY: 'center', overlayX: 'start', overlayY: 'center', offsetX: GAP },
  bottom: { originX: 'end', originY: 'bottom', overlayX: 'end', overlayY: 'top', offsetY: GAP },
  'bottom-right': { originX: 'start', originY: 'bottom', overlayX: 'start', overlayY: 'top', offsetY: GAP },
};

/** One popup that walks from step to step, and dims all but what it explains. Loaded with the first tour. */
@Injectable({ providedIn: 'root' })
export class ProductTourPopupService {
  private readonly injector = inject(Injector);
  private readonly productTourService = inject(ProductTourService);
  private readonly zone = inject(NgZone);
  private overlay?: OverlayRef;
  private opener?: Element | null;
  private readonly highlight = createHighlight();

  constructor() {
    effect(() => {
      const item = this.productTourService.activeItem();
      // Only the active item may run the effect again, not a signal read on the way, such as
      // `direction()`.
      untracked(() => (item ? this.show(item) : this.hide()));
    });
    // Transitions end all over the page, so the listeners stay out of the zone and cause no change
    // detection.
    this.zone.runOutsideAngular(() => {
      window.addEventListener('resize', () => this.place());
      // The sidebar may still be on its way.
      document.addEventListener('transitionend', () => this.place());
    });
  }

  private show({ element, direction }: ProductTourItemDirective): void {
    element.scrollIntoView({ block: 'nearest' });
    this.overlay ??= this.open();
    const strategy = createFlexibleConnectedPositionStrategy(this.injector, element)
      .withPositions([PLACES[direction()]])
      .withFlexibleDimensions(false)
      .withViewportMargin(8);
    this.overlay.updatePositionStrategy(strategy);
    this.place();
  }

  private open(): OverlayRef {
    // Has to be read before the popup is attached and takes the focus. `hide()` gives the focus
    // back to it.
    this.opener = document.activeElement;
    const overlay = createOverlayRef(this.injector, {
      usePopover: false,
      hasBackdrop: true,
      backdropClass: 'backdrop-container',
      scrollStrategy: createRepositionScrollStrategy(this.injector),
    });
    // Only the state changes here: without an active key the effect calls `hide()`.
    overlay.keydownEvents().subscribe(({ key }) => key === 'Escape' && this.productTourService.close());
    overlay.attach(new ComponentPortal(ProductTourStepPopupComponent, null, this.injector));
    // The backdrop is created by `attach()`, so this can't come earlier.
    overlay.backdropElement!.append(this.highlight);
    return overlay;
  }

  private place(): void {
    const element = this.productTourService.activeItem()?.element;
    if (!element || !this.overlay) return;
    this.overlay.updatePosition();
    const { top, left, width, height } = element.getBoundingClientRect();
    // The rectangle is in pixels of the viewport and goes stale with each move, hence the new
    // measurement here.
    Object.assign(this.highlight.style, { top: `${top}px`, left: `${left}px`, width: `${width}px`, height: `${height}px` });
  }

  private hide(): void {
    // The effect also runs before any tour, when there is nothing to take away.
    if (!this.overlay) return;
    this.overlay.dispose();
    // Lets the next `show()` open a new overlay, as a disposed one can't be used again.
    this.overlay = undefined;
    if (this.opener instanceof HTMLElement) this.opener.focus({ preventScroll: true });
  }
}

function createHighlight(): HTMLElement {
  const highlight = document.createElement('div');
  highlight.className = 'highlight-trigger';
  return highlight;
}
