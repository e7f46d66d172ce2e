/*
 * Shows how many users were offered help with moving, as a donut chart, and lists the single
 * offers below it. The component hands itself to the page template and to the table, which is how
 * both reach the state of the StatisticsPage base class. Chart and list have separate requests, so
 * neither waits for the other's data here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { UserRole } from '@app/core/user/user-role';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { rowsLoader } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';
import { StatisticsTable } from '../shared/statistics-table';

/**
 * Either side of an offer. Role and id are both needed to link to the user's statistics, and the
 * email becomes the note under the name.
 */
interface OfferedUser {
  id: number;
  role: UserRole;
  name: string;
  email: string;
}

/**
 * Either party and the lease may be absent, so the columns below have to cope with null.
 */
interface MovingOffer {
  id: number;
  date: string;
  tenant: OfferedUser | null;
  landlord: OfferedUser | null;
  lease: string | null;
}

/**
 * A missing user short-circuits to null, so the cell gets no link and the name is not read from
 * null.
 */
const linkTo = (user: OfferedUser | null) => user && { text: user.name, to: UserProfileRoute.Stats(user.role, user.id) };

/** Who was offered help with moving, and what came of it. */
@Component({
  selector: 'moving-service',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StatisticsPageComponent],
  template: '<statistics-page [page]="this"><list-rows [list]="list" [texts]="texts" /></statistics-page>',
})
export class MovingStatisticsComponent extends StatisticsPage {
  private readonly apiService = inject(ApiService);

  readonly heading = $localize`Moving services`;
  /**
   * The three parts must add up to shown: 10 shown, 4 quoted and 3 skipped leave 3 for the last
   * row. This holds as long as nobody is counted as both quoted and skipped; an overlap would make
   * the rest too small or even negative. The colours stand in the order of the rows, so move them
   * together.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`123 Movers Statistics`,
      info: $localize`Shows the total number and percentage of tenants who were shown Moving companies quote within a specific date range and how many of them quoted or skipped.`,
      // Together, they are all who were shown the offer.
      loader: rowsLoader<Record<'quoted' | 'shown' | 'skipped', number>>('/admin/stats/moving/chart', ({ quoted, shown, skipped }) => [
        [$localize`Quoted`, quoted],
        [$localize`Skipped`, skipped],
        [$localize`Only shown`, shown - quoted - skipped],
      ]),
      charts: ['donut', 'legend'],
      colors: [ChartColor.Primary, ChartColor.LightCoral, ChartColor.AdminGray],
      test: 'movers-statistics',
    },
  ];

  protected readonly texts = { empty: $localize`No offers`, failed: $localize`The offers could not be loaded` };
  /**
   * The table gets the page itself as its first argument. This field is set after the base
   * constructor has run, so what that constructor prepares is already there.
   */
  protected readonly list = new StatisticsTable<MovingOffer>(this, {
    // The params come from the table and go out unchanged as the query; the answer brings the rows
    // together with their pagination.
    load: (params) => this.apiService.get<{ list: MovingOffer[]; pagination: Pagination }>('/admin/stats/moving/list', { params }),
    table: {
      columns: [
        { title: $localize`Lease`, text: ({ lease }) => lease },
        { title: $localize`Tenant`, key: 'tenant', link: ({ tenant }) => linkTo(tenant), note: ({ tenant }) => tenant?.email },
        { title: $localize`Landlord`, key: 'landlord', link: ({ landlord }) => linkTo(landlord), note: ({ landlord }) => landlord?.email },
        { title: $localize`Date`, key: 'date', day: ({ date }) => date },
      ],
    },
  });
}
