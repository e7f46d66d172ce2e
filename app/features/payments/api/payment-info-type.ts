/** With which card somebody pays. */
export enum PaymentInfoType {
  Saved = 'saved',
  Enter = 'enter',
}
