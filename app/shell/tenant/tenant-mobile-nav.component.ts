import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkActiveDirective } from '@app/core/links/router-link-active.directive';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MobileNavItemComponent } from '../frame/mobile-nav-item.component';
import { MobileNavigationComponent } from '../mobile-nav/mobile-navigation.component';
import { NavigationService } from '../sidebar/navigation.service';

@Component({
  selector: 'tenant-mobile-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MobileNavItemComponent, MobileNavigationComponent, RouterLinkActiveDirective, RouterLinkDirective],
  template: `
    <mobile-navigation>
      @if (hasRent()) {
        <li role="menuitem" routerLinkActive="active">
          <a mobileNavItem icon="ri-money-dollar-circle-line" data-test="Accounting" routerLink="/transactions" i18n>Rent</a>
        </li>
      }
    </mobile-navigation>
  `,
})
export class TenantMobileNavComponent {
  private readonly navigation = inject(NavigationService);
  protected readonly hasRent = computed(() => this.navigation.isOpen({ route: '/transactions' }));
}
