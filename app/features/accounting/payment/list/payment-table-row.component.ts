import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import { StripeConnectBankNamePipe } from '@app/features/payments/api/stripe-connect-customer-bank.service';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import {
  TableAmountTitleDirective,
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableSubtitleDirective,
  TableTitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { Payment } from '../../transaction/api/payment';
import { PaymentActionService } from '../../transaction/payments/payment-action.service';
import { PaymentService } from '../../transaction/payments/payment.service';
import { TransactionAccountNamePipe, TransactionTableDatePipe } from '../../transaction/shared/transaction.pipes';

/** A payment, with what it was for: `<tr paymentTableRow [item]="payment" [tableRowLink]="…">`. */
@Component({
  selector: 'tr[paymentTableRow]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    CurrencyFormatPipe,
    EStatusComponent,
    PropertyNamePipe,
    StripeConnectBankNamePipe,
    TableAmountTitleDirective,
    TableCellAlignDirective,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableSubtitleDirective,
    TableTitleDirective,
    TransactionAccountNamePipe,
    TransactionTableDatePipe,
  ],
  templateUrl: './payment-table-row.component.html',
  styleUrl: './payment-table-row.component.css',
})
export class PaymentTableRowComponent {
  readonly item = input.required<Payment>();

  private readonly paymentActionService = inject(PaymentActionService);
  private readonly paymentService = inject(PaymentService);
  protected readonly title = computed(() => this.paymentService.getTitle(this.item(), this.item().transaction));
  protected readonly notes = computed(() => this.paymentService.getNotes(this.item()));
  protected readonly isIncome = computed(() => this.paymentService.isIncomePayment(this.item()));
  protected readonly payouts = paymentPayoutEStatus;
  protected readonly isWithoutPayout = computed(() => this.paymentService.isShowPayoutHistoryIcon(this.item()));
  protected readonly actions = computed(() => this.paymentActionService.actionsFor(this.item(), this.item().transaction));
}
