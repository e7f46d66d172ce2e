import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { type NavigationLink, NavigationService } from '../sidebar/navigation.service';
import { SidebarService } from '../sidebar/sidebar.service';

const { Accounting, Contacts, Leads, Listings, Properties, Workorders } = PermissionSection;

const links: NavigationLink[] = [
  { label: $localize`Property`, icon: 'ri-building-line', route: '/property/add', section: Properties },
  { label: $localize`Tenant`, icon: 'ri-user-add-line', route: '/users/tenants/add', section: Contacts },
  { label: $localize`Listing`, icon: 'ri-megaphone-line', route: '/listings/wizard', section: Listings },
  { label: $localize`Lead`, icon: 'ri-user-star-line', route: '/leads/add', section: Leads, flag: FeatureFlagKey.Leads },
  { label: $localize`Income`, icon: 'ri-add-circle-line', route: '/transactions/income/add', section: Accounting },
  { label: $localize`Expense`, icon: 'ri-indeterminate-circle-line', route: '/transactions/expense/add', section: Accounting },
  { label: $localize`Maintenance request`, icon: 'ri-tools-line', route: '/maintenance/add', section: Workorders },
];

/** What a landlord adds most, from wherever they are: an entry of the sidebar and of the bottom navigation. */
@Component({
  selector: 'li[createNewActions]',
  host: { '[hidden]': '!open().length' },
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MenuModule, RouterLinkDirective],
  template: `
    <menu data-test="create-new" (isActive)="isActive.emit($event)">
      <button menuTrigger [class]="triggerClass()" i18n-title title="Create new">
        <i class="icon ri-add-line" aria-hidden="true"></i>
        <span class="title" i18n>Create new</span>
      </button>
      @for (link of open(); track link.route) {
        <a menuItem [routerLink]="link.route" (click)="sidebarService.closeChosen()"
          ><i [class]="link.icon" aria-hidden="true"></i>{{ link.label }}</a
        >
      }
    </menu>
  `,
  styles: `
    .menu {
      display: flex;
      justify-content: center;
    }

    .create-new {
      width: 40px;
      height: 40px;
      border-radius: 50%;
      background: var(--brand);
      color: var(--on-brand);
      font-size: 22px;

      .title {
        display: none;
      }
    }
  `,
})
export class CreateNewActionsComponent {
  readonly triggerClass = input.required<string>();
  readonly isActive = output<boolean>();

  private readonly navigation = inject(NavigationService);
  protected readonly sidebarService = inject(SidebarService);
  protected readonly open = computed(() => links.filter((link) => this.navigation.isOpen({ ...link, action: PermissionAction.Create })));
}
