import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { affiliateEStatus } from '@app/features/affiliate/api/affiliate';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { type Statistic, StatisticsPage } from '../statistics/shared/statistics-page';
import { StatisticsPageComponent } from '../statistics/shared/statistics-page.component';
import { StatisticsTable } from '../statistics/shared/statistics-table';
import type { AdminAffiliate } from './admin-affiliate';
import { AffiliateAdminApi, AffiliateStatsRoute } from './admin-affiliate.api';

const path = '/admin/stats/affiliates';

const activity = (type: string, title: string): Statistic => ({
  title,
  info: $localize`Shows the number of users that made the appropriate actions within the applied time period.`,
  loader: new ChartRowsLoader(`${path}/activity/${type}`),
  charts: ['bars'],
  colors: [ChartColor.Primary],
  hasTotal: true,
  test: `graph-widget-${type}`,
});

const donut = (key: string, title: string, info: string, labels: Record<string, string>): Statistic => ({
  title,
  info,
  loader: new ChartTranslateLoader(`${path}/${key}`, labels),
  charts: ['donut', 'legend'],
  test: `affiliate-${key}-widget`,
});

/** How the affiliate programme does, and who takes part. */
@Component({
  selector: 'affiliate-statistics',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StatisticsPageComponent],
  template: '<statistics-page [page]="this"><list-rows [list]="list" [texts]="texts" /></statistics-page>',
})
export class AffiliateStatisticsComponent extends StatisticsPage {
  private readonly affiliateAdminApi = inject(AffiliateAdminApi);

  readonly heading = $localize`Affiliate program`;
  readonly statistics: Statistic[] = [
    activity('affiliates', $localize`Affiliates`),
    activity('invited', $localize`Invited Referrals`),
    activity('signed', $localize`Signed-up Referrals`),
    activity('qualified', $localize`Qualified Referrals`),
    donut('source', $localize`Source`, $localize`Shows the ratio between registered referrals by email and by link.`, {
      email: $localize`By email`,
      link: $localize`By link`,
    }),
    donut(
      'payouts',
      $localize`Payouts`,
      $localize`Unpaid payouts shows the total amount of affiliate user's balance. Pending payouts shows the total amount of payouts that were registered by user. Paid payouts shows the total amount that was paid to affiliate user.`,
      { unpaid: $localize`Unpaid`, pending: $localize`Pending`, paid: $localize`Paid` },
    ),
    donut('faux', $localize`Referrals Conversion`, $localize`Compares those who have qualified with those who have not within 30 days.`, {
      faux: $localize`Faux`,
      qualified: $localize`Qualified`,
    }),
    donut('users', $localize`Affiliates by account`, $localize`Shows which accounts participate in the affiliate program.`, {
      landlord: $localize`Landlord`,
      pm: $localize`Property manager`,
      professional: $localize`Service Pro`,
    }),
    donut(
      'conversion',
      $localize`Signed-Up Referrals`,
      $localize`Shows the ratio between invited referrals via email and referrals who signed-up to organization via email.`,
      { signed: $localize`Signed`, invited: $localize`Invited` },
    ),
  ];

  protected readonly texts = { empty: $localize`No affiliates`, failed: $localize`The affiliates could not be loaded` };
  protected readonly list = new StatisticsTable<AdminAffiliate>(this, {
    load: (params) => this.affiliateAdminApi.getList(params),
    table: {
      columns: [
        { title: $localize`Affiliate`, text: ({ user }) => user.name, note: ({ user }) => user.email, width: '3fr' },
        { title: $localize`Status`, status: ({ status }) => status, options: affiliateEStatus },
        { title: $localize`Invited`, count: ({ invited }) => invited },
        { title: $localize`Registered`, count: ({ signed }) => signed },
        { title: $localize`Qualified`, count: ({ subscribed }) => subscribed },
        { title: $localize`Balance`, amount: ({ balance }) => ({ amount: balance, currency: 'USD' }) },
      ],
      link: ({ id, user_id }) => AffiliateStatsRoute.View(id, user_id),
    },
  });
}
