import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ApplicationType } from '@app/features/applications/api/application';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { usaOnly } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

@Component({
  selector: 'application-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class ApplicationStatisticsComponent extends StatisticsPage {
  readonly heading = $localize`Applications`;
  readonly statistics: Statistic[] = [
    {
      title: $localize`Activity`,
      loader: new ChartRowsLoader('/admin/stats/activity/applications'),
      charts: ['bars'],
      controls: usaOnly,
      hasTotal: true,
      isWide: true,
    },
    {
      title: $localize`Filled in by`,
      loader: new ChartTranslateLoader('/admin/stats/applications', {
        [ApplicationType.Renter]: $localize`Renters`,
        [ApplicationType.Landlord]: $localize`Landlords`,
      }),
      charts: ['donut', 'legend'],
      controls: usaOnly,
    },
  ];
}
