export enum StripeConnectAccountEvent {
  Changed = 'Modules\\Payments\\Events\\StripeConnectAccountChanged',
}

export interface ChangedAccount {
  /** The `gateway_account_id` of the account. */
  id: string;
  updated_at: string;
}
