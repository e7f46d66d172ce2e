/*
 * Shows the statistics of the campaign whose id is in the address, by handing itself as the page
 * to the shared statistics component. The id narrows the filter inherited from StatisticsPage and
 * also finds the campaign's name in the list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EMPTY, catchError } from 'rxjs';
import { StatisticsPage } from '../statistics/shared/statistics-page';
import { StatisticsPageComponent } from '../statistics/shared/statistics-page.component';
import { CacToolApi } from './cac-tool.api';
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
  /**
   * Number lets the strict comparison in heading hold, whether the parameter comes as text or as a
   * number.
   */
  private readonly id = Number(this.router.globals.params['id']);
  /**
   * A failed request ends without a value, so the signal stays undefined and the heading remains,
   * say, "#7" instead of throwing.
   */
  private readonly campaigns = toSignal(
    inject(CacToolApi)
      .getList({ take: 9999 })
      .pipe(catchError(() => EMPTY)),
  );

  override readonly place = { name: $localize`CAC tool`, link: CacToolRoute.List };
  readonly statistics = [campaignActivity];

  /** Its number, until the name is there. */
  get heading(): string {
    return this.campaigns()?.list.find(({ id }) => id === this.id)?.name ?? `#${this.id}`;
  }

  constructor() {
    super();
    // Spreading the old filter keeps its other values, such as a period.
    this.filter.update((filter) => ({ ...filter, campaign_id: this.id }));
  }
}
