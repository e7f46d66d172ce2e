/*
 * Puts the shared sidebar, header and mobile navigation into the slots of the shell layout. Header
 * and mobile navigation follow the page settings, so they come and go as those change, whereas the
 * role is settled once.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { portalOf } from '@app/core/portals/portal';
import { UserService } from '@app/core/user/user.service';
import { PageSettingsService } from '../frame/page-settings.service';
import { ShellLayoutComponent } from '../frame/shell-layout.component';
import { RoleHeaderComponent } from '../header/role-header.component';
import { RoleMobileNavComponent } from '../mobile-nav/role-mobile-nav.component';
import { SidebarNavigationComponent } from '../sidebar/sidebar-navigation.component';

/** The frame of the roles that have no shell of their own yet. */
@Component({
  selector: 'plain-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [RoleHeaderComponent, RoleMobileNavComponent, ShellLayoutComponent, SidebarNavigationComponent],
  template: `
    <shell-layout [contentClass]="page.isFullWidth() ? 'is-full-width-mobile' : ''">
      <sidebar-navigation slot="navigation" />
      @if (page.settings().isHeader) {
        <role-header slot="header" [role]="role" />
      }
      <ng-content />
      @if (page.isMobileNavigation()) {
        <role-mobile-nav slot="mobile-navigation" />
      }
    </shell-layout>
  `,
})
export class PlainDashboardComponent {
  protected readonly page = inject(PageSettingsService);
  /**
   * Read once when the frame is created: a later change of role doesn't reach the header. The
   * assertion relies on the user having a role that belongs to a portal.
   */
  protected readonly role = portalOf(inject(UserService).user().role)!;
}
