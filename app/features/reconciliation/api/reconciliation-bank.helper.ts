import type { StripeConnectAccountBank } from '@app/features/payments/api/stripe-connect-account-bank';
import type { Reconciliation } from './reconciliation';
import type { ReconciliationBankAccount } from './reconciliation-bank-account';

/** A bank account with a report, or one that waits for it. */
export type ReconciliationListItem = Pick<StripeConnectAccountBank, 'customer_sources'> | Pick<Reconciliation, 'source' | 'bank'>;

export class ReconciliationBankHelper {
  static isStripeConnectAccountBank(item: object): item is Pick<StripeConnectAccountBank, 'customer_sources'> {
    return 'customer_sources' in item && !!(item.customer_sources as readonly unknown[]).length;
  }

  static isReconciliationListItemWithSource(item: object): item is Pick<Reconciliation, 'source' | 'bank'> {
    return 'source' in item;
  }

  static getSource(item: ReconciliationListItem): Reconciliation['source'] {
    if (this.isStripeConnectAccountBank(item)) return item.customer_sources[0]!;
    if (this.isReconciliationListItemWithSource(item)) return item.source;
    throw neither();
  }

  static getBank(item: ReconciliationListItem): Pick<ReconciliationBankAccount, 'bank_name' | 'name' | 'last4'> {
    if (this.isStripeConnectAccountBank(item)) {
      const { details, last4 } = item.customer_sources[0]!;
      return { bank_name: details.bank_name, name: details.account_name, last4 };
    }
    if (this.isReconciliationListItemWithSource(item)) return item.bank;
    throw neither();
  }

  /** The account was removed at the payment provider. */
  static isDeactivated(item: ReconciliationListItem): boolean {
    return !this.isStripeConnectAccountBank(item) && this.isReconciliationListItemWithSource(item) && !item.source;
  }
}

const neither = () => new Error("Item does not match expected types with 'customer_sources' or 'source' properties");
