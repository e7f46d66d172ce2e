import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRole } from '@app/core/user/user-role';
import { TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { TimelineService } from '@app/features/calendar/timeline/api/timeline.service';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { StaffPageNavComponent } from '../../shell/shared/staff-page-nav.component';
import { DeskUserSelectComponent } from '../../support/pickers/desk-user-select.component';
import type { DisputeRecord } from '../api/dispute';
import { disputeEStatus, disputePayoutEStatus, disputeTransferEStatus } from '../api/dispute-labels';
import { PayoutStatusHelper, TransferStatusHelper, combinedPayment } from '../api/dispute-status';
import { DisputeApi } from '../api/dispute.api';
import { type Dispute, DisputeActionService } from '../dialogs/dispute-action.service';
import { disputeFilter } from './dispute.filter';

/** Payments whose payers want them back, and where their money is. */
@Component({
  selector: 'dispute-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DeskUserSelectComponent, ListPageModule, StaffPageNavComponent],
  providers: timelineProviders(),
  template: `
    <list-page heading="Disputes" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav i18n-title listHeading title="Disputes" />
      <ng-template filterContent="assignee_id" let-control>
        <desk-user-select i18n-label label="Assignee" [filter]="staff" [formControl]="control" />
      </ng-template>
    </list-page>
  `,
})
export class DisputeListComponent {
  private readonly disputeActionService = inject(DisputeActionService);
  private readonly disputeApi = inject(DisputeApi);
  private readonly timelineService = inject(TimelineService);

  protected readonly staff = { roles: [UserRole.Sale] };
  protected readonly texts = {
    icon: 'ri-scales-3-line',
    empty: $localize`No disputes`,
    description: $localize`There are no disputes on this page.`,
    failed: $localize`The disputes could not be loaded`,
  };
  protected readonly list = new ListPage<Dispute, DisputeRecord>({
    filter: disputeFilter,
    load: (query) => this.disputeApi.getList({ ...query, include: ['user', 'user.avatar', 'payer', 'payer.avatar', 'assignee'] }),
    table: {
      columns: [
        { title: $localize`Date`, key: 'date', day: ({ created_at }) => created_at },
        {
          title: $localize`Payment`,
          key: 'description',
          text: ({ description }) => description,
          note: ({ is_partial }) => (is_partial ? $localize`Partial` : null),
          card: 'title',
          width: '2fr',
        },
        { title: $localize`Status`, key: 'dispute-status', status: ({ status }) => status, options: disputeEStatus },
        {
          title: $localize`Transfers`,
          key: 'transfer-status',
          status: ({ transfers }) => TransferStatusHelper.getStatus(transfers),
          options: disputeTransferEStatus,
          width: '160px',
        },
        {
          title: $localize`Payouts`,
          key: 'payout-status',
          status: ({ payouts }) => PayoutStatusHelper.getStatus(payouts),
          options: disputePayoutEStatus,
        },
        { title: $localize`Landlord`, key: 'receiver-name', text: ({ user }) => user.name },
        { title: $localize`Tenant`, key: 'sender-name', text: ({ payer }) => payer.name },
        { title: $localize`Assignee`, key: 'assign', text: ({ assignee }) => assignee?.name },
        {
          title: $localize`Charged`,
          key: 'dispute-charges',
          status: ({ charges }) => combinedPayment(charges),
          options: paymentOnlineEStatus,
          isIcon: true,
          width: '80px',
        },
        { title: $localize`Amount`, key: 'amount', amount: ({ amount, currency }) => ({ amount, currency }) },
      ],
      actions: (dispute) => [
        { label: $localize`Timeline`, icon: 'ri-time-line', type: 'timeline', run: () => this.openTimeline(Number(dispute.id)) },
        ...this.disputeActionService.actionsFor(dispute),
      ],
    },
  });

  private async openTimeline(id: number): Promise<false> {
    const shown = { isShowNoteForm: false, isShowTabs: false, tab: TimelineTab.Activity };
    await this.timelineService.openTimeline({ ...shown, id, type: EntityKind.Disputes });
    return false;
  }
}
