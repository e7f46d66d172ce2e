/*
 * Describes the applications page as data: a heading and two figures, one of activity over time
 * and one of applications by status. The component draws nothing itself but passes itself to the
 * shared statistics page, which reads both fields.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { applicationStatusClientI18n } from '@app/features/applications/api/application-labels';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { manyColors, usaOnly } from '../shared/controls';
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
  /**
   * Statuses arrive as keys and get their words from the label map, while the activity loader
   * needs no labels. The spec counts these entries on the page, so its 2 changes with them.
   */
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
      title: $localize`Status`,
      loader: new ChartTranslateLoader('/admin/stats/applications', applicationStatusClientI18n),
      charts: ['donut', 'legend'],
      colors: manyColors,
      controls: usaOnly,
    },
  ];
}
