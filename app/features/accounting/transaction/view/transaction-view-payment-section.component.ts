/*
 * Lists the payments and discounts of an invoice in one table, together with what became of the
 * money. `rows` takes the loaded payments and the invoice's discounts, has `toPaymentRows` order
 * them, and turns each into one or more `ShownRow` objects through the `tell` methods. `table`
 * then describes the columns in terms of `ShownRow` alone, so it needs no knowledge of where a row
 * came from. Both inputs are signals: loading more payments or replacing the invoice builds the
 * rows anew.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import type { PayoutHistory } from '@app/features/payments/api/payment-payout-status';
import { StripeConnectCustomerBankService } from '@app/features/payments/api/stripe-connect-customer-bank.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { RowLink, RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import type { RemoteList } from '@app/ui/patterns/picker/remote-list';
import { DiscountModalService } from '../actions/discount-modal.service';
import type { Payment } from '../api/payment';
import type { Transaction, TransactionDiscount } from '../api/transaction';
import { TransactionRoute } from '../api/transaction-route';
import { TransactionService } from '../api/transaction.service';
import { TransactionUserAgentService } from '../api/transaction-user-agent.service';
import { PaymentActionService } from '../payments/payment-action.service';
import { PaymentService } from '../payments/payment.service';
import { toPaymentRows } from './payment-rows';

/**
 * The common shape for payments, discounts, spent money and payouts. A new kind of row has to be
 * brought into this form, and then the columns need no change.
 */
interface ShownRow {
  id: string;
  date: string;
  amount: number;
  title: string;
  /** Where its money was held, or has gone. */
  to?: RowLink | null;
  notes: string | null;
  payer: string;
  status: string | null;
  /** Why it is so. */
  info?: string | null;
  /**
   * Kept in each row, because payments and payouts have different sets of statuses within the same
   * column.
   */
  statuses: EStatusOptions;
  isReconciled: boolean;
  isWanted: boolean;
  actions: readonly Action[];
}

/** What is no payment itself. */
const plain = { payer: '', status: null, statuses: {}, isReconciled: false, isWanted: false, actions: [] };

/** What has settled an invoice, and what was taken off it. */
@Component({
  selector: 'transaction-view-payment-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ColumnTableComponent,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
  ],
  templateUrl: './transaction-view-payment-section.component.html',
  styleUrl: './transaction-view-payment-section.component.css',
})
export class TransactionViewPaymentSectionComponent {
  readonly item = input.required<Transaction>();
  /**
   * The parent owns this list; here it is read and asked for more.
   */
  readonly payments = input.required<RemoteList<Payment>>();

  private readonly discountModalService = inject(DiscountModalService);
  private readonly paymentActionService = inject(PaymentActionService);
  private readonly paymentService = inject(PaymentService);
  private readonly stripeConnectCustomerBankService = inject(StripeConnectCustomerBankService);
  private readonly transactionService = inject(TransactionService);
  private readonly transactionUserAgentService = inject(TransactionUserAgentService);

  /** A landlord tells nobody who else pays an invoice. */
  private readonly hiddenPayer = inject(UserService).isLandlordStack() ? $localize`Hidden contact` : $localize`Another payer`;
  /** The payment to which a link leads. */
  private readonly paymentId = routeParamSignal('paymentId');
  /**
   * The order is settled before `flatMap`, so the rows derived from a payment stay right below it
   * whatever their own dates are. Until there are items the empty array stands in, and the
   * discounts already show.
   */
  protected readonly rows = computed(() =>
    toPaymentRows(this.payments().items() ?? [], this.item().discounts).flatMap((row): ShownRow[] => {
      // The kind is part of the id, because a payment and a discount may have the same number:
      // `payment-7` and `discount-7` stay apart.
      const told = {
        id: `${row._type}-${row.item.id}`,
        date: row.item.date,
        amount: row.item.amount,
      };
      if (row._type === 'discount') return [{ ...told, ...this.tellDiscount(row.item) }];
      // One payment can become several rows: with two entries in `spent_on` and a payout it gives
      // four, namely itself, the two uses and the payout.
      const { id, payout_history: payout, spent_on } = row.item;
      return [
        { ...told, ...this.tellPayment(row.item) },
        ...spent_on.map((spent) => this.tellSpent(spent)),
        ...(payout ? [this.tellPayout(id, payout)] : []),
      ];
    }),
  );
  /**
   * Built once as a field. Its functions run for each row, so whatever may change has to come from
   * the row or be read from a signal inside them.
   */
  protected readonly table: RowTable<ShownRow> = {
    columns: [
      { title: $localize`Date`, key: 'payment-date', day: ({ date }) => date, card: 'line' },
      {
        title: $localize`Status`,
        key: 'status',
        width: '90px',
        status: ({ status }) => status,
        options: ({ statuses }) => statuses,
        isIcon: true,
        tooltip: ({ info }) => info,
        none: () => '',
      },
      {
        title: $localize`Description`,
        key: 'payment-description',
        width: '2fr',
        // A row without `to` gets null here, which leaves its title as text without a target.
        link: ({ title, to = null }) => ({ text: title, to }),
        note: ({ notes }) => notes,
        icon: ({ isReconciled }) =>
          isReconciled ? { icon: 'ri-checkbox-multiple-line', title: $localize`This payment is reconciled` } : null,
        card: 'title',
      },
      { title: $localize`Payer`, key: 'client-name', text: ({ payer }) => payer, none: () => '', card: 'note' },
      {
        title: $localize`Amount`,
        key: 'payment-amount',
        // Rows carry no currency. It is read from the invoice at the time of the call, and so
        // follows a replaced `item`.
        amount: ({ amount }) => ({ amount, currency: this.item().currency }),
        card: 'corner',
      },
    ],
    actions: ({ actions }) => actions,
    isWanted: ({ isWanted }) => isWanted,
    key: () => 'transaction-view-payment',
  };

  protected loadMore(): void {
    // One handler for two cases: after a failure the list is asked to try again, and only
    // otherwise for further payments.
    const payments = this.payments();
    if (payments.hasFailed()) payments.tryAgain();
    else payments.loadMore();
  }

  private tellPayment(payment: Payment) {
    const { id, client, client_id, debited_from, user, status, online, is_reconciled } = payment;
    // The manager pays the costs of a home with its own money.
    const known =
      !this.transactionService.isOfHome(this.item()) &&
      this.transactionUserAgentService.getPayer({ category: this.item().category, client, user }).name;
    // The payer is the known name if there is one. Without it, a `client_id` shows that somebody
    // paid who can't be named, which gives the hidden text, and no id leaves the cell empty.
    // `isWanted` compares as numbers because the route parameter is text: "15" matches payment 15,
    // and a missing parameter becomes NaN or 0, which equals no id above zero.
    return {
      title: this.paymentService.getTitle(payment, this.item()),
      to: debited_from && TransactionRoute.Details(debited_from.transaction_id),
      notes: this.paymentService.getNotes(payment),
      payer: known || (client_id ? this.hiddenPayer : ''),
      status,
      info: online?.status_info,
      statuses: paymentOnlineEStatus,
      isReconciled: is_reconciled,
      isWanted: Number(this.paymentId()) === Number(id),
      actions: this.paymentActionService.actionsFor(payment, this.item()),
    };
  }

  /** What held money has paid, or by which return it went back. */
  private tellSpent({ id, amount, date, is_return, name, transaction_id }: Payment['spent_on'][number]) {
    // The sign is turned because this money left the payment: 80 used for another invoice shows as
    // -80, and so does a return. The link hands on `paymentId`, so that the invoice it opens can
    // mark the matching payment. `plain` comes first in these objects, as later fields have to win
    // over its defaults.
    return {
      ...plain,
      id: `spent-${id}`,
      date,
      amount: -amount,
      title: is_return ? $localize`Returned` : $localize`Used for ${name}:account:`,
      to: { path: TransactionRoute.Details(transaction_id), queryParams: { paymentId: id } },
      notes: $localize`Invoice #${transaction_id}:number:`,
    };
  }

  /** Where the money of an online payment has gone from there. */
  private tellPayout(id: string, { amount, created_at, source, status }: PayoutHistory) {
    // The id is that of the payment, which is enough as a payment adds at most one payout row. The
    // amount keeps its sign, and a negative one changes the title. Without a `source` the bank
    // service isn't asked and there is no note.
    return {
      ...plain,
      id: `payout-${id}`,
      date: created_at,
      amount,
      title: amount < 0 ? $localize`Payout taken back` : $localize`Payout`,
      notes: source && this.stripeConnectCustomerBankService.getBankName(source, false),
      status,
      statuses: paymentPayoutEStatus,
    };
  }

  private tellDiscount(discount: TransactionDiscount) {
    // Brings no id, date or amount: the caller has put these in already from the fields that
    // payments and discounts share.
    return {
      ...plain,
      title: $localize`Discount`,
      notes: discount.details,
      actions: this.discountModalService.actionsFor(discount, this.item()),
    };
  }
}
