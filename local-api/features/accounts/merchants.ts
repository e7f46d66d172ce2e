import type { GatewayPayments, UserPayments } from '@app/core/user/user';
import { type FeeSettings, FeeType } from '@app/features/payments/api/payment-fee';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import { StripeConnectAccountStatus, isActiveAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import { table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';

/** By which an account takes payments online. */
export interface MerchantRow extends Row {
  userId: number;
  gateway: PaymentGateway;
  status: PaymentGatewayStatus | StripeConnectAccountStatus;
  currencies: readonly string[];
  fees: FeeSettings;
}

export const merchants = table<MerchantRow>('merchant_account');

const fee = (percent: number, fixed: number) => [
  { type: FeeType.Percent, size: percent },
  { type: FeeType.Fixed, size: fixed },
];

/** Until the account says otherwise. */
export const usualFees: FeeSettings = {
  card_fee: fee(2.9, 0.3),
  debit_card_fee: fee(1.9, 0.3),
  bank_account_fee: [],
  charge_responsible: 'payer',
  ach_responsible: 'payer',
};

export const isTaking = ({ status }: MerchantRow): boolean => status === PaymentGatewayStatus.Active || isActiveAccountStatus(status);

/** Whoever takes none may pay all the same. */
const notConnected = {
  gateway: PaymentGateway.StripeConnect,
  enabled: false,
  is_allowed: true,
  is_active: false,
  allow_pay_application: false,
  status: PaymentGatewayStatus.NotActive,
  currencies: ['USD', 'CAD', 'GBP'],
};

const entryOf = (row: MerchantRow) => ({
  gateway: row.gateway,
  enabled: row.status !== StripeConnectAccountStatus.Unverified,
  is_allowed: true,
  is_active: isTaking(row),
  allow_pay_application: isTaking(row),
  status: row.status,
  currencies: [...row.currencies],
});

/** As the account itself knows it. */
export function paymentsOf(userId: number, store: Rows): UserPayments & { is_enabled: boolean } {
  const entries = store.by(merchants, 'userId', userId).map((row) => [row.gateway, entryOf(row)] as const);
  return {
    is_enabled: entries.some(([, { is_active }]) => is_active),
    gateway: { [PaymentGateway.StripeConnect]: notConnected, ...Object.fromEntries(entries) },
  };
}

/** As those do who do business with it. */
export function toldPaymentsOf(userId: number, store: Rows): UserPayments {
  const { gateway = {} } = paymentsOf(userId, store);
  const told = Object.entries(gateway).map(([key, entry]) => {
    const { is_allowed, is_active, currencies } = entry as GatewayPayments;
    return [key, { gateway: key, is_allowed, is_active, currencies }];
  });
  return { gateway: Object.fromEntries(told) };
}
