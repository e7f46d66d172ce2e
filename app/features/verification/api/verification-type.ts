/**
 * Tags a verification record with one of three kinds.
 */
export enum VerificationType {
  IdVerification = 'id_verification',
  Provetta = 'provetta',
  StripeVerification = 'stripe_verification',
}
