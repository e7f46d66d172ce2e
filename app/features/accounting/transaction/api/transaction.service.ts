import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { Transaction, TransactionMeta } from './transaction';
import { TransactionAccountSection } from './transaction-account';
import { TransactionCategory } from './transaction-terms';
import { TransactionHelper } from './transaction.helper';

/** As a plain request tells it. */
export interface PlainTransaction extends Pick<Transaction, 'category' | 'is_latefee' | 'is_latefee_onetime'> {
  account?: { name: string } | null;
  account_sub?: { name: string } | null;
}

interface OfHome extends Pick<Transaction, 'client'> {
  meta?: Pick<TransactionMeta, 'account_section'>;
}

/** Books are kept from the landlord's side. This reads them from that of whoever looks. */
@Injectable({ providedIn: 'root' })
export class TransactionService {
  private readonly userService = inject(UserService);

  getCategoryByUser(
    { category, user_id, user_payer_id }: Pick<Transaction, 'category' | 'user_payer_id'> & Partial<Pick<Transaction, 'user_id'>>,
    viewer = this.userService.user(),
  ): TransactionCategory {
    // Service pros keep those for jobs of their own.
    if (this.userService.isLandlordStack(viewer) || String(user_id) === String(viewer.id)) return category;
    if (category === TransactionCategory.Income) return TransactionCategory.Expense;
    if (category === TransactionCategory.Refund) return TransactionCategory.Income;
    const isPaidByOther = category === TransactionCategory.Expense && String(user_payer_id) !== String(viewer.id);
    return isPaidByOther ? TransactionCategory.Income : category;
  }

  /**
   * Owners read the books of their homes as the manager does: what others pay or get there is neither their debt nor their income. Only
   * contributions and distributions are between the two.
   */
  isOfHome({ client, meta }: OfHome): boolean {
    const viewer = this.userService.user();
    const isFee = meta?.account_section === TransactionAccountSection.ManagementFees;
    return this.userService.isOwner(viewer) && (isFee || String(client?.relation_id) !== String(viewer.id));
  }

  /** Whether tables show it as money that comes in. */
  isIncoming(transaction: Transaction): boolean {
    const category = this.isOfHome(transaction) ? transaction.category : this.getCategoryByUser(transaction);
    return category === TransactionCategory.Income;
  }

  /** Who stands on the other side of the books. */
  getClientByUser({ client, user, meta }: Pick<Transaction, 'client' | 'user' | 'meta'>, viewer = this.userService.user()) {
    if (this.userService.isLandlordStack(viewer)) {
      return meta?.is_management_fee && !client ? this.userService.masterOrSelf(viewer) : client;
    }
    const isOwn = String(user?.id) === String(viewer.id);
    return isOwn || (user?.meta?.is_system && this.userService.isAdmin(viewer)) ? client : user;
  }

  isAllowedPayOnline(transaction: Pick<Transaction, 'category' | 'user_payer_id' | 'status'>): boolean {
    return TransactionHelper.isAllowedPayOnline(this.getCategoryByUser(transaction), transaction.status);
  }

  getAccountName(transaction: Transaction): string {
    const isReturned = this.getCategoryByUser(transaction) === TransactionCategory.Refund;
    return getFixedName(transaction, isReturned) ?? transaction.account?.name ?? '';
  }

  getNotJsonApiAccountName(transaction: PlainTransaction): string {
    const isReturned = transaction.category === TransactionCategory.Refund;
    return getFixedName(transaction, isReturned) ?? transaction.account_sub?.name ?? transaction.account?.name ?? '';
  }
}

function getFixedName({ is_latefee, is_latefee_onetime }: Pick<Transaction, 'is_latefee' | 'is_latefee_onetime'>, isReturned: boolean) {
  if (is_latefee) return is_latefee_onetime ? $localize`One time late fee` : $localize`Daily late fee`;
  return isReturned ? $localize`Deposit return` : undefined;
}
