/*
 * Shows staff the reversed payouts, newest first, in one ListPage that joins monitoringFilter, the
 * API and the table. The landlord column is made here, the other columns come from
 * `reversalColumns`, and the actions for a row come from DisputeActionService.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { StaffPageNavComponent } from '../../shell/shared/staff-page-nav.component';
import { UserProfileRoute } from '../../users/api/user-profile-route';
import type { PayoutReversalRecord } from '../api/dispute';
import { FasterPaymentMonitoringApi } from '../api/dispute.api';
import { DisputeActionService } from '../dialogs/dispute-action.service';
import { reversalColumns } from '../dialogs/reversal-columns';
import { monitoringFilter } from './dispute.filter';

/** Money that was paid out early and had to come back. */
@Component({
  selector: 'faster-payment-monitoring',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Faster payments monitoring" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class FasterPaymentMonitoringComponent {
  private readonly disputeActionService = inject(DisputeActionService);
  private readonly fasterPaymentMonitoringApi = inject(FasterPaymentMonitoringApi);

  protected readonly texts = {
    icon: 'ri-speed-up-line',
    empty: $localize`No reversals`,
    description: $localize`There are no reversed payouts on this page.`,
    failed: $localize`The reversals could not be loaded`,
  };
  protected readonly list = new ListPage<Model<PayoutReversalRecord>, PayoutReversalRecord>({
    filter: monitoringFilter,
    // The fixed sort and include override those in the query. `user` has to be included, because
    // the landlord column and the actions both read the name from it.
    load: (query) => this.fasterPaymentMonitoringApi.getList({ ...query, sort: '-created_at', include: ['user'] }),
    table: {
      columns: [
        {
          title: $localize`Landlord`,
          // The role is part of the profile's address and is taken as present, without a fallback.
          link: ({ user }) => ({ text: user.name, to: UserProfileRoute.Stats(user.role!, user.id) }),
          card: 'title',
          width: '1fr',
        },
        ...reversalColumns('line'),
      ],
      // The spread makes a copy whose id is a number, so '12' becomes 12 while the loaded row
      // keeps its own. The ticket action gets the row as it was loaded.
      actions: (reversal) => [
        ...this.disputeActionService.actionsForReversal({ ...reversal, id: Number(reversal.id) }, reversal.user.name),
        this.disputeActionService.ticket(reversal),
      ],
    },
  });
}
