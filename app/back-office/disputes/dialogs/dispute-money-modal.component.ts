/*
 * Shows the transfers or the payouts of a dispute, each with a table of its reversals, and lets
 * staff act on them. The kind in the dialog's data picks one of the two views for as long as the
 * dialog is open. The dispute is looked up in the rows of the list behind, so an action asks those
 * rows to reload and the new figures appear here without closing. The transfer view also draws on
 * the payouts, to tell which of them a reversal belongs to.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { type RowTable, drawnBy } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { ProviderDashboardService } from '../../payments/api/provider-dashboard.service';
import { ProviderLinkComponent } from '../../payments/shared/provider-link.component';
import type { DisputePayout, PayoutReversal, TransferReversal } from '../api/dispute';
import { disputeTransferEStatus } from '../api/dispute-labels';
import { type Dispute, DisputeActionService, type DisputeRows } from './dispute-action.service';
import { reversalColumns } from './reversal-columns';

interface MoneySteps {
  /**
   * The dispute as it was on opening; later its id serves to find the newer one in rows.
   */
  dispute: Dispute;
  kind: 'payouts' | 'transfers';
  rows: DisputeRows;
}

/**
 * Keyed by 1 and 0 because the status column turns the boolean is_done into a number.
 */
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
    ExternalHrefDirective,
    LinkDirective,
    ModalModule,
    PanelMainPlaceholderComponent,
    TooltipDirective,
    ViewholderPipe,
  ],
  providers: [ActionEventService],
  template: `
    <modal size="lg">
      <modal-title>{{ title }}</modal-title>
      <modal-body>
        @if (kind === 'transfers') {
          @for (transfer of dispute().transfers; track transfer.id) {
            <section>
              <h3>
                {{ transfer.created_at | dateFormat: 'date' }}
                <e-status [options]="transferStatuses" [status]="transfer.status" />
              </h3>
              <p>
                {{ transfer.amount | currencyFormat: transfer.currency }} ·
                <a link [externalHref]="dashboard.transfer(transfer.stripe_transfer_id)">{{ transfer.stripe_transfer_id }}</a> ·
                {{ transfer.account | viewholder }}
              </p>
              @if (transfer.reversals.length) {
                <column-table [rows]="transfer.reversals" [table]="transferTable" />
              }
            </section>
          } @empty {
            <panel-main-placeholder i18n>No transfers</panel-main-placeholder>
          }
          @if (actions.canRecreate(dispute())) {
            <button btn-default data-test="recreate" i18n type="button" (click)="recreate()">Transfer again</button>
          }
        } @else {
          @for (payout of dispute().payouts; track payout.id) {
            <section>
              <h3>
                {{ payout.created_at | dateFormat: 'date' }}
                <e-status [options]="payoutStatuses" [status]="payout.status" [tooltip]="payout.message" />
              </h3>
              <p>
                {{ payout.amount | currencyFormat: payout.currency }} ·
                @if (payout.gateway_payout_id; as id) {
                  <a link [externalHref]="dashboard.payout(id)">{{ id }}</a> ·
                }
                {{ bankOf(payout) }}
              </p>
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
    section + section,
    [data-test='recreate'] {
      margin-top: var(--space-5);
    }

    p {
      margin: var(--space-1) 0 var(--space-2);
    }
  `,
})
export class DisputeMoneyModalComponent extends ModalBase<MoneySteps, never> {
  protected readonly actions = inject(DisputeActionService);
  protected readonly dashboard = inject(ProviderDashboardService);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  protected readonly kind = this.modalRef.data.kind;
  /** As the list has read it last. */
  protected readonly dispute = computed(() => {
    const { dispute, rows } = this.modalRef.data;
    // Falls back to the dispute from the opening while the list has no items, or when a reload no
    // longer contains it, for example because a filter now leaves it out. The rows must read a
    // signal in items() for the dialog to follow a reload, since computed tracks nothing else.
    return rows.items()?.find(({ id }) => id === dispute.id) ?? dispute;
  });
  protected readonly title = this.kind === 'transfers' ? $localize`Transfers` : $localize`Payouts`;
  protected readonly payoutStatuses = paymentPayoutEStatus;
  protected readonly transferStatuses = disputeTransferEStatus;
  /**
   * Has to stay a field or move to the constructor: reversalColumns calls inject, which works only
   * while the component is being created.
   */
  protected readonly payoutTable: RowTable<PayoutReversal> = {
    columns: reversalColumns('title'),
    // Reads the dispute at the time of the call, so after a reload the refusals are worked out
    // from the new charges and transfers. Passing the dispute is also what makes the reversal of a
    // transfer show up among the actions.
    actions: (reversal) => this.actions.actionsForReversal(reversal, this.dispute().user.name, this.dispute()),
  };
  /**
   * A reversal of a transfer has no currency column of its own here; the amount is shown in the
   * currency of the dispute. The last two columns describe the payout that payoutOf finds, and
   * stay without a value when there is none.
   */
  protected readonly transferTable: RowTable<TransferReversal> = {
    columns: [
      { title: $localize`ID`, text: ({ id }) => `#${id}`, width: '70px' },
      { title: $localize`Date`, day: ({ created_at }) => created_at },
      { title: $localize`Amount`, amount: ({ amount }) => ({ amount, currency: this.dispute().currency }) },
      {
        title: $localize`Status`,
        // True becomes 1 and reads as done, false becomes 0 and reads as failed.
        status: ({ is_done }) => Number(is_done),
        options: done,
        tooltip: ({ message }) => message,
        width: '110px',
      },
      {
        title: $localize`Payout`,
        cell: drawnBy(ProviderLinkComponent, (reversal: TransferReversal) => {
          // Two things can be lacking: a matching payout, or its id at the gateway. Either one
          // gives null instead of a link that leads nowhere.
          const id = this.payoutOf(reversal)?.gateway_payout_id;
          return id ? { text: id, href: this.dashboard.payout(id) } : null;
        }),
        // Date and amount of the payout, which tell it apart from others where the id alone says
        // little.
        note: (reversal) => this.noteOf(this.payoutOf(reversal)),
      },
      { title: $localize`Payout status`, status: (reversal) => this.payoutOf(reversal)?.status, options: paymentPayoutEStatus },
    ],
  };

  constructor() {
    super();
    // Reloads the list and keeps the dialog open, unlike the fee dialog, which closes. The service
    // is provided by this component, so the events are those of its own tables.
    inject(ActionEventService).action$.subscribe(() => this.modalRef.data.rows.reload());
  }

  protected bankOf({ source }: DisputePayout): string {
    // A payout without a source has no bank to name. With one, a last4 of 1234 ends the line in
    // •••• 1234.
    return source ? `${source.bank_name}, ${source.account_name} | •••• ${source.last4}` : $localize`Unassigned`;
  }

  protected async recreate(): Promise<void> {
    // This button stands outside the tables, so it asks for the reload itself, and does so only
    // after the transfer went through. A cancelled confirmation leaves the list alone.
    if (await this.actions.recreateTransfer(this.dispute())) this.modalRef.data.rows.reload();
  }

  private noteOf(payout: DisputePayout | undefined): string | null {
    // Null stands for no note, so a reversal without a payout doesn't get a line with an empty
    // date and amount.
    if (!payout) return null;
    const { amount, created_at, currency } = payout;
    return `${this.dateFormatService.format(created_at, 'date')} · ${this.currencyService.getAmount(amount, currency)}`;
  }

  /** The one whose money a reversal of the transfer is about. */
  private payoutOf({ item_id }: TransferReversal): DisputePayout | undefined {
    // The link runs through the reversals and not through the payout's own id: an item_id of 7
    // finds the payout that has a reversal with the id 7. Ids of reversals are converted first,
    // because a strict comparison of text with a number would never match. The first match wins,
    // and no match gives undefined.
    return this.dispute().payouts.find(({ reversals }) => reversals.some(({ id }) => Number(id) === item_id));
  }
}
