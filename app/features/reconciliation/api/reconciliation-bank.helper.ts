/*
 * Reads two shapes of bank account in one way: one that brings `customer_sources`, and one that
 * carries its own `source` and `bank`. Two type guards tell them apart, the getters choose by
 * these guards, and the status is derived from what the getters find. The first shape is tested
 * first throughout, so it wins if an item has both.
 */
import { FcaStatus } from '@app/features/payments/api/fca';
import type { StripeConnectAccountBank } from '@app/features/payments/api/stripe-connect-account-bank';
import { StripeConnectSourceService } from '@app/features/payments/api/stripe-connect-source.service';
import type { Reconciliation } from './reconciliation';
import type { ReconciliationBankAccount } from './reconciliation-bank-account';

/** A bank account with a report, or one that waits for it. */
export type ReconciliationListItem = Pick<StripeConnectAccountBank, 'customer_sources'> | Pick<Reconciliation, 'source' | 'bank'>;

/** Why a report can only be read. */
export enum ReconciliationBankAccountStatus {
  /** The account was removed at the payment provider. */
  Deactivated = 'deactivated',
  /** The bank tells nothing until it is connected again. */
  Disconnected = 'disconnected',
}

export class ReconciliationBankHelper {
  static isStripeConnectAccountBank(item: object): item is Pick<StripeConnectAccountBank, 'customer_sources'> {
    // An empty list fails the test, which is what lets the getters take element 0 without a check.
    return 'customer_sources' in item && !!(item.customer_sources as readonly unknown[]).length;
  }

  static isReconciliationListItemWithSource(item: object): item is Pick<Reconciliation, 'source' | 'bank'> {
    // Looks for the key, not for a value: `{ source: null }` passes, and `isDeactivated` depends
    // on that.
    return 'source' in item;
  }

  static getSource(item: ReconciliationListItem): Reconciliation['source'] {
    if (this.isStripeConnectAccountBank(item)) return item.customer_sources[0]!;
    if (this.isReconciliationListItemWithSource(item)) return item.source;
    // Reached by an item with neither shape, for example one whose `customer_sources` is empty and
    // that has no `source` key.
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

  static isDeactivated(item: ReconciliationListItem): boolean {
    // Deactivated means that the key is there but its value is empty. An item with filled
    // `customer_sources` never counts as such, and one of neither shape gives false instead of an
    // error.
    return !this.isStripeConnectAccountBank(item) && this.isReconciliationListItemWithSource(item) && !item.source;
  }

  /** A connection that nobody knows counts as ended. */
  static isDisconnected(item: ReconciliationListItem): boolean {
    return StripeConnectSourceService.getFcaAddonStatus(this.getSource(item)) !== FcaStatus.Active;
  }

  /** Nothing while all is well. */
  static getStatus(item: ReconciliationListItem): ReconciliationBankAccountStatus | null {
    // Has to come first: a deactivated item has no source whose connection could be looked up, and
    // it should be reported as removed rather than as disconnected.
    if (this.isDeactivated(item)) return ReconciliationBankAccountStatus.Deactivated;
    return this.isDisconnected(item) ? ReconciliationBankAccountStatus.Disconnected : null;
  }
}

/**
 * Returns the error instead of throwing it, so that the `throw` stands in the getters and the
 * compiler sees that they end there.
 */
const neither = () => new Error("Item does not match expected types with 'customer_sources' or 'source' properties");
