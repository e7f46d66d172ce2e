export enum PaymentGateway {
  /** The account's own merchant account. */
  Stripe = 'stripe',
  /** Through this one, users pay the service itself. */
  StripeProduct = 'stripe_product',
  /** The account that the service opens for the user with the provider. */
  StripeConnect = 'stripe_connect',
}
