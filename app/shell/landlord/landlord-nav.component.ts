import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { CounterService } from '@app/core/counters/counter.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ShellPiecesComponent } from '../plain/shell-pieces.component';
import { type NavigationEntry, NavigationService } from '../sidebar/navigation.service';
import { SidebarAccordionItemComponent } from '../sidebar/sidebar-accordion-item.component';
import { SidebarAccordionToggleComponent } from '../sidebar/sidebar-accordion-toggle.component';
import { SidebarAccordionComponent } from '../sidebar/sidebar-accordion.component';
import { SidebarItemLinkComponent } from '../sidebar/sidebar-item-link.component';
import { SidebarLogoComponent } from '../sidebar/sidebar-logo.component';
import { SidebarDirective } from '../sidebar/sidebar.directive';
import { SidebarService } from '../sidebar/sidebar.service';
import { ProductTourGroupDirective } from '../tours/product-tour-group.directive';
import { ProductTourItemDirective } from '../tours/product-tour-item.directive';
import { CreateNewActionsComponent } from './create-new-actions.component';
import { landlordNavigation } from './landlord-navigation';
import { PaymentSetupAchBannerComponent } from './payment-setup-ach-banner.component';

@Component({
  selector: 'landlord-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CreateNewActionsComponent,
    PaymentSetupAchBannerComponent,
    ProductTourGroupDirective,
    ProductTourItemDirective,
    RouterLinkDirective,
    ShellPiecesComponent,
    SidebarAccordionComponent,
    SidebarAccordionItemComponent,
    SidebarAccordionToggleComponent,
    SidebarDirective,
    SidebarItemLinkComponent,
    SidebarLogoComponent,
  ],
  templateUrl: './landlord-nav.component.html',
})
export class LandlordNavComponent {
  private readonly counters = inject(CounterService).counterStore;
  private readonly navigation = inject(NavigationService);
  private readonly sidebarService = inject(SidebarService);

  protected readonly items = computed(() =>
    landlordNavigation.flatMap((item) => {
      if ('route' in item) return this.navigation.isOpen(item) ? { ...item, entries: undefined } : [];
      const entries = item.entries.filter((entry) => this.navigation.isOpen(entry));
      return entries.length ? { ...item, entries } : [];
    }),
  );

  protected count(...entries: NavigationEntry[]): number {
    return entries.reduce((sum, { counter }) => sum + ((counter && this.counters()[counter]) ?? 0), 0);
  }

  /** The sidebar stays open while the pointer is in a menu that hangs off it. */
  protected hold(isMenuOpen: boolean): void {
    if (isMenuOpen) this.sidebarService.preserveOpenSidebar();
    else this.sidebarService.closePreservedSidebar();
  }
}
