/*
 * Lists the accounts of the role named in the address, twelve to a page, with tabs to the other
 * roles the user may open. The role is taken from the router once, on construction, and the
 * titles, the add link, the requests and the row links all follow from it. The guard that protects
 * the route also picks the tabs, so the two cannot disagree, and the row menus come from the
 * action service.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { UserRole } from '@app/core/user/user-role';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { UIRouter } from '@uirouter/core';
import { type StaffAccount, staffRoles } from './api/staff-account';
import { AdminManagementRoute } from './api/staff-account-route';
import { AdminManagementApi } from './api/staff-account.api';
import { AdminManagementActionService } from './staff-account-action.service';
import { staffAccountFilter } from './staff-account.filter';
import { AdminManagementGuard } from './staff-account.guard';
import { addStaffTitle, staffTitle } from './staff-titles';

/** The service's own people, role by role. */
@Component({
  selector: 'admin-management-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, TabLinkDirective, TabsComponent],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      @if (roles.length > 1) {
        <tabs listPages>
          @for (tab of roles; track tab.link) {
            <a [tabLink]="tab.link">{{ tab.label }}</a>
          }
        </tabs>
      }
      <ng-template listActions>
        <a btn data-test="add-staff" icon="ri-add-line" [routerLink]="addLink">{{ addTitle }}</a>
      </ng-template>
    </list-page>
  `,
  styles: `
    tabs {
      --tabs-inset: 0;

      display: block;
      margin-bottom: var(--space-4);
    }
  `,
})
export class AdminManagementListComponent {
  private readonly actionService = inject(AdminManagementActionService);
  private readonly adminManagementApi = inject(AdminManagementApi);
  private readonly guard = inject(AdminManagementGuard);
  /**
   * Stands before the fields below because their initialisers use it at once. A change of role in
   * the address does not reach an instance that already exists.
   */
  private readonly role = inject(UIRouter).globals.params['role'] as UserRole;

  protected readonly heading = staffTitle(this.role);
  protected readonly addTitle = addStaffTitle(this.role);
  protected readonly addLink = AdminManagementRoute.Add(this.role);
  /**
   * Worked out once with the guard's own rule. A Devops user passes for Marketing alone, which
   * makes at most one entry, and the template then leaves the tabs out because it asks for more
   * than one.
   */
  protected readonly roles = staffRoles
    .filter((role) => this.guard.isOpen(role))
    .map((role) => ({ label: adminUserRoleI18n[role], link: AdminManagementRoute.List(role) }));
  protected readonly texts = {
    icon: 'ri-user-settings-line',
    empty: $localize`No accounts`,
    description: $localize`Nobody has this role.`,
    failed: $localize`The accounts could not be loaded`,
  };
  protected readonly list = new ListPage<StaffAccount>({
    filter: staffAccountFilter,
    take: 12,
    // The page's role is set first and the values of the filter are spread over it, so the filter
    // must not bring a key named role.
    load: ({ custom }) => this.adminManagementApi.getList({ role: this.role, ...custom }),
    table: {
      columns: [
        { title: $localize`Name`, person: (account) => account },
        { title: $localize`Email`, text: ({ email }) => email },
      ],
      // The role travels in the address beside the id, because the profile page takes its titles
      // from there and the guard judges it.
      link: ({ id }) => AdminManagementRoute.View(this.role, id),
      actions: (account) => this.actionService.actionsFor(account),
    },
  });
}
