/*
 * Judges a payment from the side of the current user, and builds its title and notes. Whether
 * money comes in is decided by the category that TransactionService gives for the user, not by the
 * stored one, so the same transaction can be income for one viewer and not for another. The
 * service keeps no state of its own.
 */
import { Injectable, inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import type { Payment } from '../api/payment';
import { paymentMethodI18n } from '../api/payment-method-labels';
import type { Transaction } from '../api/transaction';
import { TransactionCategory } from '../api/transaction-terms';
import { TransactionService } from '../api/transaction.service';

/**
 * Just the fields that the two checks read, so callers need no complete payment.
 */
type Shown = Pick<Payment, 'is_refund' | 'payout_history'> & { transaction: Pick<Transaction, 'category' | 'user_payer_id'> };

/** What depends on the side from which somebody looks at a payment. */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly currencyService = inject(CurrencyService);
  private readonly transactionService = inject(TransactionService);

  /** A landlord may take more from a tenant than an invoice asks. */
  isAllowedToMakeOverPayment(transaction: Pick<Transaction, 'category' | 'user_payer_id'> & { client: { role: UserClientRole } | null }) {
    const isIncome = this.transactionService.getCategoryByUser(transaction) === TransactionCategory.Income;
    // Credits don't qualify here, though isIncoming counts them; a transaction without a client
    // doesn't either.
    return isIncome && transaction.client?.role === UserClientRole.Tenant;
  }

  isIncomePayment({ transaction, is_refund }: Shown): boolean {
    return !is_refund && this.isIncoming(transaction);
  }

  /**
   * Null counts as a history and undefined does not: an expense with null shows the icon, one with
   * undefined doesn't. A refund shows none in either case.
   */
  isShowPayoutHistoryIcon({ transaction, is_refund, payout_history }: Shown): boolean {
    return !is_refund && (payout_history !== undefined || this.isIncoming(transaction));
  }

  /** How it was paid, or where its money was held before. */
  getTitle({ debited_from, is_refund, method }: Payment, { category }: Pick<Transaction, 'category'>): string {
    // The account that held the money takes precedence over the method, except in a transaction of
    // the category Refund.
    if (debited_from && category !== TransactionCategory.Refund) return $localize`From ${debited_from.name}:account:`;
    return method ? paymentMethodI18n[method] : is_refund ? $localize`Refund` : $localize`Payment`;
  }

  /** Number, reason, and what of it is no longer there. */
  getNotes({ currency, details, method_details, refund_reason, refunded }: Payment): string {
    // Stays falsy when nothing was refunded, and the refund reason is then left out too.
    const returned = refunded && $localize`${this.currencyService.getAmount(refunded, currency)}:amount: refunded`;
    // Empty parts are dropped before joining, so no stray commas appear. Number 1042, no details
    // and a refund with the reason "Damage" give "1042, " followed by the amount and "refunded:
    // Damage".
    return [method_details, details, returned && [returned, refund_reason].filter(Boolean).join(': ')].filter(Boolean).join(', ');
  }

  private isIncoming(transaction: Shown['transaction']): boolean {
    return [TransactionCategory.Income, TransactionCategory.Credits].includes(this.transactionService.getCategoryByUser(transaction));
  }
}
