/*
 * Describes the page about users with two figures: registrations over time and the number of users
 * by role. Both offer the same control and use the same role colors, and the shared statistics
 * page shows them from the component that it is given.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { roleColors, usaOnly } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

@Component({
  selector: 'user-statistics',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class UserStatisticsComponent extends StatisticsPage {
  readonly heading = $localize`Metrics`;
  /**
   * The second figure gets its words from the label map, whose keys are the role names in the
   * answer, in the plural. Changing the order of roles in one figure can part its colors from
   * those of the other, as both take the same list.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`Registrations`,
      info: $localize`Who has signed up in this time, by role.`,
      loader: new ChartRowsLoader('/admin/stats/activity/registration'),
      charts: ['bars', 'legend'],
      colors: roleColors,
      controls: usaOnly,
      hasTotal: true,
      isWide: true,
    },
    {
      title: $localize`Users`,
      info: $localize`The same people, counted by role.`,
      loader: new ChartTranslateLoader('/admin/stats/users', {
        landlords: $localize`Landlords`,
        tenants: $localize`Tenants`,
        professionals: $localize`Service Pros`,
        owners: $localize`Owners`,
      }),
      charts: ['donut', 'legend'],
      colors: roleColors,
      controls: usaOnly,
      hasTotal: true,
    },
  ];
}
