import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { HeaderItemDirective } from '../header/header-item.directive';
import { RoleHeaderComponent } from '../header/role-header.component';
import { NavigationService } from '../sidebar/navigation.service';

@Component({
  selector: 'tenant-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderItemDirective, RoleHeaderComponent, RouterLinkDirective],
  template: `
    <role-header [role]="'tenant'">
      @if (hasSearch()) {
        <li>
          <a headerItem class="selenium_findRental" i18n-title title="Find a rental" data-test="find-rental" [routerLink]="SEARCH"
            ><i class="ri-home-heart-line icon-size-25" aria-hidden="true"></i
          ></a>
        </li>
      }
    </role-header>
  `,
})
export class TenantHeaderComponent {
  protected readonly SEARCH = '/applications/listings/search';
  private readonly navigation = inject(NavigationService);
  protected readonly hasSearch = computed(() => this.navigation.isOpen({ route: this.SEARCH }));
}
