import { DOCUMENT, Injectable, effect, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { MediaService } from '@app/ui/services/viewport/media.service';

/** Both the key that keeps the pin and the class of the page while it holds. */
export const MENU_PIN = 'menu-pin';
const MENU_OPEN = 'menu-open';

/** The one sidebar of the page: a narrow rail that opens over the page, or is pinned beside it where the screen is wide enough. */
@Injectable({ providedIn: 'root' })
export class SidebarService {
  private readonly body = inject(DOCUMENT).body;
  private readonly localStorageService = inject(LocalStorageService);
  private readonly mediaService = inject(MediaService);
  private readonly isMediaXl = toSignal(this.mediaService.mediaMin('xl'), { requireSync: true });

  /** The start of the portal has put the class there. */
  private readonly pinned = signal(this.body.classList.contains(MENU_PIN));
  private readonly open = signal(this.pinned() && this.isMediaXl());
  /** A popup that belongs to the sidebar holds it open. */
  private readonly isPreserveOpen = signal(false);
  /** The pointer, the focus or a button wants it open. */
  private readonly isActive = signal(false);

  readonly isPinned = this.pinned.asReadonly();
  readonly isOpen = this.open.asReadonly();

  constructor() {
    // When the window grows, and when it shrinks.
    effect(() => {
      if (this.isPinnedBeside()) this.pinSidebar();
    });
    effect(() => {
      if (!this.isMediaXl() && this.open()) this.openSidebar();
    });
  }

  openSidebar(): void {
    if (this.isPinnedBeside()) return;
    this.isActive.set(true);
    if (!this.isPreserveOpen()) this.show(true);
  }

  closeSidebar(): void {
    if (this.isPinnedBeside()) return;
    this.isActive.set(false);
    if (!this.isPreserveOpen()) this.show(false);
  }

  /** A page was chosen: on a phone the sidebar covers it, and a finger can't leave the sidebar as a pointer does. */
  closeChosen(): void {
    if (this.mediaService.isMobile() || matchMedia('(hover: none)').matches) this.closeSidebar();
  }

  preserveOpenSidebar(): void {
    if (this.pinned()) return;
    this.open.set(true);
    this.isPreserveOpen.set(true);
  }

  closePreservedSidebar(): void {
    if (this.pinned()) return;
    if (!this.isActive()) this.show(false);
    this.isPreserveOpen.set(false);
  }

  pinSidebar(): void {
    this.pin(true);
  }

  unpinSidebar(): void {
    this.pin(false);
  }

  togglePinSidebar(isPinned = !this.pinned()): void {
    this.pin(isPinned);
  }

  private isPinnedBeside(): boolean {
    return this.pinned() && this.isMediaXl();
  }

  private show(isOpen: boolean): void {
    this.open.set(isOpen);
    this.body.classList.toggle(MENU_OPEN, isOpen);
  }

  private pin(isPinned: boolean): void {
    this.open.set(isPinned);
    this.pinned.set(isPinned);
    this.body.classList.toggle(MENU_PIN, isPinned);
    // Without a storage the pin lasts as long as the page.
    this.localStorageService.set(MENU_PIN, isPinned).catch(() => undefined);
  }
}
