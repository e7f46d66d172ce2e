/*
 * Opens a text panel beside its host after a short wait and takes it away again. Listeners on the
 * host, and later on the panel, all go through one timer, so the latest wish wins before open() or
 * close() acts. While the panel stands, it is tied to the host by an id in aria-describedby,
 * follows the host's place and answers Escape and Tab. close() undoes all that open() set up and
 * may be called at any time, even when nothing is open.
 */
import { _IdGenerator, addAriaReferencedId, removeAriaReferencedId } from '@angular/cdk/a11y';
import { type OverlayRef, createFlexibleConnectedPositionStrategy, createOverlayRef } from '@angular/cdk/overlay';
import { ComponentPortal } from '@angular/cdk/portal';
import {
  DestroyRef,
  Directive,
  ElementRef,
  Injector,
  NgZone,
  afterNextRender,
  booleanAttribute,
  effect,
  inject,
  input,
  inputBinding,
  isDevMode,
} from '@angular/core';
import { BtnNoTitleDirective } from '../../buttons/btn-no-title.directive';
import { nameRegion } from '../../services/name-region';
import { watchFigures } from '../../services/watch-figures';
import type { TooltipContent } from './tooltip-content';
import { TooltipOptionsDirective } from './tooltip-options.directive';
import { TooltipPanelComponent } from './tooltip-panel.component';
import { type TooltipDirection, tooltipPlaces } from './tooltip-places';

/** Explains its host while the pointer rests on it, or the keyboard is there. */
@Directive({ selector: '[tooltip]:not(tooltip-wrapper)', hostDirectives: [BtnNoTitleDirective] })
export class TooltipDirective {
  readonly content = input<TooltipContent>(undefined, { alias: 'tooltip' });
  readonly tooltipDisabled = input(false, { transform: booleanAttribute });
  readonly tooltipDirection = input<TooltipDirection>();
  readonly tooltipMinWidth = input<number>();

  private readonly defaults = inject(TooltipOptionsDirective, { optional: true });
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly zone = inject(NgZone);
  private readonly id = inject(_IdGenerator).getId('tooltip-');
  private overlay?: OverlayRef;
  /**
   * Does nothing until open() replaces it, so that close() can call it before any opening.
   */
  private unfollow = () => {};
  private timer?: ReturnType<typeof setTimeout>;
  /** Where the keyboard came from into the tooltip. */
  private focused?: HTMLElement;

  constructor() {
    // Pointer and focus events need no change detection. wait() goes back into the zone only once
    // something opens or closes.
    this.zone.runOutsideAngular(() => {
      const isTapped = () => !!globalThis.matchMedia?.('(hover: none)').matches;
      // A tap on a button or link is meant for what it does, unless that is off.
      const isBusy = () => this.host.matches(':is(a, button):not([aria-disabled=true])');
      // Touch browsers send mouseenter on a tap too. On an enabled button the left side is true
      // there, so no wait starts. A button with aria-disabled="true" is not busy, and its tooltip
      // opens.
      this.host.addEventListener('mouseenter', () => (isTapped() && isBusy()) || this.wait(true));
      // Some phones tell of the pointer only where a tap is awaited.
      this.host.addEventListener('click', () => isTapped() && !isBusy() && this.wait(true));
      this.host.addEventListener('mouseleave', () => this.wait(false));
      // Focus from a mouse click on a button usually doesn't match :focus-visible, so only focus
      // that the browser would mark opens the tooltip.
      this.host.addEventListener('focusin', ({ target }) => (target as Element).matches(':focus-visible') && this.wait(true));
      this.host.addEventListener('focusout', () => this.wait(false));
    });
    // Closes an open panel when its reason goes away. Nothing opens again by itself afterwards:
    // the pointer or focus has to come anew.
    effect(() => {
      if (this.tooltipDisabled() || !this.content()) this.close();
    });
    inject(DestroyRef).onDestroy(() => this.close());
    if (isDevMode()) {
      afterNextRender(() => {
        if (this.host.hasAttribute('disabled')) {
          console.warn('[tooltip]: A disabled element gets no pointer events. Put the tooltip on a span around it.', this.host);
        }
      });
    }
  }

  /** Short enough to feel immediate, long enough to cross a row of buttons, or to reach the tooltip itself. */
  private wait(isOpen: boolean): void {
    // Leaving the host at 0 ms plans a close for 120 ms. Entering the panel at 50 ms drops that
    // and plans an open for 170 ms, which finds the overlay in place and returns.
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.zone.run(() => (isOpen ? this.open() : this.close())), 120);
  }

  private open(): void {
    if (this.overlay || this.tooltipDisabled() || !this.content()) return;

    const { direction, minWidth } = this.defaults?.options() ?? {};
    const overlay = createOverlayRef(this.injector, {
      usePopover: false,
      positionStrategy: createFlexibleConnectedPositionStrategy(this.injector, this.host)
        .withPositions(tooltipPlaces(this.tooltipDirection() ?? direction ?? 'top'))
        .withFlexibleDimensions(false)
        .withViewportMargin(8),
    });
    // The content signal itself is bound, so an open panel follows its changes. The default width
    // was read above and holds until the next opening.
    const panel = overlay.attach(
      new ComponentPortal(TooltipPanelComponent, null, this.injector, null, [
        inputBinding('content', this.content),
        inputBinding('minWidth', () => this.tooltipMinWidth() ?? minWidth),
      ]),
    );
    panel.location.nativeElement.id = this.id;
    nameRegion(overlay.overlayElement, $localize`Explanation`);
    addAriaReferencedId(this.host, 'aria-describedby', this.id);
    overlay.keydownEvents().subscribe((event) => {
      if (event.key === 'Escape') this.close();
      if (event.key === 'Tab') this.walk(event, overlay.overlayElement);
    });

    overlay.outsidePointerEvents().subscribe((event) => event instanceof PointerEvent && event.pointerType === 'touch' && this.close());

    this.overlay = overlay;
    this.zone.runOutsideAngular(() => {
      overlay.overlayElement.addEventListener('mouseenter', () => this.wait(true));
      overlay.overlayElement.addEventListener('mouseleave', () => this.wait(false));
      overlay.overlayElement.addEventListener('focusin', () => this.wait(true));
      overlay.overlayElement.addEventListener('focusout', () => this.wait(false));
      this.unfollow = this.follow(overlay);
    });
  }

  private close(): void {
    // Asked before dispose(), which takes the panel out of the page and the focus with it.
    const hasFocus = this.overlay?.overlayElement.contains(document.activeElement);
    this.unfollow();
    this.overlay?.dispose();
    this.overlay = undefined;
    if (hasFocus) this.focused?.focus();
    // Has to come after the focus is given back: that can fire focusin on the host, which would
    // plan a new opening.
    clearTimeout(this.timer);
    removeAriaReferencedId(this.host, 'aria-describedby', this.id);
  }

  /** The tooltip stands at the end of the page: its links are reached from the host, and lead back there. */
  private walk(event: KeyboardEvent, panel: HTMLElement): void {
    const from = event.target as HTMLElement;
    if (this.host.contains(from)) this.focused = from;
    // With two links the stops are host, first, last. Tab on the host goes from 0 to 1. Tab on the
    // last finds no stop 3, so the focus returns to the host without preventDefault, and the
    // browser moves on from there.
    const stops = [this.focused, ...panel.querySelectorAll<HTMLElement>('a[href], button')];
    const at = stops.indexOf(from);
    // The focus is neither in the host nor on a stop, as when the pointer alone has opened the
    // tooltip. Tab then works as usual.
    if (at < 0) return;
    const next = stops[at + (event.shiftKey ? -1 : 1)];
    if (next) event.preventDefault();
    (next ?? this.focused)?.focus();
  }

  /** Stays with its host, whatever scrolls or grows, with the arrow at the host's middle. */
  private follow(overlay: OverlayRef): () => void {
    const { overlayElement } = overlay;
    const place = () => {
      const { x, y, width } = this.host.getBoundingClientRect();
      return [x, y, width, overlayElement.offsetWidth, overlayElement.offsetHeight];
    };
    return watchFigures(place, () => {
      // The panel is placed first, as the arrow is measured from where it ends up. A host at x
      // 100, 40 wide, with the panel at x 60, gives --arrow-x 60px.
      overlay.updatePosition();
      const [host, panel] = [this.host.getBoundingClientRect(), overlayElement.getBoundingClientRect()];
      overlayElement.style.setProperty('--arrow-x', `${host.x + host.width / 2 - panel.x}px`);
      overlayElement.style.setProperty('--arrow-y', `${host.y + host.height / 2 - panel.y}px`);
    });
  }
}
