/*
 * Lists the withdrawals of the current affiliate inside the common frame of the affiliate tabs.
 * ListPage holds the state of the list and calls load with the order that was chosen; the rows
 * come from AffiliateApi and are drawn by the shared payout columns. The texts cover an empty list
 * and a failed load.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import type { AffiliatePayout } from '../api/affiliate';
import { AffiliateApi } from '../api/affiliate.api';
import { affiliatePayoutColumns } from '../shared/affiliate-payout-columns';
import { AffiliateLayoutComponent } from './affiliate-layout.component';
import { affiliateListFilter } from './affiliate-list.filter';

/** What an affiliate has withdrawn. */
@Component({
  selector: 'affiliate-payout-history',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AffiliateLayoutComponent, ListPageModule],
  template: `
    <affiliate-layout i18n-name name="Payout History">
      <p i18n>You can view Payout transactions that are processed for your account.</p>
      <list-rows [list]="list" [texts]="texts" />
    </affiliate-layout>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class AffiliatePayoutsComponent {
  private readonly affiliateApi = inject(AffiliateApi);

  protected readonly texts = {
    icon: 'ri-hand-coin-line',
    empty: $localize`No payout history`,
    description: $localize`You haven’t initiated any payouts yet.`,
    failed: $localize`The payouts could not be loaded`,
  };
  protected readonly list = new ListPage<AffiliatePayout>({
    filter: affiliateListFilter,
    // Spreading false adds nothing, so without a chosen order the request has no sort key at all.
    // With one, sort is spread last and wins over a key of the same name in custom.
    load: ({ custom, sort }) => this.affiliateApi.getPayouts({ ...custom, ...(!!sort && { sort }) }),
    table: { columns: affiliatePayoutColumns },
  });
}
