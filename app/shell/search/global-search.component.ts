/*
 * Holds the text of the search field and lays the results over the page in a CDK overlay. open
 * builds a new overlay each time and ties its keys, outside clicks and detachment to this
 * component; whichever way the overlay is detached, reset then empties the text and takes the
 * active state back. toggle can set isActive before there is an overlay, so close calls reset
 * itself as well. A class on the shared overlay container stays until the backdrop has faded,
 * timed by fading.
 */
import { OverlayContainer, type OverlayRef, createFlexibleConnectedPositionStrategy, createOverlayRef } from '@angular/cdk/overlay';
import { TemplatePortal } from '@angular/cdk/portal';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  Injector,
  NgZone,
  type TemplateRef,
  ViewContainerRef,
  ViewEncapsulation,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { ModalScrollStrategy } from '@app/ui/modal/modal-scroll.strategy';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { GlobalSearchRole } from './global-search';
import { GlobalSearchConfig } from './global-search-config';
import { GlobalSearchResultsComponent } from './global-search-results.component';

/** Lets the header lie above the results and their backdrop. */
const LAYER_CLASS = 'global-search-active-overlay';
/** So far the results reach up from the lower edge of the field. */
const BEHIND_HEADER = 60;
/** The backdrop is gone by then. */
const FADE = 301;
/** The field has come by then. */
const UNFOLD = 160;
/**
 * Where "/" must stay an ordinary character. It is matched with closest, so a plain button inside
 * a dialog counts too.
 */
const WRITABLE = 'input, textarea, select, [contenteditable], [role=dialog]';

/** The field in the header. Whatever it finds arrives with the first visit. */
@Component({
  selector: 'global-search',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The layer of its results is the page's.
  encapsulation: ViewEncapsulation.None,
  imports: [GlobalSearchResultsComponent],
  templateUrl: './global-search.component.html',
  styleUrl: './global-search.component.css',
  host: { class: 'global-search', role: 'search', '[class.active]': 'isActive() || text()' },
})
export class GlobalSearchComponent {
  readonly role = input.required<GlobalSearchRole>();

  protected readonly text = signal('');
  protected readonly isActive = signal(false);
  protected readonly maxLength = GlobalSearchConfig.MAX_CHARACTERS;
  protected readonly media = inject(MediaService);

  private readonly injector = inject(Injector);
  private readonly zone = inject(NgZone);
  private readonly views = inject(ViewContainerRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly fieldRef = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly results = viewChild.required<TemplateRef<unknown>>('results');
  private readonly layer = inject(OverlayContainer).getContainerElement();
  private overlay?: OverlayRef;
  private fading?: ReturnType<typeof setTimeout>;

  constructor() {
    // One function for adding and removing, since removeEventListener needs the same reference.
    // Listening outside the zone spares the page a round of change detection for each key pressed
    // anywhere.
    const onKey = (event: KeyboardEvent) => this.onPageKey(event);
    this.zone.runOutsideAngular(() => document.addEventListener('keydown', onKey));
    inject(DestroyRef).onDestroy(() => {
      document.removeEventListener('keydown', onKey);
      this.overlay?.dispose();
    });
  }

  protected open(): void {
    // Repeated calls while the results are shown change nothing. An overlay that was merely
    // detached is disposed of, since position and width are worked out anew below.
    if (this.overlay?.hasAttached()) return;
    this.overlay?.dispose();
    const isMobile = this.media.isMobile();
    // The top left corner of the panel meets the bottom left corner of the host. With the host's
    // lower edge at 100 px, the panel starts at 100 on a phone, and at 100 - 60 = 40 elsewhere.
    const place = { originX: 'start', originY: 'bottom', overlayX: 'start', overlayY: 'top' } as const;
    const overlay = createOverlayRef(this.injector, {
      positionStrategy: createFlexibleConnectedPositionStrategy(this.injector, this.host)
        .withPositions([{ ...place, offsetY: isMobile ? 0 : -BEHIND_HEADER }])
        .withGrowAfterOpen(),
      scrollStrategy: new ModalScrollStrategy(),
      width: isMobile ? '100%' : this.host.offsetWidth,
      usePopover: false,
      hasBackdrop: true,
      backdropClass: 'global-search-backdrop',
      panelClass: 'global-search-panel',
      disposeOnNavigation: true,
    });
    overlay.keydownEvents().subscribe((event) => this.onKey(event));
    // The backdrop lies there too.
    overlay.outsidePointerEvents().subscribe(({ target }) => {
      // The field lies outside the overlay, so without this check a click into it would close the
      // results one is typing for.
      if (!this.host.contains(target as Node)) this.close();
    });
    overlay.detachments().subscribe(() => this.reset());
    // A search reopened within 301 ms of closing would otherwise lose the layer class to the timer
    // of the last closing.
    clearTimeout(this.fading);
    this.layer.classList.add(LAYER_CLASS);
    this.isActive.set(true);
    overlay.attach(new TemplatePortal(this.results(), this.views));
    this.overlay = overlay;
  }

  protected close(): void {
    this.overlay?.detach();
    // Detaching an attached overlay has already led to reset through detachments. This second call
    // serves the case where toggle has set isActive but nothing is attached; running it twice does
    // no harm.
    this.reset();
  }

  /** The magnifier is all that phones show of it at first. */
  protected toggle(): void {
    if (this.media.isDesktop()) {
      this.field.focus();
    } else if (this.isActive()) {
      this.close();
    } else {
      this.isActive.set(true);
      // Focus waits 160 ms, until the field has unfolded.
      setTimeout(() => this.field.focus(), UNFOLD);
    }
  }

  protected clear(): void {
    this.text.set('');
    this.field.focus();
  }

  private get field(): HTMLInputElement {
    return this.fieldRef().nativeElement;
  }

  private reset(): void {
    this.text.set('');
    this.isActive.set(false);
    this.field.blur();
    // reset may run twice in a row, and just one timer may remain, or open could not cancel them
    // all.
    clearTimeout(this.fading);
    this.fading = this.zone.runOutsideAngular(() => setTimeout(() => this.layer.classList.remove(LAYER_CLASS), FADE));
  }

  /** From the field into the results and back. They stand at the end of the page, but belong between the field and what follows it. */
  private onKey(event: KeyboardEvent): void {
    if (event.key === 'Escape') {
      this.field.focus();
      this.close();
      return;
    }
    // Read anew at each key, as the list changes with every answer. The field is always stop 0,
    // followed by links and enabled buttons in document order.
    const stops = [this.field, ...this.overlay!.overlayElement.querySelectorAll<HTMLElement>('a[href], button:enabled')];
    // A pressed button may be gone by now.
    const at = Math.max(0, stops.indexOf(document.activeElement as HTMLElement));
    // Enter in the field follows the first link and passes over buttons. On any other stop it
    // falls through to the return below, and the browser activates the focused element.
    if (event.key === 'Enter' && at === 0) {
      event.preventDefault();
      stops.find((stop) => stop instanceof HTMLAnchorElement)?.click();
      return;
    }
    const isForward = event.key === 'ArrowDown' || (event.key === 'Tab' && !event.shiftKey);
    const isBack = event.key === 'ArrowUp' || (event.key === 'Tab' && event.shiftKey);
    if (!isForward && !isBack) return;
    // With the field and three links there are stops 0 to 3. ArrowDown on 3 looks up stops[4] and
    // ArrowUp on 0 looks up stops[-1]; both are undefined, so focus stays where it is, while Tab
    // leaves the search.
    const next = stops[isForward ? at + 1 : at - 1];
    if (next) {
      next.focus();
    } else if (event.key === 'Tab') {
      // The browser goes on from here.
      const controls = [...this.host.querySelectorAll<HTMLElement>('input, button')];
      // Focus first returns to the edge of the host, because the panel stands elsewhere in the
      // document. The default action isn't prevented here, unlike in the other moves.
      (isForward ? controls.at(-1)! : this.field).focus();
      this.close();
      return;
    }
    event.preventDefault();
  }

  private onPageKey(event: KeyboardEvent): void {
    const { key, ctrlKey, metaKey, altKey, target } = event;
    if (key !== '/' || ctrlKey || metaKey || altKey || (target as Element).closest(WRITABLE)) return;
    // Otherwise the slash would be typed into the field that is about to get the focus.
    event.preventDefault();
    this.field.focus();
  }
}
