/*
 * Wraps the shared bottom navigation and puts a link to the transactions in its middle, provided
 * that the navigation service says this page is open. Otherwise the middle stays empty and the
 * rest of the bar is unchanged.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkActiveDirective } from '@app/core/links/router-link-active.directive';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MobileNavItemComponent } from '../frame/mobile-nav-item.component';
import { NavigationService } from '../sidebar/navigation.service';
import { MobileNavigationComponent } from './mobile-navigation.component';

/** That of all roles but the landlord's, with their books in the middle. */
@Component({
  selector: 'role-mobile-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MobileNavItemComponent, MobileNavigationComponent, RouterLinkActiveDirective, RouterLinkDirective],
  template: `
    <mobile-navigation>
      @if (hasAccounting()) {
        <li role="menuitem" routerLinkActive="active">
          <a mobileNavItem icon="ri-money-dollar-circle-line" data-test="Accounting" routerLink="/transactions">{{ label() }}</a>
        </li>
      }
    </mobile-navigation>
  `,
})
export class RoleMobileNavComponent {
  /**
   * Lets a role call its books by another name; the route and the data-test attribute stay the
   * same.
   */
  readonly label = input($localize`Accounting`);

  private readonly navigation = inject(NavigationService);
  /**
   * Names no section or action, so this call itself asks for no particular permission.
   */
  protected readonly hasAccounting = computed(() => this.navigation.isOpen({ route: '/transactions' }));
}
