import { Country } from '@app/core/model/country';
import type { PaymentGateway } from './payment-gateway';
import type { PaymentGatewayStatus } from './payment-gateway-status';

/** An account of the landlord's own at the payment provider, by which cards are charged. */
export interface StripeMerchant {
  gateway: PaymentGateway.Stripe;
  enabled: boolean;
  status: PaymentGatewayStatus;
  config: {
    country: string;
    /** The publishable key. */
    pk: string;
    /** The secret one leaves the API host masked. */
    sk: string;
    /** Whoever pays bears the fees. */
    fee_payer: boolean;
  };
}

/** Where it can be opened, and what it takes there. */
export const merchantCurrencies: Readonly<Record<string, string | undefined>> = {
  [Country.USA]: 'USD',
  [Country.Canada]: 'CAD',
  [Country.UnitedKingdom]: 'GBP',
};
