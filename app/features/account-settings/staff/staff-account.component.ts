/*
 * Gives the staff's account pages their common header, tabs and breadcrumbs, and projects the
 * page's own content below the tabs. Each page wraps its template in this component, so the
 * breadcrumbs are set whenever such a page is created.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';

/** The frame of both pages that staff have for themselves. */
@Component({
  selector: 'staff-account',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent, TabLinkDirective, TabsComponent],
  template: `
    <header-page>
      <header-page-left><header-page-title i18n>Account settings</header-page-title></header-page-left>
    </header-page>
    <div class="m-panel-main-shadow">
      <tabs>
        <a data-test="Information" i18n tabLink="/settings/profile">Profile</a>
        <a data-test="Security" i18n tabLink="/settings/profile/security">Security</a>
      </tabs>
      <div class="settings-sections"><ng-content /></div>
    </div>
  `,
})
export class StaffAccountComponent {
  constructor() {
    const breadcrumbs = inject(BreadcrumbService);
    // The calls follow the order of the trail: first `Settings` with its link, then the account
    // page without one.
    breadcrumbs.addLinkCrumb($localize`Settings`, '/settings');
    breadcrumbs.addCrumb($localize`Account settings`);
  }
}
