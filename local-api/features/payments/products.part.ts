import type { PaymentProduct } from '@app/features/payments/api/payment-product';
import type { Call } from '../../core/call';
import { part } from '../../core/feature';

/** By the landlord's invoice, or by the service for a price of its own. */
export type Offer =
  | { transaction_id: number }
  | {
      /** Before taxes, in US dollars. */
      price: number;
      /** In percent. */
      tax?: number;
      /** It stays set aside until the seller takes it, or lets go of it. */
      isHeld?: boolean;
      /** Once it is paid: with the provider's name for the payment. */
      deliver?: (payment: string) => void;
    };

/**
 * Whatever somebody can pay for with `checkoutProduct`. Each feature sells its own. It is asked before the money is set aside and again
 * before it is taken, and refuses what is not the payer's business, or paid already.
 */
export const soldProduct = part((key: PaymentProduct, offer: (call: Call, itemId: number) => Offer) => ({ key, offer }));
