/*
 * Builds the four figures of user activity and hands them, with the heading and the period kept by
 * `StatisticsPage`, to the shared page template by passing the component itself. Each figure comes
 * from `active`, which differs only by the kind in its address and its texts, and by how its
 * points may be added up. The roles, their labels and their colours are worked out once, when the
 * module loads, and shared by all four.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { roleColors } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

const roles = [UserRole.Landlord, UserRole.Tenant, UserRole.Professional, UserRole.Owner];
const labels = Object.fromEntries(roles.map((role) => [role, adminUserRoleI18n[role]]));
/**
 * Colours are paired with roles by position, so `roles` and `roleColors` must keep the same order:
 * the second role, Tenant, gets Purple900. The keys are the translated labels, while those of
 * `labels` are the roles.
 */
const colors = Object.fromEntries(roles.map((role, index) => [adminUserRoleI18n[role], roleColors[index]!]));

const active = (kind: string, title: string, info: string): Statistic => ({
  title,
  info,
  loader: new ChartTranslateLoader(`/admin/stats/users_activity/${kind}`, labels),
  charts: ['bars', 'legend'],
  colors,
  ...(kind === 'days28' ? { countsAgain: true } : { hasTotal: true }),
  isWide: true,
  test: `${kind}-activity`,
});

/** Who uses the service, and how often. */
@Component({
  selector: 'user-activity',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class UserActivityComponent extends StatisticsPage {
  readonly heading = $localize`Activity`;
  readonly statistics = [
    active('monthly', $localize`Monthly active users`, $localize`Users who were there on at least one day of each month.`),
    active('weekly', $localize`Weekly active users`, $localize`Users who were there on at least one day of each week.`),
    active('daily', $localize`Daily active users`, $localize`Users who were there on each day.`),
    active('days28', $localize`Active within 28 days`, $localize`Users who were there in the 28 days up to each point.`),
  ];
}
