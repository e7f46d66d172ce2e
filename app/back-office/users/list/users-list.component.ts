/*
 * Lists the accounts that staff may look through, for the role in the address or for all. That
 * role settles the heading, the tenant tabs, the set of filters and the roles asked for.
 * `ListPage` calls `load` with the filters and the sorting, which are merged into one request to
 * `AdminUserApi`. The columns then get their values from the shared label functions, and
 * `UserRowService` decides which rows can be opened.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SortDirectionHelper } from '@app/core/model/sort-direction.helper';
import { UserRole } from '@app/core/user/user-role';
import { userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { verificationEStatus } from '@app/features/verification/api/verification-labels';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { UIRouter } from '@uirouter/core';
import { AdminUserApi, type UserListParams } from '../api/admin-user.api';
import { fraudEStatus, fraudStatusOf } from '../api/fraud-e-status';
import type { StaffUser } from '../api/staff-user';
import { UserRowService } from '../api/user-row.service';
import { accountStateEStatus, accountStateOf, staffRoleLabel, shownVerification } from '../api/user-state-labels';
import { UserHeaderPageNavComponent } from './user-header-page-nav.component';
import { usersListFilterFor } from './users-list.filter';
import { TenantDisplayComponent } from './tenant-display.component';

/** Whoever has an account: all, or those of one role. */
@Component({
  selector: 'users-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, PicklineInputComponent, TenantDisplayComponent, UserHeaderPageNavComponent],
  template: `
    <list-page [heading]="heading" [list]="list" [texts]="texts">
      <user-header-page-nav listHeading [title]="heading" />
      @if (isTenants) {
        <tenant-display listPages />
      }
      <ng-template filterContent="credit_report_id" let-control [text]="reportText">
        <pickline-input i18n-label inputmode="numeric" label="Credit report ID" [formControl]="control" />
      </ng-template>
    </list-page>
  `,
})
export class UsersListComponent {
  private readonly adminUserApi = inject(AdminUserApi);
  private readonly userRowService = inject(UserRowService);
  /**
   * Read once when the component is made; the fields below are derived from it, so they have to
   * stay after it.
   */
  private readonly role = inject(UIRouter).globals.params['role'] as 'all' | UserRole;

  /**
   * A role without a plural label falls back to the general heading instead of showing an empty
   * one.
   */
  protected readonly heading =
    this.role === 'all' ? $localize`Users` : (userRolePluralI18n[this.role as UserRole.Tenant] ?? $localize`Users`);
  /**
   * Only tenants have a second list, of those without an account, and so need the tabs.
   */
  protected readonly isTenants = this.role === UserRole.Tenant;
  protected readonly reportText = (id: string) => $localize`Credit report ${id}:id:`;
  protected readonly texts = {
    icon: 'ri-group-line',
    empty: $localize`No users`,
    description: $localize`There are no users on this page.`,
    failed: $localize`The users could not be loaded`,
  };

  protected readonly list = new ListPage<StaffUser>({
    filter: usersListFilterFor(this.role),
    // The order of the spreads matters: `roles` and `firstName` come last, so nothing from the
    // filters can widen the list beyond the role of the page. The direction is read under
    // 'firstName' because that is the `sort` key of the user column, the only one here that sorts.
    load: ({ filter, sort, custom }) =>
      this.adminUserApi.getList({
        ...(filter as UserListParams),
        ...custom,
        roles: this.roles,
        firstName: SortDirectionHelper.getSortDirection(sort as string)['firstName'],
      }),
    table: {
      columns: [
        {
          title: $localize`User`,
          // An account without a name shows its email in that place. The copy leaves the user's
          // own `name` untouched, so the note below can still tell the two cases apart.
          person: (user) => ({ ...user, name: user.name || user.email }),
          // The email moves to the note only beside a name: 'Ann' has it below, while a nameless
          // user already shows it as the title and would have it twice.
          note: ({ email, name }) => (name ? email : null),
          tooltip: this.userRowService.tooltip,
          sort: 'firstName',
        },
        {
          title: $localize`Role`,
          text: staffRoleLabel,
          // Members of a team are told apart by the landlord they belong to; a user without a
          // `master` gets no note.
          note: ({ master }) => master && $localize`of ${master.name}:landlord:`,
          card: 'note',
        },
        { title: $localize`Account`, status: accountStateOf, options: accountStateEStatus, none: () => '', card: 'corner', width: '172px' },
        {
          title: $localize`Verification`,
          status: shownVerification,
          options: verificationEStatus,
          card: 'none',
        },
        { title: $localize`Fraud status`, status: fraudStatusOf, options: fraudEStatus, card: 'none' },
      ],
      link: this.userRowService.link,
    },
  });

  /** Members of a team stand among the landlords. */
  private get roles(): UserRole[] | undefined {
    // Undefined names no roles, so accounts that have none yet can be listed as well.
    if (this.role === 'all') return undefined;
    // The landlord page asks for landlords and landlord admins together, in line with
    // `UserProfileRoute`, which sends both to the landlord segment. The tenant page asks for
    // `[UserRole.Tenant]` alone.
    return this.role === UserRole.Landlord ? [UserRole.Landlord, UserRole.LandlordAdmin] : [this.role];
  }
}
