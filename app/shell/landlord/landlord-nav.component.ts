import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { CounterService } from '@app/core/counters/counter.service';
import { RouterLinkDirective } from '../links/router-link.directive';
import { type NavigationEntry, NavigationService } from '../sidebar/navigation.service';
import { SidebarAccordionItemComponent } from '../sidebar/sidebar-accordion-item.component';
import { SidebarAccordionToggleComponent } from '../sidebar/sidebar-accordion-toggle.component';
import { SidebarAccordionComponent } from '../sidebar/sidebar-accordion.component';
import { SidebarItemLinkComponent } from '../sidebar/sidebar-item-link.component';
import { SidebarLogoComponent } from '../sidebar/sidebar-logo.component';
import { SidebarDirective } from '../sidebar/sidebar.directive';
import { landlordNavigation } from './landlord-navigation';

@Component({
  selector: 'landlord-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    RouterLinkDirective,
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
}
