/*
 * Statistics page of the affiliate programme: a set of charts followed by a table of affiliates.
 * Small factory functions at the top turn a key and some texts into a `Statistic`, each with its
 * own loader for an endpoint under one base path. The component lists these in `statistics` and
 * passes itself to `statistics-page`, which renders them. The table gets the page too, and each of
 * its rows links to the affiliate's profile.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { affiliateEStatus } from '@app/features/affiliate/api/affiliate';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import type { ChartData } from '@app/ui/display/chart/chart-data';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { rowsLoader } from '../statistics/shared/controls';
import { type Statistic, StatisticsPage, rateOf } from '../statistics/shared/statistics-page';
import { StatisticsPageComponent } from '../statistics/shared/statistics-page.component';
import { StatisticsTable } from '../statistics/shared/statistics-table';
import type { AdminAffiliate } from './admin-affiliate';
import { AffiliateAdminApi, AffiliateStatsRoute } from './admin-affiliate.api';

const path = '/admin/stats/affiliates';
const { AdminBlue, AdminGray, ProGreen } = ChartColor;
const ringColors = [AdminBlue, ProGreen, AdminGray];

/**
 * One bar chart per kind of activity. The type goes into both the URL and the test id.
 */
const activity = (type: string, title: string): Statistic => ({
  title,
  info: $localize`Shows the number of users that made the appropriate actions within the applied time period.`,
  loader: new ChartRowsLoader(`${path}/activity/${type}`),
  charts: ['bars'],
  colors: [ChartColor.Primary],
  hasTotal: true,
  test: `graph-widget-${type}`,
});

/**
 * The answer of the conversion endpoint, which holds both kinds of account at once.
 */
type Conversion = Record<'landlord' | 'professional', { signed: number; invited: number }>;

/** Of the first row by the second. */
const shareOf = ([[, count] = ['', 0], [, base] = ['', 0]]: ChartData['data']): string => rateOf(Number(count), Number(base));
/**
 * Expects the part in the first row and the base in the second; labels are ignored. Rows of 20 and
 * 80 give `rateOf(20, 80)`. A missing row counts as 0, so an empty list gives `rateOf(0, 0)`.
 */
const rate = (rows: ChartData['data']): string => $localize`Conversion rate: ${shareOf(rows)}:rate:`;

/**
 * Both figures made here ask the same URL, and `kind` picks the half of the answer to draw. The
 * order of the two rows matters: `shareOf` divides the first by the second, so signed has to come
 * before invited.
 */
const signedUp = (kind: keyof Conversion, title: string): Statistic => ({
  title,
  info: $localize`Shows the ratio between invited referrals via email and referrals who signed-up to organization via email.`,
  loader: rowsLoader<Conversion>(`${path}/conversion`, ({ [kind]: counts }) => [
    [$localize`Signed`, counts.signed],
    [$localize`Invited`, counts.invited],
  ]),
  charts: ['donut', 'legend'],
  colors: ringColors,
  // Whoever has signed up was invited before: together they are no figure.
  center: shareOf,
  footer: rate,
  test: `signed-referrals-${kind}`,
});

/**
 * Labels for the keys in the answers of the two figures by account. A key has to be spelled as the
 * endpoint sends it.
 */
const accounts = { landlord: $localize`Landlord`, pm: $localize`Property manager`, professional: $localize`Service Pro` };

/**
 * Column charts split by type of account. The colours are a parameter so that the two figures on
 * this page can be told apart.
 */
const byAccount = (key: string, title: string, info: string, colors: ChartColor[]): Statistic => ({
  title,
  info,
  loader: new ChartTranslateLoader(`${path}/${key}`, accounts),
  charts: ['column', 'legend'],
  colors,
  hasTotal: true,
  test: `affiliate-${key}-widget`,
});

/**
 * Ring chart whose labels are keyed by the names in the answer. It sets neither a total nor a
 * formatter, so a caller can add one around the spread. The ring colours can be replaced only
 * after the spread, since it brings its own.
 */
const donut = (key: string, title: string, info: string, labels: Record<string, string>): Statistic => ({
  title,
  info,
  loader: new ChartTranslateLoader(`${path}/${key}`, labels),
  charts: ['donut', 'legend'],
  colors: ringColors,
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
  private readonly currencyService = inject(CurrencyService);

  readonly heading = $localize`Affiliate program`;
  /**
   * The order here is the order handed to the page. The footer of the `faux` figure builds its own
   * base: its rows exclude each other, so 30 qualified and 70 faux have to be 30 of 100, not 30 of
   * 70. If either row is missing it passes an empty list.
   */
  readonly statistics: Statistic[] = [
    activity('affiliates', $localize`Affiliates`),
    activity('invited', $localize`Invited Referrals`),
    activity('signed', $localize`Signed-up Referrals`),
    activity('qualified', $localize`Qualified Referrals`),
    donut('source', $localize`Source`, $localize`Shows the ratio between registered referrals by email and by link.`, {
      email: $localize`By email`,
      link: $localize`By link`,
    }),
    {
      // Shows the sums as US dollars. It stands before the spread and still holds, because `donut`
      // returns no formatter; if it ever did, that one would win.
      formatter: (amount) => this.currencyService.getAmount(amount, Currency.USA),
      ...donut(
        'payouts',
        $localize`Payouts`,
        $localize`Unpaid payouts shows the total amount of affiliate user's balance. Pending payouts shows the total amount of payouts that were registered by user. Paid payouts shows the total amount that was paid to affiliate user.`,
        { unpaid: $localize`Unpaid`, pending: $localize`Pending`, paid: $localize`Paid` },
      ),
    },
    {
      ...donut(
        'faux',
        $localize`Referrals Conversion`,
        $localize`Compares those who have qualified with those who have not within 30 days.`,
        { qualified: $localize`Qualified`, faux: $localize`Faux` },
      ),
      colors: [ProGreen, AdminBlue],
      // Of both together: nobody counted here has any of the 30 days left.
      footer: ([qualified, faux]) => rate(qualified && faux ? [qualified, [faux[0], Number(qualified[1]) + Number(faux[1])]] : []),
    },
    byAccount(
      'users',
      $localize`Affiliates by account`,
      $localize`Shows the ratio between Landlord, Property manager and Service Pro accounts participating in Affiliate program.`,
      [ChartColor.Primary, ChartColor.Danger, ChartColor.Progress],
    ),
    byAccount(
      'referrals',
      $localize`Referrals by account`,
      $localize`Shows the ratio between Landlord, Property manager and Service Pro accounts of referrals in Affiliate program.`,
      [ChartColor.ChartGreen, ChartColor.Info, ChartColor.Help],
    ),
    signedUp('landlord', $localize`Signed-Up Referrals of Landlords/PMs`),
    signedUp('professional', $localize`Signed-Up Referrals of Service Pros`),
  ];

  protected readonly texts = { empty: $localize`No affiliates`, failed: $localize`The affiliates could not be loaded` };
  /**
   * Receives the page itself besides the settings, so it has to be created within the component.
   * The parameters that it puts together go to the API unchanged.
   */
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
      // Takes the affiliate first although the URL has the user first. For `id` 5 and `user_id` 9
      // the path ends in 9 and then 5, and the profile loads by 9.
      link: ({ id, user_id }) => AffiliateStatsRoute.View(id, user_id),
    },
  });
}
