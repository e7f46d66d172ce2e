/** Bank accounts were added, verified, chosen or deleted. */
export enum BankEvent {
  Changed = 'Modules\\Payments\\Events\\BankAccountsChanged',
}
