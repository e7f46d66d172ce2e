import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { portalOf } from '@app/core/portals/portal-states';
import { UserService } from '@app/core/user/user.service';
import { RoleHeaderComponent } from '../header/role-header.component';
import { MobileNavigationComponent } from '../mobile-nav/mobile-navigation.component';
import type { NavigationLink } from '../sidebar/navigation.service';
import { SidebarNavigationComponent } from '../sidebar/sidebar-navigation.component';
import { PageSettingsService } from './page-settings.service';
import { ShellLayoutComponent } from './shell-layout.component';

/** The frame of the roles that have no shell of their own yet. */
@Component({
  selector: 'plain-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MobileNavigationComponent, RoleHeaderComponent, ShellLayoutComponent, SidebarNavigationComponent],
  template: `
    <shell-layout>
      <sidebar-navigation slot="navigation" [links]="links" />
      @if (page.settings().isHeader) {
        <role-header slot="header" [role]="role" />
      }
      <ng-content />
      @if (page.isMobileNavigation()) {
        <mobile-navigation slot="mobile-navigation" />
      }
    </shell-layout>
  `,
})
export class PlainDashboardComponent {
  protected readonly page = inject(PageSettingsService);
  protected readonly role = portalOf(inject(UserService).user().role)!;
  protected readonly links: NavigationLink[] = [
    { label: $localize`Dashboard`, icon: 'ri-layout-masonry-line', route: '/' },
    { label: $localize`Accounting`, icon: 'ri-wallet-3-line', route: '/transactions' },
    { label: $localize`Requests`, icon: 'ri-tools-line', route: '/maintenance' },
    { label: $localize`Reports`, icon: 'ri-pie-chart-line', route: '/reports' },
    { label: $localize`Ticket desk`, icon: 'ri-customer-service-2-line', route: '/ticket' },
  ];
}
