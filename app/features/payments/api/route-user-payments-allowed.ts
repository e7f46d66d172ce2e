import type { PaymentGateway } from './payment-gateway';

/** In a state's data, under any key: the gateway that must be allowed to the user. */
export class RouteUserPaymentsAllowed {
  constructor(readonly gateway: PaymentGateway) {}
}
