import { Injectable, Injector, computed, effect, inject, untracked } from '@angular/core';
import { SidebarAnimation } from '@app/ui/display/page-pieces/sidebar-animation';
import { PageSettingsService } from '../plain/page-settings.service';
import { SidebarService } from '../sidebar/sidebar.service';
import { ProductTourService } from './product-tour.service';

/** Keeps the sidebar in view while the product tour leads through it. */
@Injectable({ providedIn: 'root' })
export class SidebarProductTourService {
  private readonly injector = inject(Injector);
  private readonly pageSettingsService = inject(PageSettingsService);
  private readonly productTourService = inject(ProductTourService);
  private readonly sidebarService = inject(SidebarService);
  /** By the tour, not by the user. */
  private isPinned = false;

  /** Some pages lack what the tour explains. */
  readonly isDisabled = computed(() => this.pageSettingsService.settings().isProductTourDisabled);

  constructor() {
    const { isOpen } = this.productTourService;
    effect(() => {
      if (isOpen() && this.isDisabled()) untracked(() => this.productTourService.close());
    });
    effect(() => {
      if (isOpen() || !this.isPinned) return;
      this.isPinned = false;
      untracked(() => this.sidebarService.unpinSidebar());
    });
  }

  async openProductTour(): Promise<void> {
    if (this.isDisabled()) return;
    const popup = import('./product-tour-popup.service');
    if (!this.sidebarService.isPinned()) {
      this.sidebarService.pinSidebar();
      await new Promise((resolve) => setTimeout(resolve, SidebarAnimation.ANIMATION_DURATION));
      this.isPinned = true;
    }
    this.injector.get((await popup).ProductTourPopupService);
    this.productTourService.start();
  }
}
