/*
 * Shows how many accounts were deleted, for which reasons, and which ones. Two charts stand above
 * the list, each with its own loader and controls, and they share the definition of the role
 * choice. The list is loaded by the table from a third address and gets its parameters from there.
 * The component hands itself to the template and the table, which use the state inherited from
 * StatisticsPage.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { Country } from '@app/core/model/country';
import { UserRole } from '@app/core/user/user-role';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartRowsLoader } from '@app/ui/display/chart/chart-loader';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { choice, keyedLoader } from '../shared/controls';
import { StatisticsTable } from '../shared/statistics-table';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

/**
 * Both dates are needed for the length of membership, so a row is expected to have a deletion
 * date.
 */
interface DeletedAccount {
  id: number;
  name: string;
  email: string;
  role: UserRole;
  country: string;
  reason: string;
  created_at: string;
  deleted_at: string;
}

/**
 * The roles on offer, in the order in which the choice shows them. A role left out here cannot be
 * picked for the charts, though the list may still contain it.
 */
const roles = [UserRole.Landlord, UserRole.Owner, UserRole.Tenant, UserRole.Professional];
/**
 * Made once when the module loads, so the translations must be in place before that. Both charts
 * receive this same object; a change to it for one chart would reach the other too. The landlord's
 * label alone is extended, by '/Property Managers'.
 */
const role = choice(
  $localize`Role`,
  roles.map((key) => ({
    key,
    value: key === UserRole.Landlord ? $localize`${adminUserRoleI18n[key]}:landlord:/Property Managers` : adminUserRoleI18n[key],
  })),
);

/** Who has left for good, and why. */
@Component({
  selector: 'metrics-recession',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent, ListPageModule],
  template: ` <statistics-page [page]="this"><list-rows [list]="list" [texts]="texts" /></statistics-page> `,
})
export class RecessionComponent extends StatisticsPage {
  readonly heading = $localize`Recession`;
  /**
   * The first chart can be narrowed by who deleted the account, by role and by country, the second
   * by role alone. A country has the same text as key and label, so what is sent is exactly what
   * the user reads.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`Activity`,
      info: $localize`Shows the activity of deleted users' account(s) within the applied time period, location and account type.`,
      loader: new ChartRowsLoader('/admin/stats/recession/activity'),
      charts: ['bars'],
      colors: [ChartColor.ChartOrange],
      controls: {
        deletion_type: choice($localize`Deletion type`, [
          { key: 'user', value: $localize`By the user` },
          { key: 'staff', value: $localize`By staff` },
        ]),
        role,
        country: choice(
          $localize`Country`,
          Object.values(Country).map((key) => ({ key, value: key })),
        ),
      },
      hasTotal: true,
      isWide: true,
      test: 'recession-activity-chart',
    },
    {
      title: $localize`Recession reason`,
      info: $localize`Shows the number and percentage of deleted user's account(s) and its reason within the applied time period by account role.`,
      loader: keyedLoader('/admin/stats/recession/reasons'),
      charts: ['donut', 'legend'],
      controls: { role },
      isWide: true,
      test: 'recession-reason-chart',
    },
  ];

  private readonly apiService = inject(ApiService);
  protected readonly texts = { empty: $localize`No deleted accounts`, failed: $localize`The accounts could not be loaded` };
  /**
   * The reason and the country are shown as they arrive, without a translation, while the role
   * goes through its label.
   */
  protected readonly list = new StatisticsTable<DeletedAccount>(this, {
    load: (params) => this.apiService.get<{ list: DeletedAccount[]; pagination: Pagination }>('/admin/stats/recession/list', { params }),
    table: {
      columns: [
        { title: $localize`User`, person: (user) => user, note: ({ email }) => email },
        { title: $localize`Role`, key: 'role', text: (user) => adminUserRoleI18n[user.role] },
        {
          title: $localize`Member for`,
          key: 'membership',
          // Measured from registration to deletion and not to today, so the figure of a closed
          // account no longer grows.
          text: ({ created_at, deleted_at }) => toDateTime(deleted_at).timeDifference(created_at),
        },
        { title: $localize`Registered`, key: 'registered', moment: ({ created_at }) => created_at },
        { title: $localize`Deleted`, key: 'deleted', moment: ({ deleted_at }) => deleted_at },
        { title: $localize`Country`, key: 'country', text: ({ country }) => country },
        { title: $localize`Reason`, key: 'reason', text: ({ reason }) => reason },
      ],
      // The role is renamed to own because the module already has a constant called role, the
      // choice for the charts. The link needs the role of the row.
      link: ({ id, role: own }) => UserProfileRoute.Stats(own, id),
    },
  });
}
