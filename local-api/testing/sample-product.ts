// Labels of products are translated where they are declared.
import '@angular/localize/init';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { soldProduct } from '../features/payments/products.part';

/** For tests of the checkout: nothing is delivered. */
export const sampleProduct = soldProduct(PaymentProduct.Rentrange, () => ({ price: 24, tax: 8.25 }));
