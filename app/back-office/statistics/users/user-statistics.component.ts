import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChartRowsLoader } from '@app/ui/display/chart/chart-loader';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

const usaOnly = { usa_only: { label: $localize`USA only`, value: 0 } };

@Component({
  selector: 'user-statistics',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class UserStatisticsComponent extends StatisticsPage {
  readonly heading = $localize`Metrics`;
  readonly statistics: Statistic[] = [
    {
      title: $localize`Registrations`,
      info: $localize`Who has signed up in this time, by role.`,
      loader: new ChartRowsLoader('/admin/stats/activity/registration'),
      charts: ['bars', 'legend'],
      controls: usaOnly,
      hasTotal: true,
      isWide: true,
    },
    {
      title: $localize`Users`,
      info: $localize`The same people, counted by role.`,
      loader: new ChartRowsLoader('/admin/stats/users'),
      charts: ['donut', 'legend'],
      controls: usaOnly,
      hasTotal: true,
    },
  ];
}
