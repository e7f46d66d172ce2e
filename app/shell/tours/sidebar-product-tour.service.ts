import { Injectable, Injector, NgZone, computed, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SidebarAnimation } from '@app/ui/display/page-pieces/sidebar-animation';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { PageSettingsService } from '../frame/page-settings.service';
import { SidebarService } from '../sidebar/sidebar.service';
import { ProductTourService } from './product-tour.service';

/** Keeps the sidebar in view while the product tour leads through it. */
@Injectable({ providedIn: 'root' })
export class SidebarProductTourService {
  private readonly injector = inject(Injector);
  private readonly pageSettingsService = inject(PageSettingsService);
  private readonly productTourService = inject(ProductTourService);
  private readonly sidebarService = inject(SidebarService);
  /** Beside the page. */
  private readonly hasRoom = toSignal(inject(MediaService).mediaMin('xl'), { requireSync: true });
  /** By the tour, not by the user. */
  private isPinned = false;

  /** Some pages lack what the tour explains. */
  readonly isDisabled = computed(() => this.pageSettingsService.settings().isProductTourDisabled);

  constructor() {
    const { activeItem, isOpen } = this.productTourService;
    effect(() => {
      if (isOpen() && this.isDisabled()) untracked(() => this.productTourService.close());
    });
    effect(() => {
      if (isOpen() || !this.isPinned) return;
      this.isPinned = false;
      untracked(() => this.sidebarService.unpinSidebar());
    });
    // A page that is left or loaded again ends the tour without a word.
    inject(NgZone).runOutsideAngular(() => {
      window.addEventListener('pagehide', () => this.isPinned && this.sidebarService.unpinSidebar());
    });
    // Where it would cover the page, it is open for its own steps alone. Beside the page it stays as it is.
    effect(() => {
      const isInSidebar = activeItem()?.element.closest('.m-sidebar');
      untracked(() => (isInSidebar ? this.sidebarService.openSidebar() : this.sidebarService.closeSidebar()));
    });
  }

  async openProductTour(): Promise<void> {
    if (this.isDisabled()) return;
    const popup = import('./product-tour-popup.service');
    if (this.hasRoom() && !this.sidebarService.isPinned()) {
      this.sidebarService.pinSidebar();
      await new Promise((resolve) => setTimeout(resolve, SidebarAnimation.ANIMATION_DURATION));
      this.isPinned = true;
    }
    this.injector.get((await popup).ProductTourPopupService);
    this.productTourService.start();
  }
}
