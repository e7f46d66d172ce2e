/**
 * Names the states of a gateway, as a payments record spells them.
 */
export enum PaymentGatewayStatus {
  Active = 'active',
  NotActive = 'not_active',
  Deactivated = 'deactivated',
  Disable = 'disable',
  NotAllowed = 'not_allowed',
}
