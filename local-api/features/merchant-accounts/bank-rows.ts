import type { StripeConnectBankAccountType } from '@app/features/payments/api/stripe-connect-account-bank';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { customerSources } from '../payments/customer-sources';

/** A bank to which the money of an account is paid out. With the same bank its owner pays others. */
export interface AccountBankRow extends Row {
  accountId: number;
  /** The provider's. */
  source_id: string;
  gateway_account_id: string;
  account_type: StripeConnectBankAccountType;
  customer_source_id: number;
  account_holder_name: string;
  currency: string;
  created_at: string;
}

export const accountBanks = table<AccountBankRow>('user_payment_source');

export const banksOf = (account: string, store: Rows): readonly AccountBankRow[] => store.by(accountBanks, 'gateway_account_id', account);

/** Nothing is paid out to a bank before it is known whose it is. */
export const isBankVerified = ({ customer_source_id }: AccountBankRow, store: Rows): boolean =>
  store.find(customerSources, customer_source_id)?.setup.status === PaymentIntentStatus.Succeeded;
