/*
 * Renders the bar with the button that opens the sidebar in one list, and the settings link and
 * the account entry in the other. The class is empty, as the imported components and directives do
 * all the work.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { AccountUserComponent } from '@app/shell/account/account-user.component';
import { HeaderItemDirective } from '@app/shell/header/header-item.directive';
import { SidebarOpenComponent } from '@app/shell/sidebar/sidebar-open.component';

/**
 * The icon in the settings link is hidden from screen readers, so the translated title is what
 * gives that link its name.
 */
@Component({
  selector: 'admin-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountUserComponent, HeaderItemDirective, RouterLinkDirective, SidebarOpenComponent],
  template: `
    <header class="m-header iOS_header">
      <div class="header-inner" data-test="staff-header">
        <ul class="controls-items">
          <li><sidebar-open size="md" /></li>
        </ul>
        <ul class="controls-items">
          <li>
            <a headerItem routerLink="/settings" i18n-title title="Settings" data-test="settings">
              <i class="ri-settings-5-line" aria-hidden="true"></i>
            </a>
          </li>
          <li class="account"><account-user profileLink="/settings/profile" /></li>
        </ul>
      </div>
    </header>
  `,
})
export class AdminHeaderComponent {}
