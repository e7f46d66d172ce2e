import {
  type OverlayRef,
  createFlexibleConnectedPositionStrategy,
  createGlobalPositionStrategy,
  createOverlayRef,
} from '@angular/cdk/overlay';
import { TemplatePortal } from '@angular/cdk/portal';
import { Injectable, Injector, NgZone, type OnDestroy, type TemplateRef, ViewContainerRef, inject } from '@angular/core';
import { watchFigures } from '../../services/watch-figures';

const GAP = 4;
const MARGIN = 8;
const BELOW = { originX: 'start', originY: 'bottom', overlayX: 'start', overlayY: 'top', offsetY: GAP } as const;
const ABOVE = { originX: 'start', originY: 'top', overlayX: 'start', overlayY: 'bottom', offsetY: -GAP } as const;
/** For a narrow field at the right edge of the page. */
const TO_THE_LEFT = { originX: 'end', overlayX: 'end' } as const;

/** What a field opens: at its box, or as a sheet at the bottom of a phone. Provided by the field's component. */
@Injectable()
export class FieldPopup implements OnDestroy {
  private readonly injector = inject(Injector);
  private readonly views = inject(ViewContainerRef);
  private readonly zone = inject(NgZone);
  private overlay?: OverlayRef;
  private unfollow = () => {};

  /** The element that holds the popup. */
  get element(): HTMLElement | undefined {
    return this.overlay?.overlayElement;
  }

  /** As wide as the field, unless the content has a width of its own. */
  openAt(origin: HTMLElement, template: TemplateRef<unknown>, width?: number): void {
    const positionStrategy = createFlexibleConnectedPositionStrategy(this.injector, origin)
      .withPositions([BELOW, ABOVE, { ...BELOW, ...TO_THE_LEFT }, { ...ABOVE, ...TO_THE_LEFT }])
      .withFlexibleDimensions(false)
      .withPush(false)
      .withViewportMargin(MARGIN);
    const overlay = createOverlayRef(this.injector, { positionStrategy, usePopover: false, panelClass: ['pkl-keystead', 'pkl-bubble'] });
    this.attach(overlay, template);
    // Scrolling moves the field, and so does the error that another field shows meanwhile.
    const place = () => {
      const { left, top, bottom } = origin.getBoundingClientRect();
      return [left, top, bottom, origin.offsetWidth, innerWidth, innerHeight];
    };
    const follow = () => {
      const { top, bottom } = origin.getBoundingClientRect();
      // In a low window the content scrolls, so that all of it can be reached.
      const maxHeight = Math.max(top, innerHeight - bottom) - GAP - 2 * MARGIN;
      overlay.updateSize({ width: width ?? origin.offsetWidth, minWidth: 220, maxHeight });
      overlay.updatePosition();
    };
    this.unfollow = this.zone.runOutsideAngular(() => watchFigures(place, follow));
  }

  openSheet(template: TemplateRef<unknown>, onBackdropClick: () => void): void {
    const overlay = createOverlayRef(this.injector, {
      positionStrategy: createGlobalPositionStrategy(this.injector).bottom(),
      width: '100%',
      usePopover: false,
      hasBackdrop: true,
      backdropClass: 'pkl-backdrop',
      panelClass: ['pkl-keystead', 'pkl-sheet'],
    });
    overlay.backdropClick().subscribe(onBackdropClick);
    this.attach(overlay, template);
  }

  close(): void {
    this.unfollow();
    this.overlay?.dispose();
    this.overlay = undefined;
  }

  ngOnDestroy(): void {
    this.close();
  }

  private attach(overlay: OverlayRef, template: TemplateRef<unknown>): void {
    this.close();
    this.overlay = overlay;
    overlay.attach(new TemplatePortal(template, this.views));
  }
}
