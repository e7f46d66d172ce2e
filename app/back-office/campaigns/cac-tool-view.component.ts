import { ChangeDetectionStrategy, Component } from '@angular/core';
import { StatisticsPage } from '../statistics/shared/statistics-page';
import { StatisticsPageComponent } from '../statistics/shared/statistics-page.component';
import { campaignActivity } from './campaign-activity';
import { CacToolRoute } from './campaign';

/** How one campaign does. */
@Component({
  selector: 'cac-tool-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class CacToolViewComponent extends StatisticsPage {
  private readonly id = String(this.router.globals.params['id']);

  readonly heading = `#${this.id}`;
  override readonly place = { name: $localize`CAC tool`, link: CacToolRoute.List };
  readonly statistics = [campaignActivity];

  constructor() {
    super();
    this.filter.update((filter) => ({ ...filter, campaign_id: this.id }));
  }
}
