import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { soldProduct } from './products.part';

/** For "/guideline", where the dialog can be tried. Nobody else sells it, and nothing is delivered. */
export const sampleProduct = soldProduct(PaymentProduct.Rentrange, () => ({ price: 24, tax: 8.25 }));
