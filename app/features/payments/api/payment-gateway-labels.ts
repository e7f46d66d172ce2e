/*
 * Holds what users read about gateways: a name for each, and a text with a colour for each status.
 * Both records cover their whole enum, so a new member needs an entry here before it compiles.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { PaymentGateway } from './payment-gateway';
import { PaymentGatewayStatus } from './payment-gateway-status';

/** Names, the same in every language. */
export const paymentGatewayI18n: Record<PaymentGateway, string> = {
  [PaymentGateway.Stripe]: 'Stripe',
  [PaymentGateway.StripeProduct]: 'Stripe Product',
  [PaymentGateway.StripeConnect]: 'Stripe Connect',
};

/**
 * Grey-style `inactive` marks gateways not in use, `danger` those that were switched off.
 */
export const paymentGatewayEStatus: Record<PaymentGatewayStatus, EStatusOption> = {
  [PaymentGatewayStatus.Active]: { text: $localize`Active`, color: 'primary' },
  [PaymentGatewayStatus.NotActive]: { text: $localize`Not active`, color: 'inactive' },
  [PaymentGatewayStatus.NotAllowed]: { text: $localize`Not allowed`, color: 'inactive' },
  [PaymentGatewayStatus.Deactivated]: { text: $localize`Deactivated`, color: 'danger' },
  [PaymentGatewayStatus.Disable]: { text: $localize`Disabled`, color: 'danger' },
};
