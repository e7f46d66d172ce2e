/*
 * Draws the downloads button and hangs the file list beside it in an overlay. `open` runs on a
 * click or when a file starts being made, asks for fresh files, builds the overlay and wires its
 * ways to close. Closing goes through `dispose`, and the detachment that follows calls `release`,
 * which resets the state. So `isOpen`, `overlay` and the sidebar change back in one place, even
 * when a navigation removes the overlay.
 */
import {
  type OverlayRef,
  createFlexibleConnectedPositionStrategy,
  createGlobalPositionStrategy,
  createOverlayRef,
} from '@angular/cdk/overlay';
import { TemplatePortal } from '@angular/cdk/portal';
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type ElementRef,
  Injector,
  type TemplateRef,
  ViewContainerRef,
  computed,
  effect,
  inject,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { SidebarLinkIconComponent } from '@app/shell/sidebar/sidebar-link-icon.component';
import { SidebarService } from '@app/shell/sidebar/sidebar.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { type ExportFiles, SetExportFiles } from '../api/export-files.state';
import { ExportFilesStore } from '../api/export-files.store';
import { ExportFileListComponent } from './export-file-list.component';

/** Beside the open sidebar, whose width it is. */
const OFFSET = 260;

/** Leads to the user's exported files. It opens by itself as soon as one is being made. */
@Component({
  selector: 'export',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExportFileListComponent, SidebarLinkIconComponent],
  template: `
    <button
      #trigger
      class="item-link export-button"
      data-test="downloads"
      type="button"
      [attr.aria-expanded]="isOpen()"
      (click)="isOpen() ? close() : open(true)"
    >
      <sidebar-link-icon data-test="toggle-download-popup" icon="ri-download-cloud-2-line" />
      <span class="title" i18n>Downloads</span>
    </button>
    <ng-template #popup>
      @defer (on immediate) {
        <export-file-list [isWhole]="isMobile()" (closed)="close()" />
      }
    </ng-template>
  `,
})
export class DownloadsPopupComponent {
  private readonly injector = inject(Injector);
  private readonly sidebarService = inject(SidebarService);
  private readonly store = inject(ExportFilesStore);
  private readonly views = inject(ViewContainerRef);
  private readonly popup = viewChild.required<TemplateRef<unknown>>('popup');
  private readonly trigger = viewChild.required<ElementRef<HTMLElement>>('trigger');
  /** While a page starts, the state may not be there yet. */
  private readonly isProgress = computed(() => (this.store.state() as ExportFiles | undefined)?.isProgress);
  private overlay?: OverlayRef;

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly isOpen = signal(false);

  constructor() {
    effect(() => {
      // `open` reads `isOpen` and other signals. Tracked, they would rerun this effect on closing,
      // and the popup would reopen for as long as a file is being made. Untracked, it stays closed
      // until `isProgress` turns false and then true again.
      if (this.isProgress()) untracked(() => this.open());
    });
    inject(DestroyRef).onDestroy(() => this.close());
  }

  protected open(isAsked = false): void {
    // A second overlay would overwrite the reference to the first, which `close` could then no
    // longer reach.
    if (this.isOpen()) return;
    // Addresses of files end after a day.
    this.store.dispatch(new SetExportFiles());
    const isMobile = this.isMobile();
    if (!isMobile) this.sidebarService.preserveOpenSidebar();
    // The bottom left corner of the popup lies on that of the button, moved 260 pixels to the
    // right. If it does not fit, it is pushed back into view, 12 pixels from the edge.
    const beside = createFlexibleConnectedPositionStrategy(this.injector, this.trigger())
      .withPositions([{ originX: 'start', originY: 'bottom', overlayX: 'start', overlayY: 'bottom', offsetX: OFFSET }])
      .withPush(true)
      .withViewportMargin(12);
    const size = isMobile ? '100%' : undefined;
    const overlay = createOverlayRef(this.injector, {
      positionStrategy: isMobile ? createGlobalPositionStrategy(this.injector) : beside,
      width: size,
      height: size,
      usePopover: false,
      disposeOnNavigation: isMobile,
    });
    overlay.outsidePointerEvents().subscribe(({ target }) => {
      // The button lies outside the overlay too. Without this check its click would close the
      // popup here, and its own handler would then open it again.
      if (!this.trigger().nativeElement.contains(target as Node)) this.close();
    });
    overlay.keydownEvents().subscribe((event) => {
      if (event.key === 'Escape') this.close();
    });
    overlay.detachments().subscribe(() => this.release());
    overlay.attach(new TemplatePortal(this.popup(), this.views));
    // Its files arrive later.
    const observer = new ResizeObserver(() => overlay.updatePosition());
    observer.observe(overlay.overlayElement);
    overlay.detachments().subscribe(() => observer.disconnect());
    this.overlay = overlay;
    this.isOpen.set(true);
    // A popup that opens by itself leaves the focus where the user is working.
    if (isAsked) overlay.overlayElement.focus();
  }

  protected close(): void {
    // Asked before `dispose`, since removing the focused element from the page loses the focus.
    const hadFocus = this.overlay?.overlayElement.contains(document.activeElement);
    this.overlay?.dispose();
    if (hadFocus) this.trigger().nativeElement.focus({ preventScroll: true });
  }

  private release(): void {
    this.overlay = undefined;
    this.isOpen.set(false);
    this.sidebarService.closePreservedSidebar();
  }
}
