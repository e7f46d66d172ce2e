/*
 * Describes the listings page: two activity figures and a split by listed and unlisted. Both
 * activity figures ask the same address and differ only in how ListingChartTransformer reduces the
 * answer, to the sum of all listings or to those with paid syndication.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ChartLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import type { ChartAnswer } from '@app/ui/display/chart/chart-data';
import { usaOnly } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';
import { ListingChartTransformer } from './listing-chart.transformer';

/**
 * The flag is kept in the loader's callback, so each figure has a loader of its own. The cast is
 * there because this loader is typed for an answer with its rows under data, while a Statistic
 * takes the plain ChartLoader type; it changes nothing at run time.
 */
const activity = (title: string, isAdvancedOnly: boolean): Statistic => ({
  title,
  loader: new ChartLoader<{ data: ChartAnswer }>('/admin/stats/activity/listings', (answer) =>
    ListingChartTransformer.transform(answer, isAdvancedOnly),
  ) as unknown as ChartLoader,
  charts: ['bars'],
  controls: usaOnly,
  hasTotal: true,
  isWide: true,
});

@Component({
  selector: 'listing-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class ListingStatisticsComponent extends StatisticsPage {
  readonly heading = $localize`Listings`;
  readonly statistics: Statistic[] = [
    activity($localize`Activity`, false),
    activity($localize`With paid syndication`, true),
    {
      title: $localize`Status`,
      loader: new ChartTranslateLoader('/admin/stats/listings', { listed: $localize`Listed`, unlisted: $localize`Unlisted` }),
      charts: ['donut', 'legend'],
      controls: usaOnly,
    },
  ];
}
