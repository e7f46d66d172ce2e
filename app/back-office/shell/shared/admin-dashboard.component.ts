/*
 * Frames the projected page with the sidebar and, if the page settings ask for it, the header. The
 * organization select joins the sidebar only on the main organization's page, in line with
 * initCompany, which ignores a stored choice anywhere else.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PageSettingsService } from '@app/shell/frame/page-settings.service';
import { ShellLayoutComponent } from '@app/shell/frame/shell-layout.component';
import { SidebarNavigationComponent } from '@app/shell/sidebar/sidebar-navigation.component';
import { staffGroups } from '../api/staff-groups';
import { AdminHeaderComponent } from './admin-header.component';
import { CompanySelectComponent } from './company-select.component';

/** The frame of the back office. */
@Component({
  selector: 'admin-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AdminHeaderComponent, CompanySelectComponent, ShellLayoutComponent, SidebarNavigationComponent],
  template: `
    <shell-layout>
      <sidebar-navigation slot="navigation" [groups]="groups">
        @if (isMain) {
          <li><company-select /></li>
        }
      </sidebar-navigation>
      @if (page.settings().isHeader) {
        <admin-header slot="header" />
      }
      <ng-content />
    </shell-layout>
  `,
})
export class AdminDashboardComponent {
  /**
   * StaffAccess walks the same list to find the page staff begin with, so a new order here changes
   * both the sidebar and the landing page.
   */
  protected readonly groups = staffGroups;
  /** Others have their own organization alone. */
  protected readonly isMain = window.company.isKS;
  protected readonly page = inject(PageSettingsService);
}
