/*
 * Shows a template in an overlay that belongs to one day cell, with at most one open at a time.
 * open() closes the former one, picks a place beside the cell or a sheet at the bottom, and ties
 * the cell's class and a size observer to the life of the overlay. The owner asks hasFocus() and
 * focus() to keep the keyboard in place when the content changes.
 */
import {
  type ConnectedPosition,
  type OverlayRef,
  createFlexibleConnectedPositionStrategy,
  createGlobalPositionStrategy,
  createOverlayRef,
  createRepositionScrollStrategy,
} from '@angular/cdk/overlay';
import { TemplatePortal } from '@angular/cdk/portal';
import { DestroyRef, Injector, type TemplateRef, ViewContainerRef, inject } from '@angular/core';

/**
 * The far side of the cell comes first, then the near one, each with a gap of 8 pixels. The caller
 * lists the pair aligned at the top before the pair aligned at the bottom, so the popover grows
 * upwards only when it doesn't fit downwards.
 */
const beside = (originY: 'top' | 'bottom'): ConnectedPosition[] => [
  { originX: 'end', overlayX: 'start', offsetX: 8, originY, overlayY: originY },
  { originX: 'start', overlayX: 'end', offsetX: -8, originY, overlayY: originY },
];

/** Beside the day that has opened it, or from below on a phone. For a component's field. */
export class DayPopover {
  private readonly injector = inject(Injector);
  private readonly views = inject(ViewContainerRef);
  private overlay?: OverlayRef;

  constructor() {
    inject(DestroyRef).onDestroy(() => this.close());
  }

  open(cell: HTMLElement, content: TemplateRef<unknown>, isSheet: boolean): void {
    this.close();
    const place = createFlexibleConnectedPositionStrategy(this.injector, cell)
      .withPositions([...beside('top'), ...beside('bottom')])
      .withFlexibleDimensions(false)
      .withPush(true)
      .withViewportMargin(12);
    const overlay = createOverlayRef(this.injector, {
      positionStrategy: isSheet ? createGlobalPositionStrategy(this.injector).bottom() : place,
      scrollStrategy: createRepositionScrollStrategy(this.injector),
      width: isSheet ? '100%' : 424,
      usePopover: false,
      hasBackdrop: true,
      backdropClass: isSheet ? 'pkl-backdrop' : 'cdk-overlay-transparent-backdrop',
      panelClass: isSheet ? ['pkl-keystead', 'pkl-sheet'] : undefined,
      disposeOnNavigation: true,
    });
    overlay.backdropClick().subscribe(() => this.close());
    overlay.keydownEvents().subscribe((event) => {
      if (event.key !== 'Escape') return;
      event.preventDefault();
      this.close();
    });
    // The content is created in the view container of the owner, so it stays part of that
    // component's change detection.
    overlay.attach(new TemplatePortal(content, this.views));
    // Events that open need more room.
    const observer = new ResizeObserver(() => overlay.updatePosition());
    observer.observe(overlay.overlayElement);
    cell.classList.add('is-open');
    // Cleans up here and not in close(), because navigation disposes of the overlay without
    // calling close().
    overlay.detachments().subscribe(() => {
      cell.classList.remove('is-open');
      observer.disconnect();
    });
    this.overlay = overlay;
  }

  hasFocus(): boolean {
    return !!this.overlay?.overlayElement.contains(document.activeElement);
  }

  /** At its beginning. False while it is closed. */
  focus(): boolean {
    // Content without a [cdkFocusInitial] element gets no focus, but the answer is still true
    // while an overlay is held.
    this.overlay?.overlayElement.querySelector<HTMLElement>('[cdkFocusInitial]')?.focus();
    return !!this.overlay;
  }

  /** The focus goes back to the day. */
  close(): void {
    this.overlay?.dispose();
    this.overlay = undefined;
  }
}
