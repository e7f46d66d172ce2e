import { difference, percentage, sum } from '@app/core/model/money';
import type { ProductInvoiceRecord, ProductReference } from '@app/features/payments/api/payment-product';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { resource } from '../../core/feature';
import type { Row } from '../../core/store';
import { type Offer, soldProduct } from './products.part';

/** What the service asks for something that it sells itself. */
export interface ProductInvoiceRow extends Row {
  payerId: number;
  product: ProductReference;
  price: number;
  /** Both in percent. */
  tax: number;
  discount: number;
}

const netOf = ({ price, discount }: ProductInvoiceRow): number => difference(price, percentage(price, discount));
const taxOf = (invoice: ProductInvoiceRow): number => percentage(netOf(invoice), invoice.tax);
export const amountOfProduct = (invoice: ProductInvoiceRow): number => sum([netOf(invoice), taxOf(invoice)]);

export const productInvoices = resource<ProductInvoiceRow, ProductInvoiceRecord>({
  type: 'product_invoice',
  visible: ({ payerId }, { me }) => payerId === me.accountId,
  hidden: { payerId: true, product: true, price: true, tax: true, discount: true },
  attributes: {
    amount: amountOfProduct,
    tax_fee: (invoice) => taxOf(invoice) || null,
    gateway_discount: ({ price, discount }) => percentage(price, discount) || null,
  },
});

export function offerOf(call: Call, { key, item_id }: ProductReference): Offer {
  const sold = call.registry.of(soldProduct).find((product) => product.key === key);
  if (!sold) throw notFound('This is not for sale.');
  return sold.offer(call, item_id);
}

export const offered = (call: Call, invoiceId: number): Offer => offerOf(call, call.row(productInvoices, invoiceId).product);
