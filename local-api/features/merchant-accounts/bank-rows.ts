import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { StripeConnectBankAccountType } from '@app/features/payments/api/stripe-connect-account-bank';
import { goesWith, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { methodOf, publishableKey } from '../payment-provider/provider';
import { type BankSourceRow, customerSources } from '../payments/customer-sources';
import { userTable } from '../../core/user';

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

export const bankOfSource = goesWith(customerSources, accountBanks, 'customer_source_id');

export const banksOf = (account: string, store: Rows): readonly AccountBankRow[] => store.by(accountBanks, 'gateway_account_id', account);

/** As its owner pays with it. */
export const sourceOfBank = ({ customer_source_id }: AccountBankRow, store: Rows): BankSourceRow =>
  store.find(customerSources, customer_source_id) as BankSourceRow;

export const UNVERIFIED = 'This bank account has not been verified yet.';

/** Nothing is paid out to a bank before it is known whose it is. */
export const isBankVerified = (bank: AccountBankRow, store: Rows): boolean =>
  sourceOfBank(bank, store).setup.status === PaymentIntentStatus.Succeeded && !wantsProof(bank, store);

export function wantsProof(bank: AccountBankRow, store: Rows): boolean {
  const { organization } = store.find(userTable, bank.accountId)!;
  return !!methodOf({ store }, publishableKey(organization), sourceOfBank(bank, store).method).wants_proof;
}

export const mainBankOf = (account: string, store: Rows): AccountBankRow | undefined =>
  banksOf(account, store).find(({ account_type }) => account_type === StripeConnectBankAccountType.Main);
