/** Of a document that was sent to somebody. */
export enum SignatureStatus {
  Pending = 'pending',
  Signed = 'signed',
}
