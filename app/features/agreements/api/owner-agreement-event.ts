export enum OwnerAgreementEvent {
  /** It was sent, signed, ended or taken back. */
  Changed = 'Modules\\Owners\\Events\\OwnerAgreementsChanged',
}
