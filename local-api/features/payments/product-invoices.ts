/*
 * Keeps the invoices for what the service sells itself, works out their amounts, and finds the
 * offer behind a product. The amounts are not stored but computed from price, discount and tax, so
 * a coupon changes them by changing the row. `offered` builds on `offerOf` and adds the coupon to
 * what happens on delivery.
 */
import { difference, percentage, sum } from '@app/core/model/money';
import type { ProductInvoiceRecord, ProductReference } from '@app/features/payments/api/payment-product';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { resource } from '../../core/feature';
import type { Row } from '../../core/store';
import { isUsed, spendCoupon } from './coupons';
import { type Offer, soldProduct } from './products.part';

/** What the service asks for something that it sells itself. */
export interface ProductInvoiceRow extends Row {
  payerId: number;
  product: ProductReference;
  price: number;
  /** Both in percent. */
  tax: number;
  discount: number;
  coupon?: string;
}

/**
 * The discount comes off before the tax is added: a price of 24 with 50 percent off is 12 net,
 * 8.25 percent of that is 0.99, and the amount is 12.99.
 */
const netOf = ({ price, discount }: ProductInvoiceRow): number => difference(price, percentage(price, discount));
const taxOf = (invoice: ProductInvoiceRow): number => percentage(netOf(invoice), invoice.tax);
export const amountOfProduct = (invoice: ProductInvoiceRow): number => sum([netOf(invoice), taxOf(invoice)]);

export const productInvoices = resource<ProductInvoiceRow, ProductInvoiceRecord>({
  type: 'product_invoice',
  visible: ({ payerId }, { me }) => payerId === me.accountId,
  hidden: { payerId: true, product: true, price: true, tax: true, discount: true, coupon: true },
  attributes: {
    amount: amountOfProduct,
    // A tax of zero is sent as null, and so is a discount of zero below.
    tax_fee: (invoice) => taxOf(invoice) || null,
    gateway_discount: ({ price, discount }) => percentage(price, discount) || null,
  },
});

export function offerOf(call: Call, { key, item_id }: ProductReference): Offer {
  const sold = call.registry.of(soldProduct).find((product) => product.key === key);
  if (!sold) throw notFound('This is not for sale.');
  return sold.offer(call, item_id);
}

export function offered(call: Call, invoiceId: number): Offer {
  const { coupon, product } = call.row(productInvoices, invoiceId);
  const offer = offerOf(call, product);
  if (!coupon || 'transaction_id' in offer) return offer;
  // In another tab.
  if (isUsed(call, coupon, product.key)) {
    throw invalid(
      {},
      'You have used this coupon for another payment meanwhile. No money was taken: please close this window and start again.',
    );
  }
  return {
    ...offer,
    // The coupon is spent only on delivery, so a checkout that is given up leaves it usable. The
    // seller's own delivery, if there is one, runs first.
    deliver: (payment) => {
      offer.deliver?.(payment);
      spendCoupon(call, coupon, product.key, payment);
    },
  };
}
