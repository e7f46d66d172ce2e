import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import type { PaymentProduct } from '@app/features/payments/api/payment-product';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import { paymentOf } from '../payment-provider/provider-payments';

/** What they take off, in percent. */
const COUPONS: Readonly<Record<string, number>> = { WELCOME20: 20, RENT15: 15, RENT80: 80 };

/** Each counts once for an account and a kind of product. */
interface UsedCoupon extends Row {
  readonly accountId: number;
  readonly code: string;
  readonly product: PaymentProduct;
  /** The provider's name for it. */
  readonly payment: string;
}

const usedCoupons = table<UsedCoupon>('used_coupon');

export function couponOf(call: Call, code: string, product: PaymentProduct): { id: string; percent_off: number; amount_off: null } {
  const id = code.trim().toUpperCase();
  const percent_off = Object.hasOwn(COUPONS, id) && COUPONS[id];
  if (!percent_off) throw invalid({ coupon: 'This coupon is not valid.' });
  if (isUsed(call, id, product)) throw invalid({ coupon: 'You have used this coupon already.' });
  return { id, percent_off, amount_off: null };
}

/** Money that was only set aside, and has been released, was no payment. */
export const isUsed = (call: Call, id: string, product: PaymentProduct): boolean =>
  call.store
    .by(usedCoupons, 'accountId', call.me.accountId)
    .some((used) => used.code === id && used.product === product && paymentOf(call, used.payment).status !== PaymentIntentStatus.Canceled);

export function spendCoupon(call: Call, code: string, product: PaymentProduct, payment: string): void {
  call.store.add(usedCoupons, { accountId: call.me.accountId, code, product, payment });
}
