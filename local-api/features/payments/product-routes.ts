/*
 * Opens checkouts for products and takes coupons for them. A product that stands for a landlord's
 * invoice goes through the usual checkout; for others `open` adds a product invoice and a draft
 * checkout that points to it by `invoice_id`. The coupon route later follows that link back from
 * the invoice.
 */
import { type Checkout, CheckoutStatus } from '@app/features/payments/api/checkout';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentProduct, type ProductReference } from '@app/features/payments/api/payment-product';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, number, record, text } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import { newToken } from '../payment-provider/provider';
import { checkouts } from './checkout-rows';
import { checkoutFor, release, tellCheckout } from './checkouts';
import { couponOf } from './coupons';
import { offerOf, productInvoices } from './product-invoices';

function open(call: Call, product: ProductReference): Checkout {
  const offer = offerOf(call, product);
  if ('transaction_id' in offer) return tellCheckout(call, checkoutFor(call, offer.transaction_id));
  const { accountId: payerId } = call.me;
  const { price, tax = 0 } = offer;
  // The price and the tax are copied, so the invoice keeps them even if the offer changes. An
  // offer without a tax gets 0.
  const invoice = call.store.add(productInvoices, { payerId, product, price, tax, discount: 0 });
  // No landlord takes part, so the payer also stands in as the receiver.
  const checkout = { token: newToken('checkout'), payerId, receiverId: payerId, currency: 'USD', items: [], invoice_id: invoice.id };
  const state = { gateway: PaymentGateway.StripeProduct, status: CheckoutStatus.Draft, payment: null };
  return tellCheckout(call, call.store.add(checkouts, { ...checkout, ...state }));
}

export const productRoutes = routes((api) => {
  const access = { section: 'accounting', action: 'edit', isPersonal: 'money' } as const;
  api.post('/transactions/checkout', access, (call) => {
    const reference = record({ key: choice(Object.values(PaymentProduct)), item_id: number(1, Infinity) });
    return open(call, call.body({ product: reference }).product);
  });

  /** What was set aside before is too much then. */
  api.post('/payments/stripe_product/invoices/:id/coupon', access, (call) => {
    const invoice = call.row(productInvoices);
    const { coupon } = sentAttributes(call, productInvoices, { coupon: text(50) });
    const { id, percent_off: discount } = couponOf(call, coupon, invoice.product.key);
    // `open` adds the invoice and its checkout together, so there is one to find.
    const checkout = call.store.by(checkouts, 'invoice_id', invoice.id)[0]!;
    // Checked before anything is written, as a discount now would change the amount of an invoice
    // that is already paid.
    if (checkout.status === CheckoutStatus.Captured) throw invalid({ coupon: 'This was paid already.' });
    release(call, checkout);
    // Both fields are overwritten, so a second coupon replaces the first and does not add to it.
    return itemDocument(call, productInvoices, call.store.change(productInvoices, invoice.id, { discount, coupon: id }));
  });
});
