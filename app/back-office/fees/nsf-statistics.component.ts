import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type Statistic, StatisticsPage } from '../statistics/shared/statistics-page';
import { StatisticsPageComponent } from '../statistics/shared/statistics-page.component';
import { StatisticsTable } from '../statistics/shared/statistics-table';
import { type ServiceFee, ServiceFeeApi } from './api/fee.api';
import { feeTable } from './fee-table';

const roles = { admin: $localize`Landlord`, tenant: $localize`Tenant` };

/** Bank payments that bounced, and who bears what they cost. */
@Component({
  selector: 'nsf-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StatisticsPageComponent],
  template: '<statistics-page [page]="this"><list-rows [list]="list" [texts]="texts" /></statistics-page>',
})
export class NsfStatisticsComponent extends StatisticsPage {
  private readonly feeApi = inject(ServiceFeeApi);

  readonly heading = $localize`NSF fee`;
  readonly statistics: Statistic[] = [
    {
      title: $localize`Activity`,
      loader: new ChartRowsLoader('/admin/stats/activity/nsf'),
      charts: ['bars'],
      colors: [ChartColor.Primary],
      hasTotal: true,
      isWide: true,
      test: 'transaction-graph',
    },
    {
      title: $localize`Bounced Per User`,
      info: $localize`The total number of bounced payments per user role.`,
      loader: new ChartTranslateLoader('/admin/nsf/stats/bounced_by_user_role', roles),
      charts: ['donut', 'legend'],
      hasTotal: true,
      test: 'bounced-per-user',
    },
    {
      title: $localize`Payer Settings`,
      info: $localize`The total number of landlords that enabled ACH and the payer settings they have enabled.`,
      loader: new ChartTranslateLoader('/admin/nsf/stats/payer_settings', roles),
      charts: ['donut', 'legend'],
      hasTotal: true,
      test: 'payer-settings',
    },
  ];

  protected readonly texts = { empty: $localize`No fees`, failed: $localize`The fees could not be loaded` };
  protected readonly list = new StatisticsTable<ServiceFee>(this, {
    load: (params) => this.feeApi.getList('nsf', params),
    table: { ...feeTable(), actions: undefined },
  });
}
