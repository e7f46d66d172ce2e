import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PageSettingsService } from '@app/shell/frame/page-settings.service';
import { ShellLayoutComponent } from '@app/shell/frame/shell-layout.component';
import { SidebarNavigationComponent } from '@app/shell/sidebar/sidebar-navigation.component';
import { staffGroups } from '../api/staff-groups';
import { AdminHeaderComponent } from './admin-header.component';

/** The frame of the back office. */
@Component({
  selector: 'admin-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AdminHeaderComponent, ShellLayoutComponent, SidebarNavigationComponent],
  template: `
    <shell-layout>
      <sidebar-navigation slot="navigation" [groups]="groups" />
      @if (page.settings().isHeader) {
        <admin-header slot="header" />
      }
      <ng-content />
    </shell-layout>
  `,
})
export class AdminDashboardComponent {
  protected readonly groups = staffGroups;
  protected readonly page = inject(PageSettingsService);
}
