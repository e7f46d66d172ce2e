/*
 * Turns what the features offer into the rows of the landlord's sidebar and answers the template's
 * questions about them. Single links and groups come from the navigation service and are merged
 * into one ordered list; counters and tour keys are looked up per entry when the template asks.
 * The sidebar service is told when a menu opens or closes, so that the sidebar doesn't fold up
 * beneath it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { CounterService } from '@app/core/counters/counter.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { type NavigationEntry, countOf } from '@app/core/portals/navigation';
import { ShellPiecesComponent } from '../frame/shell-pieces.component';
import { NavigationService } from '../sidebar/navigation.service';
import { SidebarAccordionItemComponent } from '../sidebar/sidebar-accordion-item.component';
import { SidebarAccordionToggleComponent } from '../sidebar/sidebar-accordion-toggle.component';
import { SidebarAccordionComponent } from '../sidebar/sidebar-accordion.component';
import { SidebarItemLinkComponent } from '../sidebar/sidebar-item-link.component';
import { SidebarLogoComponent } from '../sidebar/sidebar-logo.component';
import { SidebarDirective } from '../sidebar/sidebar.directive';
import { SidebarService } from '../sidebar/sidebar.service';
import type { ProductTourKey } from '../tours/product-tour';
import { PRODUCT_TOUR_CONFIG } from '../tours/product-tour-config';
import { ProductTourGroupDirective } from '../tours/product-tour-group.directive';
import { ProductTourItemDirective } from '../tours/product-tour-item.directive';
import { CreateNewActionsComponent } from './create-new-actions.component';
import { landlordGroups } from './landlord-groups';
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

  /**
   * Computed from the signals of the navigation service, so rows appear and vanish with what is
   * open to the user.
   */
  protected readonly items = computed(() => {
    const entries = this.navigation.entries();
    // Gives links the same property as groups, left undefined, so the template can tell the two
    // apart by it.
    const links = this.navigation.links('sidebar').map((link) => ({ ...link, entries: undefined }));
    // An entry whose group matches none of the headers gets no row here.
    const groups = landlordGroups.map((group) => ({ ...group, entries: entries.filter((entry) => entry.group === group.key) }));
    // Sorting is safe for the sources, since the spread makes a new array. Links and groups share
    // one scale: a link with place 0 would stand before Portfolio with 1, and at equal places the
    // link comes first, as the sort is stable.
    return [...links, ...groups.filter((group) => group.entries.length)].sort((one, other) => one.place - other.place);
  });

  /**
   * Takes one entry or several, so a row and a whole group can be counted alike. Reading the
   * signal here refreshes the template when a counter changes.
   */
  protected count(...entries: NavigationEntry[]): number {
    return countOf(entries, this.counters());
  }

  /**
   * Compares the exact route and gives the first step that has it, or undefined for an entry that
   * the tour doesn't explain.
   */
  protected tourKey({ route }: NavigationEntry): ProductTourKey | undefined {
    return PRODUCT_TOUR_CONFIG.find((step) => step.route === route)?.key;
  }

  /** The sidebar stays open while the pointer is in a menu that hangs off it. */
  protected hold(isMenuOpen: boolean): void {
    if (isMenuOpen) this.sidebarService.preserveOpenSidebar();
    else this.sidebarService.closePreservedSidebar();
  }
}
