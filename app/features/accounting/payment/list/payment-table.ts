import { inject } from '@angular/core';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { paymentStatusI18n } from '@app/features/payments/api/payment-labels';
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { StripeConnectCustomerBankService } from '@app/features/payments/api/stripe-connect-customer-bank.service';
import type { RowTable } from '@app/ui/patterns/table/column';
import { type Payment, PaymentSort } from '../../transaction/api/payment';
import { TransactionRoute } from '../../transaction/api/transaction-route';
import { TransactionCategory } from '../../transaction/api/transaction-terms';
import { TransactionService } from '../../transaction/api/transaction.service';
import { PaymentActionService } from '../../transaction/payments/payment-action.service';
import { PaymentService } from '../../transaction/payments/payment.service';
import { homeOf } from '../../transaction/shared/transaction-table';

/** A service pro has given back some of it. */
const isReturnedBy = ({ is_refund, transaction }: Payment): boolean => is_refund && transaction.category === TransactionCategory.Expense;

const { PartialRefunded, Refunded, Success } = PaymentStatus;

/** What was refunded since is a payment of its own. */
const hasArrived = ({ status }: Payment): boolean => [Success, PartialRefunded, Refunded].includes(status);

/** Payments with what they were for, for the field of a component. */
export function paymentTable(): RowTable<Payment> {
  const actionService = inject(PaymentActionService);
  const bankService = inject(StripeConnectCustomerBankService);
  const service = inject(PaymentService);
  const transactionService = inject(TransactionService);
  return {
    columns: [
      {
        title: $localize`Method`,
        key: 'payment-method',
        text: (payment) => service.getTitle(payment, payment.transaction),
        note: (payment) => service.getNotes(payment),
        card: 'line',
      },
      { title: $localize`Date`, key: 'payment-date', day: ({ date }) => date, sort: PaymentSort.Date },
      {
        title: $localize`Category`,
        key: 'category',
        width: '2fr',
        text: ({ is_refund, transaction }) => {
          const name = transactionService.getAccountName(transaction);
          return is_refund ? $localize`Refund: ${name}:category:` : name;
        },
        below: { title: $localize`Property`, key: 'property', text: ({ transaction }) => homeOf(transaction) },
        card: 'title',
      },
      {
        title: $localize`Contact`,
        key: 'client-name',
        width: '1.5fr',
        person: ({ client, transaction }) => client ?? transaction.client,
        none: ({ online, transaction }) => {
          if (transaction.client_id !== null) return $localize`Hidden contact`;
          return online?.gateway === PaymentGateway.StripeProduct ? window.company.title : transaction.details;
        },
        card: 'note',
      },
      {
        title: $localize`Amount`,
        key: 'amount',
        amount: (payment) => payment,
        tone: (payment) => (hasArrived(payment) && (service.isIncomePayment(payment) || isReturnedBy(payment)) ? 'good' : null),
        note: (payment) => {
          if (!hasArrived(payment)) return paymentStatusI18n[payment.status];
          return payment.transaction.void_reason === null ? null : $localize`Void invoice`;
        },
        sort: PaymentSort.Amount,
        card: 'corner',
      },
      {
        title: $localize`Payout`,
        key: 'payout',
        status: ({ payout_history }) => payout_history?.status,
        options: paymentPayoutEStatus,
        none: (payment) => (service.isShowPayoutHistoryIcon(payment) ? '—' : ''),
        note: ({ payout_history }) => {
          const bank = payout_history?.source && bankService.getBankName(payout_history.source);
          return bank && payout_history.amount < 0 ? $localize`Taken back from ${bank}:bank:` : bank;
        },
        card: 'line',
      },
    ],
    link: ({ id, transaction_id }) => ({ path: TransactionRoute.Details(transaction_id), queryParams: { paymentId: id } }),
    actions: (payment) => actionService.actionsFor(payment, payment.transaction),
  };
}
