import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { CountryHelper } from '@app/core/model/country.helper';
import { FraudStatus } from '@app/core/user/fraud-status';
import type { GatewayPayments, UserPayments } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import type { FasterPayment } from '@app/features/payments/api/faster-payment.helper';
import { FasterPaymentCode, FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { type FeeSettings, FeeType } from '@app/features/payments/api/payment-fee';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import { StripeConnectAccountStatus, isActiveAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import type { StripeMerchant } from '@app/features/payments/api/stripe-merchant';
import { table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { isResting, userTable } from '../../core/user';
import { hasFeature } from './feature-flags';
import { twoSteps } from './two-step';
import type { Account } from './users';

/** By which an account takes payments online. */
export interface MerchantRow extends Row {
  userId: number;
  gateway: PaymentGateway;
  status: PaymentGatewayStatus | StripeConnectAccountStatus;
  currencies: readonly string[];
  fees: FeeSettings;
  /** Whether bank payments are paid out before they have arrived. */
  faster?: FasterPaymentStatus;
  /** When they were asked for. */
  faster_at?: string;
  /** Of an account of the landlord's own: who bears the fees stands with them. */
  config?: Omit<StripeMerchant['config'], 'fee_payer'>;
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

export const merchantOf = (userId: number, gateway: PaymentGateway, store: Rows): MerchantRow | undefined =>
  store.by(merchants, 'userId', userId).find((row) => row.gateway === gateway);

export const hasFasterPayments = (userId: number, store: Rows): boolean =>
  merchantOf(userId, PaymentGateway.StripeConnect, store)?.faster === FasterPaymentStatus.Enabled;

/** Gets bank payments before they have arrived. What staff take for fraud has to arrive first. */
export const isFaster = (userId: number, store: Rows): boolean =>
  hasFasterPayments(userId, store) && (store.find(userTable, userId) as Account).fraud_status !== FraudStatus.Fraud;

/** Staff can switch the service's way off. Nothing begins then, and what is on its way arrives. */
export const isSwitchedOff = ({ userId, gateway }: Pick<MerchantRow, 'gateway' | 'userId'>, store: Rows): boolean =>
  gateway === PaymentGateway.StripeConnect && !hasFeature(store, userId, FeatureFlagKey.StripeConnect);

/** Some are paid by an account of their own at the provider, as are all outside the USA: the service's needs an American bank. */
export function isPaidByService(userId: number, store: Rows): boolean {
  const connected = merchantOf(userId, PaymentGateway.StripeConnect, store);
  if (connected) return connected.status !== PaymentGatewayStatus.NotAllowed;
  const { country, role } = store.find(userTable, userId)!;
  // Tenants pay by it, wherever they live.
  if (role === UserRole.Tenant) return true;
  return CountryHelper.isUSA(country) && !merchantOf(userId, PaymentGateway.Stripe, store);
}

/** Somebody who can't be paid has nowhere to get money to. */
export const isPaidOnline = (userId: number, store: Rows): boolean =>
  store.by(merchants, 'userId', userId).some((row) => isTaking(row) && !isSwitchedOff(row, store));

/** Whoever takes none may pay all the same. */
const notSetUp = (gateway: PaymentGateway, is_allowed: boolean) => ({
  gateway,
  enabled: false,
  is_allowed,
  is_active: false,
  allow_pay_application: false,
  status: PaymentGatewayStatus.NotActive,
  currencies: ['USD', 'CAD', 'GBP'],
});

function entryOf(row: MerchantRow, store: Rows) {
  const isOn = !isSwitchedOff(row, store);
  const is_active = isOn && isTaking(row);
  return {
    gateway: row.gateway,
    enabled: ![StripeConnectAccountStatus.Unverified, PaymentGatewayStatus.NotAllowed].includes(row.status),
    is_allowed: isOn && row.status !== PaymentGatewayStatus.NotAllowed,
    is_active,
    allow_pay_application: is_active,
    status: row.status,
    currencies: [...row.currencies],
    ...(row.faster && { ndp_settings: fasterPaymentOf(row.userId, row.gateway, store) }),
  };
}

/** As the account itself knows it. */
export function paymentsOf(userId: number, store: Rows): UserPayments & { is_enabled: boolean } {
  const entries = store.by(merchants, 'userId', userId).map((row) => [row.gateway, entryOf(row, store)] as const);
  const open = isPaidByService(userId, store) ? PaymentGateway.StripeConnect : PaymentGateway.Stripe;
  // Whether tenants can pay is up to whoever they pay.
  const isAllowed = store.find(userTable, userId)!.role === UserRole.Tenant || !isSwitchedOff({ userId, gateway: open }, store);
  return {
    is_enabled: entries.some(([, { is_active }]) => is_active),
    gateway: { [open]: notSetUp(open, isAllowed), ...Object.fromEntries(entries) },
  };
}

/** Where somebody stands with faster payments, and what is in the way. */
export function fasterPaymentOf(userId: number, gateway: PaymentGateway, store: Rows): FasterPayment {
  const row = merchantOf(userId, gateway, store);
  const { is_suspended, fraud_status } = store.find(userTable, userId) as Account;
  const status = row?.faster ?? FasterPaymentStatus.Disabled;
  const policy =
    (is_suspended && FasterPaymentCode.UserSuspended) ||
    (gateway !== PaymentGateway.StripeConnect && FasterPaymentCode.NotImplemented) ||
    (!(row && isTaking(row)) && FasterPaymentCode.NoActivePayments) ||
    null;
  const code =
    policy ??
    ((fraud_status !== FraudStatus.Safe && FasterPaymentCode.UserNotSafe) ||
      (!store.by(twoSteps, 'userId', userId).length && FasterPaymentCode.UserWithout2fa) ||
      null);
  return {
    status,
    meta: { rules: { enable: { allowed: status === FasterPaymentStatus.Pending && !code, code }, request: { code: policy } } },
  };
}

/** As those do who do business with it, and can't while it rests. */
export function toldPaymentsOf(userId: number, store: Rows): UserPayments {
  const { gateway = {} } = paymentsOf(userId, store);
  const told = Object.entries(gateway).map(([key, entry]) => {
    const { is_allowed, is_active, currencies } = entry as GatewayPayments;
    return [key, { gateway: key, is_allowed, is_active: is_active && !isResting(userId, store), currencies }];
  });
  return { gateway: Object.fromEntries(told) };
}
