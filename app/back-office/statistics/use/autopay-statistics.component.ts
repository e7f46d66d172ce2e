/*
 * Describes the page of automatic payments as two figures, new ones over time and a split into
 * active and ended. The shared statistics page receives the component itself and shows what its
 * fields say.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

/** Tenants whose rent pays itself. */
@Component({
  selector: 'autopay-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class AutopayStatisticsComponent extends StatisticsPage {
  readonly heading = $localize`Automatic payments`;
  /**
   * Neither figure has controls of its own. The keys active and ended have to match those of the
   * answer, since the labels are looked up by them.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`New automatic payments`,
      loader: new ChartRowsLoader('/admin/graphs/autopay'),
      charts: ['bars'],
      hasTotal: true,
      isWide: true,
    },
    {
      title: $localize`Status`,
      loader: new ChartTranslateLoader('/admin/stats/autopay', { active: $localize`Active`, ended: $localize`Ended` }),
      charts: ['donut', 'legend'],
    },
  ];
}
