import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import type { PayoutHistory } from '@app/features/payments/api/payment-payout-status';
import { StripeConnectCustomerBankService } from '@app/features/payments/api/stripe-connect-customer-bank.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { AutoscrollDirective } from '@app/ui/forms/guard/autoscroll.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { TableCellAlignDirective } from '@app/ui/lists/table/table-pieces';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { RemoteList } from '@app/ui/patterns/picker/remote-list';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DiscountModalService } from '../actions/discount-modal.service';
import type { Payment } from '../api/payment';
import type { Transaction, TransactionDiscount } from '../api/transaction';
import { TransactionUserAgentService } from '../api/transaction-user-agent.service';
import { PaymentActionService } from '../payments/payment-action.service';
import { PaymentService } from '../payments/payment.service';
import { toPaymentRows } from './payment-rows';

interface ShownRow {
  key: string;
  date: string;
  amount: string;
  title: string;
  notes: string | null;
  payer: string;
  status: string | null;
  /** Why it is so. */
  info?: string | null;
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
    ActionMenuComponent,
    AutoscrollDirective,
    BtnDefaultDirective,
    EStatusComponent,
    MenuBtnIconDirective,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    TableCellAlignDirective,
    TableComponent,
    TooltipDirective,
  ],
  templateUrl: './transaction-view-payment-section.component.html',
  styleUrl: './transaction-view-payment-section.component.css',
})
export class TransactionViewPaymentSectionComponent {
  readonly item = input.required<Transaction>();
  readonly payments = input.required<RemoteList<Payment>>();

  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly discountModalService = inject(DiscountModalService);
  private readonly paymentActionService = inject(PaymentActionService);
  private readonly paymentService = inject(PaymentService);
  private readonly stripeConnectCustomerBankService = inject(StripeConnectCustomerBankService);
  private readonly transactionUserAgentService = inject(TransactionUserAgentService);

  /** A landlord tells nobody who else pays an invoice. */
  private readonly hiddenPayer = inject(UserService).isLandlordStack() ? $localize`Hidden contact` : $localize`Another payer`;
  /** The payment to which a link leads. */
  private readonly paymentId = routeParamSignal('paymentId');
  protected readonly rows = computed(() =>
    toPaymentRows(this.payments().items() ?? [], this.item().discounts).flatMap((row): ShownRow[] => {
      const told = {
        key: `${row._type}-${row.item.id}`,
        date: this.dateFormatService.format(row.item.date, 'date'),
        amount: this.show(row.item.amount),
      };
      if (row._type === 'discount') return [{ ...told, ...this.tellDiscount(row.item) }];
      const { id, payout_history: payout } = row.item;
      return [{ ...told, ...this.tellPayment(row.item) }, ...(payout ? [this.tellPayout(id, payout)] : [])];
    }),
  );

  protected loadMore(): void {
    const payments = this.payments();
    if (payments.hasFailed()) payments.tryAgain();
    else payments.loadMore();
  }

  private tellPayment(payment: Payment) {
    const { id, client, client_id, user, status, online, is_reconciled } = payment;
    return {
      title: this.paymentService.getTitle(payment, this.item()),
      notes: this.paymentService.getNotes(payment),
      payer:
        this.transactionUserAgentService.getPayer({ category: this.item().category, client, user }).name ||
        (client_id ? this.hiddenPayer : ''),
      status,
      info: online?.status_info,
      statuses: paymentOnlineEStatus,
      isReconciled: is_reconciled,
      isWanted: Number(this.paymentId()) === Number(id),
      actions: this.paymentActionService.actionsFor(payment, this.item()),
    };
  }

  /** Where the money of an online payment has gone from there. */
  private tellPayout(id: string, { amount, created_at, source, status }: PayoutHistory) {
    return {
      ...plain,
      key: `payout-${id}`,
      date: this.dateFormatService.format(created_at, 'date'),
      amount: this.show(amount),
      title: $localize`Payout`,
      notes: source && this.stripeConnectCustomerBankService.getBankName(source, false),
      status,
      statuses: paymentPayoutEStatus,
    };
  }

  private tellDiscount(discount: TransactionDiscount) {
    return {
      ...plain,
      title: $localize`Discount`,
      notes: discount.details,
      actions: this.discountModalService.actionsFor(discount, this.item()),
    };
  }

  private show(amount: number): string {
    return this.currencyService.getAmount(amount, this.item().currency);
  }
}
