import {
  type OverlayRef,
  createFlexibleConnectedPositionStrategy,
  createGlobalPositionStrategy,
  createOverlayRef,
} from '@angular/cdk/overlay';
import { TemplatePortal } from '@angular/cdk/portal';
import { Injectable, Injector, NgZone, type OnDestroy, type TemplateRef, ViewContainerRef, inject } from '@angular/core';

const BELOW = { originX: 'start', originY: 'bottom', overlayX: 'start', overlayY: 'top', offsetY: 4 } as const;
const ABOVE = { originX: 'start', originY: 'top', overlayX: 'start', overlayY: 'bottom', offsetY: -4 } as const;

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
      .withPositions([BELOW, ABOVE])
      .withFlexibleDimensions(false)
      .withPush(false)
      .withViewportMargin(8);
    const overlay = createOverlayRef(this.injector, { positionStrategy, usePopover: false, panelClass: ['pkl-keystead', 'pkl-bubble'] });
    const follow = () => {
      overlay.updateSize({ width: width ?? origin.offsetWidth, minWidth: 220 });
      overlay.updatePosition();
    };
    this.attach(overlay, template);
    follow();
    this.zone.runOutsideAngular(() => {
      const onScroll = ({ target }: Event) => !overlay.overlayElement.contains(target as Node) && follow();
      // Whatever scrolls, be it the page or the body of a dialog.
      document.addEventListener('scroll', onScroll, { capture: true, passive: true });
      window.addEventListener('resize', follow);
      this.unfollow = () => {
        document.removeEventListener('scroll', onScroll, { capture: true });
        window.removeEventListener('resize', follow);
      };
    });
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
