import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { DisputePayout, TransferReversal } from '../api/dispute';
import { disputeTransferEStatus } from '../api/dispute-labels';
import { type Dispute, DisputeActionService } from './dispute-action.service';
import { reversalColumns } from './reversal-columns';

const done = { 1: { text: $localize`Done`, color: 'primary' }, 0: { text: $localize`Failed`, color: 'danger' } } as const;

/** Each step that the money of a disputed payment took: to the landlord's account, on to a bank, and back. */
@Component({
  selector: 'dispute-money-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ColumnTableComponent,
    CurrencyFormatPipe,
    DateFormatPipe,
    EStatusComponent,
    ModalModule,
    PanelMainPlaceholderComponent,
  ],
  providers: [ActionEventService],
  template: `
    <modal size="lg">
      <modal-title>{{ title }}</modal-title>
      <modal-body>
        @if (data.kind === 'transfers') {
          @for (transfer of dispute.transfers; track transfer.id) {
            <section>
              <h3>
                {{ transfer.created_at | dateFormat: 'date' }}
                <e-status [options]="transferStatuses" [status]="transfer.status" />
              </h3>
              <p>{{ transfer.amount | currencyFormat: transfer.currency }} · {{ transfer.stripe_transfer_id }} · {{ transfer.account }}</p>
              @if (transfer.reversals.length) {
                <column-table [rows]="transfer.reversals" [table]="transferTable" />
              }
            </section>
          } @empty {
            <panel-main-placeholder i18n>No transfers</panel-main-placeholder>
          }
          @if (actions.canRecreate(dispute)) {
            <button btn-default data-test="recreate" i18n type="button" (click)="recreate()">Transfer again</button>
          }
        } @else {
          @for (payout of dispute.payouts; track payout.id) {
            <section>
              <h3>
                {{ payout.created_at | dateFormat: 'date' }}
                <e-status [options]="payoutStatuses" [status]="payout.status" />
              </h3>
              <p>{{ payout.amount | currencyFormat: payout.currency }} · {{ bankOf(payout) }}</p>
              @if (payout.reversals.length) {
                <column-table [rows]="payout.reversals" [table]="payoutTable" />
              }
            </section>
          } @empty {
            <panel-main-placeholder i18n>No payouts</panel-main-placeholder>
          }
        }
      </modal-body>
    </modal>
  `,
  styles: `
    section + section {
      margin-top: var(--space-5);
    }
  `,
})
export class DisputeMoneyModalComponent extends ModalBase<{ dispute: Dispute; kind: 'payouts' | 'transfers' }, true> {
  protected readonly actions = inject(DisputeActionService);

  protected readonly data = this.modalRef.data;
  protected readonly dispute = this.data.dispute;
  protected readonly title = this.data.kind === 'transfers' ? $localize`Transfers` : $localize`Payouts`;
  protected readonly payoutStatuses = paymentPayoutEStatus;
  protected readonly transferStatuses = disputeTransferEStatus;
  protected readonly payoutTable = {
    columns: reversalColumns,
    actions: (reversal: DisputePayout['reversals'][number]) => this.actions.actionsForReversal(reversal, this.dispute),
  };
  protected readonly transferTable: RowTable<TransferReversal> = {
    columns: [
      { title: $localize`ID`, text: ({ id }) => id },
      { title: $localize`Date`, day: ({ created_at }) => created_at },
      { title: $localize`Amount`, amount: ({ amount }) => ({ amount, currency: this.dispute.currency }) },
      { title: $localize`Status`, status: ({ is_done }) => Number(is_done), options: done, tooltip: ({ message }) => message },
    ],
  };

  constructor() {
    super();
    // The list behind it reads the dispute anew.
    inject(ActionEventService).action$.subscribe(() => this.modalRef.close(true));
  }

  protected bankOf({ source }: DisputePayout): string {
    return source ? `${source.bank_name}, ${source.account_name} | •••• ${source.last4}` : $localize`Unassigned`;
  }

  protected async recreate(): Promise<void> {
    if (await this.actions.recreateTransfer(this.dispute)) this.modalRef.close(true);
  }
}
