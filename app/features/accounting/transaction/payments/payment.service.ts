import { Injectable, inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import type { Payment } from '../api/payment';
import type { Transaction } from '../api/transaction';
import { TransactionCategory } from '../api/transaction-terms';
import { TransactionService } from '../api/transaction.service';

type Shown = Pick<Payment, 'is_refund' | 'payout_history'> & { transaction: Pick<Transaction, 'category' | 'user_payer_id'> };

/** What depends on the side from which somebody looks at a payment. */
@Injectable({ providedIn: 'root' })
export class PaymentService {
  private readonly transactionService = inject(TransactionService);

  /** A landlord may take more from a tenant than an invoice asks. */
  isAllowedToMakeOverPayment(transaction: Pick<Transaction, 'category' | 'user_payer_id'> & { client: { role: UserClientRole } | null }) {
    const isIncome = this.transactionService.getCategoryByUser(transaction) === TransactionCategory.Income;
    return isIncome && transaction.client?.role === UserClientRole.Tenant;
  }

  isIncomePayment({ transaction, is_refund }: Shown): boolean {
    return !is_refund && this.isIncoming(transaction);
  }

  isShowPayoutHistoryIcon({ transaction, is_refund, payout_history }: Shown): boolean {
    return !is_refund && (payout_history !== undefined || this.isIncoming(transaction));
  }

  private isIncoming(transaction: Shown['transaction']): boolean {
    return [TransactionCategory.Income, TransactionCategory.Credits].includes(this.transactionService.getCategoryByUser(transaction));
  }
}
