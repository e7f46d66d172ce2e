/*
 * Shows one satisfaction score for the whole support as a donut, and below it cards with the
 * counts behind it, for the team or for each colleague. The address decides once which cards are
 * loaded, while the donut asks for the team's figures on both tabs. Both requests send the period
 * from the inherited `filter`. The answer for the donut also yields the text of its footer, which
 * passes through `basis`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { PercentagePipe } from '@app/ui/services/text/percentage.pipe';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { map } from 'rxjs';
import { rowsLoader } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';
import { type ColleagueStats, CustomerSatisfactionHelper, type SatisfactionStats } from './satisfaction';
import { SatisfactionCardComponent } from './satisfaction-card.component';

const TEAM = '/admin/stats/satisfaction/team';
const routes = { team: '/customer_satisfaction', individual: '/customer_satisfaction/individual' };

/** How users have rated the answers of the support: those of all, or of each colleague. */
@Component({
  selector: 'customer-satisfaction',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PanelMainPlaceholderComponent,
    RecordShareComponent,
    SatisfactionCardComponent,
    StatisticsPageComponent,
    TabLinkDirective,
    TabsComponent,
  ],
  template: `
    <statistics-page [page]="this">
      <tabs>
        <a data-test="team" i18n [tabLink]="routes.team">Team</a>
        <a data-test="individual" i18n [tabLink]="routes.individual">Individual</a>
      </tabs>
      @if (!cards.record()) {
        <record-share failure="The answers could not be loaded" i18n-failure [page]="cards" />
      } @else if (!cards.record()?.length) {
        <panel-main-placeholder i18n>No tickets in this time</panel-main-placeholder>
      } @else {
        <div class="cards" [attr.aria-busy]="cards.isLoading()">
          @for (card of cards.record(); track card.id) {
            <satisfaction-card [colleagueId]="card.id || undefined" [filter]="filter()" [heading]="card.name" [stats]="card" />
          }
        </div>
      }
    </statistics-page>
  `,
  styles: `
    tabs {
      display: block;
      margin-bottom: var(--space-4);
    }

    @media (min-width: 768px) {
      tabs {
        --tabs-inset: 0;
      }
    }

    .cards {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 360px), 1fr));
      gap: var(--space-4);
    }
  `,
})
export class CustomerSatisfactionComponent extends StatisticsPage {
  private readonly apiService = inject(ApiService);

  /**
   * Written while the rows of the donut are made and read by `footer`, so the rows have to be made
   * first. It is empty until the first answer, and as a plain field it causes no redraw by itself.
   */
  private basis = '';
  protected readonly routes = routes;
  /**
   * Compared once, when the component is made, and only with the exact path of the team. With any
   * other path the cards are those of the colleagues.
   */
  protected readonly isTeam = inject(HybridRouter).path === routes.team;
  readonly heading = $localize`Customer satisfaction`;
  readonly statistics: Statistic[] = [
    {
      title: $localize`Satisfaction`,
      info: $localize`The percentage of "Great" less that of "Not good", of all who chose one of both. "Okay" doesn’t count.`,
      loader: rowsLoader<SatisfactionStats>(TEAM, ({ items, resolved }) => {
        // "Okay" counts here, though not in the score, since this tells how many tickets got a
        // rating at all. With 6 "Great", 2 "Okay" and 2 "Not good" of 40 resolved tickets it says
        // 10 answers and 25%, while the score rests on 8 of them.
        const answers = items.reduce((sum, { count }) => sum + count, 0);
        this.basis = $localize`Based on ${answers}:count: answers from ${PercentagePipe.transform(answers, resolved)}:percent:% of tickets`;
        const score = CustomerSatisfactionHelper.getScore(items);
        return score === undefined
          ? []
          : [
              [$localize`Satisfaction`, score],
              [$localize`Unsatisfaction`, 100 - score],
            ];
      }),
      charts: ['donut', 'legend'],
      colors: [ChartColor.Primary, ChartColor.Danger],
      // Tests the row, not its number, so that a score of 0 is still shown. Only when there are no
      // rows, because nobody had an opinion, does the middle stay empty.
      center: ([score]) => (score ? $localize`Score ${score[1]}:score:` : ''),
      footer: () => this.basis,
    },
  ];

  protected readonly cards = new RecordPage<ColleagueStats[]>({
    param: null,
    // The filter as text, so that two filter objects with the same content give the same id.
    id: () => JSON.stringify(this.filter()),
    // The team's answer is a single object, so it becomes a list of one card to fit the same
    // template. Its id of 0 turns into undefined there, which keeps the links of that card free of
    // a colleague. Without new tickets the list is empty and the placeholder appears, even if
    // older tickets were rated in this time.
    load: () =>
      this.isTeam
        ? this.apiService
            .get<SatisfactionStats>(TEAM, { params: this.filter() })
            .pipe(map((stats) => (stats.workload.new_tickets ? [{ id: 0, name: $localize`Team`, ...stats }] : [])))
        : this.apiService
            .get<{ list: ColleagueStats[] }>('/admin/stats/satisfaction/individual', { params: this.filter() })
            .pipe(map(({ list }) => list)),
  });
}
