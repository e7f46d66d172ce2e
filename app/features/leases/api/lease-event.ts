export enum LeaseEvent {
  /** Some were sent, signed or taken back. */
  AgreementsChanged = 'Modules\\Leases\\Events\\AgreementsChanged',
}
