/*
 * Shows how many rentability reports were sold, as a donut chart, and lists the sales with buyer,
 * property and date. The chart loads through its own loader and the list through the API service,
 * from two addresses under the same path. The component passes itself to the page template and to
 * the table, so both work with the state it inherits from StatisticsPage.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { UserRole } from '@app/core/user/user-role';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { EmailComponent } from '@app/ui/forms/choices/email.component';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';
import { StatisticsTable } from '../shared/statistics-table';

/**
 * One sale. The buyer is always expected, as the columns and the row link read it without a check,
 * whereas the property may be null.
 */
interface SoldReport {
  id: number;
  date: string;
  user: { id: number; role: UserRole; name: string; email: string };
  property: { name: string; address: string } | null;
}

/** Reports about rents that users have bought. */
@Component({
  selector: 'rentability-report',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StatisticsPageComponent],
  template: '<statistics-page [page]="this"><list-rows [list]="list" [texts]="texts" /></statistics-page>',
})
export class RentabilityStatisticsComponent extends StatisticsPage {
  private readonly apiService = inject(ApiService);

  /**
   * A subclass field is set only after the base constructor has finished, so the base class can
   * rely on this value later on but not inside its constructor.
   */
  protected override readonly keepsAddress = true;
  readonly heading = $localize`Rentability report`;
  /**
   * The loader is given a label for a single key, total, and so one colour is enough. Another key
   * in the answer would need its own label here and a further colour.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`RentRange Statistics`,
      info: $localize`Shows the number of RentRange reports being purchased within a specific date range.`,
      loader: new ChartTranslateLoader('/admin/stats/rentability/graph', { total: $localize`Reports` }),
      charts: ['donut', 'legend'],
      colors: [ChartColor.Primary],
      test: 'rent-range-widget',
    },
  ];

  protected readonly texts = { empty: $localize`No reports`, failed: $localize`The reports could not be loaded` };
  /**
   * For a sale without a property the optional chaining gives undefined for both name and address,
   * and the row is still drawn with its other cells.
   */
  protected readonly list = new StatisticsTable<SoldReport>(this, {
    // The table supplies the query, and the pagination in the answer tells it how many pages there
    // are.
    load: (params) => this.apiService.get<{ list: SoldReport[]; pagination: Pagination }>('/admin/stats/rentability/list', { params }),
    table: {
      columns: [
        { title: $localize`User`, person: ({ user }) => user },
        {
          title: $localize`Email`,
          key: 'email',
          cell: drawnBy(EmailComponent, ({ user }: SoldReport) => ({ value: user.email })),
          width: '2fr',
        },
        { title: $localize`Role`, key: 'role', text: ({ user }) => adminUserRoleI18n[user.role] },
        { title: $localize`Property`, key: 'property', text: ({ property }) => property?.name, note: ({ property }) => property?.address },
        { title: $localize`Date`, key: 'date', day: ({ date }) => date },
      ],
      // A row leads to the statistics of the buyer, not to the report, so two sales to the same
      // user open the same page.
      link: ({ user }) => UserProfileRoute.Stats(user.role, user.id),
    },
  });
}
