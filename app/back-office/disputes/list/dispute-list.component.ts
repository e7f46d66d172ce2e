/*
 * Shows staff the disputes, newest first, with filters, cells and actions for each row. One
 * ListPage holds the filter, the loader and the table, and the template hands it to `list-page`,
 * adding only a picker for the assignee filter. For each row the column functions turn a Dispute
 * into the inputs of a cell component. Clicks lead back to DisputeActionService, whose promises
 * tell the cell whether to ask for a reload. Disputes marked `is_system` take a path of their own
 * in the landlord, transfer and payout columns.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { EntityKind } from '@app/core/model/entity-kind';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { TimelineTab } from '@app/features/calendar/timeline/api/timeline';
import { TimelineService } from '@app/features/calendar/timeline/api/timeline.service';
import { timelineProviders } from '@app/features/calendar/timeline/shared/timeline-providers';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { DisputeAssigneePermission } from '../../shell/api/staff-permissions';
import { StaffPageNavComponent } from '../../shell/shared/staff-page-nav.component';
import { DeskUserSelectComponent } from '../../support/pickers/desk-user-select.component';
import { UserProfileRoute } from '../../users/api/user-profile-route';
import type { DisputeRecord } from '../api/dispute';
import { disputeEStatus, disputePayoutEStatus, disputeTransferEStatus } from '../api/dispute-labels';
import { PayoutStatusHelper, TransferStatusHelper } from '../api/dispute-status';
import { DisputeApi } from '../api/dispute.api';
import { type Dispute, DisputeActionService } from '../dialogs/dispute-action.service';
import { ChargedPaymentsComponent } from '../shared/charged-payments.component';
import { DisputeAmountComponent, DisputeAssigneeComponent, DisputePartyComponent, DisputeStepComponent } from './dispute-cells';
import { disputeFilter } from './dispute.filter';

/**
 * A status made up here, next to those that the transfer and payout helpers give. It has an entry
 * only in `system`, so a column that passes it as the status must switch its options along with
 * it, or the cell finds no text.
 */
const SYSTEM = 'system';
/** What the service sells itself goes to no bank of a landlord. */
const system: EStatusOptions = { [SYSTEM]: { text: $localize`System`, color: 'primary' } };

/** Payments whose payers want them back, and where their money is. */
@Component({
  selector: 'dispute-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DeskUserSelectComponent, ListPageModule, StaffPageNavComponent],
  providers: timelineProviders(),
  template: `
    <list-page heading="Disputes" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      <ng-template filterContent="assignee_id" let-control>
        <!-- eslint-disable no-restricted-syntax -- it says that there can be several -->
        <desk-user-select
          allowClear
          i18n-label
          i18n-placeholder
          label="Assignee"
          placeholder="Choose one or more assignees"
          type="multiple"
          [filter]="staff"
          [formControl]="control"
        />
        <!-- eslint-enable no-restricted-syntax -->
      </ng-template>
    </list-page>
  `,
})
export class DisputeListComponent {
  private readonly disputeActionService = inject(DisputeActionService);
  private readonly disputeApi = inject(DisputeApi);
  private readonly timelineService = inject(TimelineService);

  /**
   * Limits the picker to the roles that can manage assignees. As a field it is built once, so the
   * template passes the same object at each check instead of a new one.
   */
  protected readonly staff = { roles: DisputeAssigneePermission.rolesThat('manage') };
  protected readonly texts = {
    icon: 'ri-scales-3-line',
    empty: $localize`No disputes`,
    description: $localize`There are no disputes on this page.`,
    failed: $localize`The disputes could not be loaded`,
  };
  /**
   * The type is written out because functions inside the initializer use `this.list`, and
   * TypeScript can't infer a field's type from itself. At run time those functions must not be
   * called before the field is set. They are safe as callbacks, but reading `this.list` directly
   * in this object would give undefined.
   */
  protected readonly list: ListPage<Dispute, DisputeRecord> = new ListPage<Dispute, DisputeRecord>({
    filter: disputeFilter,
    // `sort` and `include` come after the spread, so they win over the same keys in the query. The
    // landlord, tenant and assignee columns read `user`, `payer` and `assignee`, so a relation
    // dropped from this list is missed there.
    load: (query) =>
      this.disputeApi.getList({ ...query, sort: '-created_at', include: ['user', 'user.avatar', 'payer', 'payer.avatar', 'assignee'] }),
    table: {
      columns: [
        {
          title: $localize`Dispute`,
          key: 'dispute-status',
          // One cell carries two facts: the status, and below it the day on which the dispute was
          // created.
          status: ({ status }) => status,
          options: disputeEStatus,
          below: { title: $localize`Date`, key: 'date', day: ({ created_at }) => created_at },
        },
        {
          title: $localize`Payment`,
          key: 'amount',
          cell: drawnBy(DisputeAmountComponent, (dispute: Dispute) => ({ dispute })),
          card: 'title',
          width: '140px',
        },
        {
          title: $localize`Charge`,
          key: 'dispute-charges',
          cell: drawnBy(ChargedPaymentsComponent, ({ charges }: Dispute) =>
            charges.length ? { name: $localize`Charge`, payments: charges } : null,
          ),
          // With an empty `charges` the function above returns null instead of inputs, so there is
          // nothing for ChargedPaymentsComponent to draw. This wording is for such rows.
          none: () => $localize`N/A`,
          card: 'line',
          width: '88px',
        },
        {
          title: $localize`Landlord`,
          key: 'receiver-name',
          cell: drawnBy(DisputePartyComponent, (dispute: Dispute) =>
            dispute.is_system ? { user: { name: $localize`System` } } : this.party(dispute, dispute.user),
          ),
          width: '1fr',
        },
        {
          title: $localize`Tenant`,
          key: 'sender-name',
          cell: drawnBy(DisputePartyComponent, (dispute: Dispute) => this.party(dispute, dispute.payer)),
          width: '1fr',
        },
        {
          title: $localize`Transfer`,
          key: 'transfer-status',
          cell: drawnBy(DisputeStepComponent, (dispute: Dispute) => ({
            label: $localize`Transfers`,
            isNamed: this.list.hasCards(),
            status: dispute.is_system ? SYSTEM : TransferStatusHelper.getStatus(dispute.transfers),
            options: dispute.is_system ? system : disputeTransferEStatus,
            open: dispute.is_system ? undefined : () => this.disputeActionService.openMoney(dispute, 'transfers', this.list),
          })),
          card: 'line',
          width: '110px',
        },
        {
          title: $localize`Payout`,
          key: 'payout-status',
          cell: drawnBy(DisputeStepComponent, (dispute: Dispute) => ({
            label: $localize`Payouts`,
            isNamed: this.list.hasCards(),
            status: dispute.is_system ? SYSTEM : PayoutStatusHelper.getStatus(dispute.payouts),
            options: dispute.is_system ? system : disputePayoutEStatus,
            open: dispute.is_system ? undefined : () => this.disputeActionService.openMoney(dispute, 'payouts', this.list),
          })),
          card: 'line',
          width: '110px',
        },
        {
          title: $localize`Fee`,
          key: 'fee',
          cell: drawnBy(
            DisputeStepComponent,
            (dispute: Dispute) =>
              dispute.fee && {
                label: $localize`Fee`,
                isNamed: this.list.hasCards(),
                status: dispute.fee.status,
                options: extendedTransactionEStatus,
                // A dispute without a fee never gets here, since `dispute.fee &&` hands on the
                // empty value in place of inputs. Unlike `openMoney`, this call gets no list: the
                // step cell itself sends the reload when the promise resolves to true.
                open: () => this.disputeActionService.openFee(dispute),
              },
          ),
          card: 'line',
          width: '76px',
        },
        {
          title: $localize`Assignee`,
          key: 'assign',
          cell: drawnBy(DisputeAssigneeComponent, (dispute: Dispute) => ({
            user: dispute.assignee,
            mayAssign: this.disputeActionService.isManager,
            // `isManager` is about the person at the desk and not about the row, so the buttons of
            // all rows are on or off together. The cell still shows the assignee when its button
            // is off.
            open: () => this.disputeActionService.openAssignee(dispute),
          })),
          card: 'none',
          width: '84px',
        },
      ],
      // The timeline comes first, for each dispute, and the service adds whatever fits this one.
      // The id is turned into a number because `openTimeline` takes no string: '12' becomes 12.
      actions: (dispute) => [
        { label: $localize`Timeline`, icon: 'ri-time-line', type: 'timeline', run: () => this.openTimeline(Number(dispute.id)) },
        ...this.disputeActionService.actionsFor(dispute, this.list),
      ],
    },
  });

  /** The heads say who is who, unless both are the same. Cards have none. */
  private party({ payer, user }: Dispute, { id, name, role }: Dispute['payer']) {
    // Both columns pass the whole dispute, so they come to the same answer and a row names either
    // both roles or neither. In a table, a tenant who paid a landlord gives false, and the heads
    // are enough. Two landlords give true, and each cell names the role. With cards it is true
    // whatever the roles are.
    const isNamed = this.list.hasCards() || payer.role === user.role;
    // The role is taken as present, since both the address of the profile and the label are built
    // from it. A null role makes the cell leave out the small line below the name.
    return { user: { name }, to: UserProfileRoute.Stats(role!, id), role: isNamed ? adminUserRoleI18n[role!] : null };
  }

  /**
   * Resolves to false once the timeline call is done, whatever happened there. In the cells of
   * this table false means that nothing has to be loaded again, and reading a timeline changes no
   * dispute.
   */
  private async openTimeline(id: number): Promise<false> {
    // The note form and the tabs are switched off, and Activity is the tab asked for, so the
    // timeline opens as something to read.
    const shown = { isShowNoteForm: false, isShowTabs: false, tab: TimelineTab.Activity };
    await this.timelineService.openTimeline({ ...shown, id, type: EntityKind.Disputes });
    return false;
  }
}
