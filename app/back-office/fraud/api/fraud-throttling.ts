import { VerificationStep } from '@app/features/verification/api/verification-step';

/** What is closed for a while to whoever fails at it too often. */
export enum FraudThrottling {
  Document = VerificationStep.Document,
  Address = VerificationStep.Address,
  IdNumber = VerificationStep.IdNumber,
  Phone = VerificationStep.Phone,
  Codes = 'codes',
  /** Staff alone have one. */
  SecretWord = 'secret_word',
}

export const fraudThrottlingI18n: Record<FraudThrottling, string> = {
  [FraudThrottling.Document]: $localize`ID document`,
  [FraudThrottling.Address]: $localize`Proof of address`,
  [FraudThrottling.IdNumber]: $localize`ID number`,
  [FraudThrottling.Phone]: $localize`Phone verification`,
  [FraudThrottling.Codes]: $localize`Wrong codes`,
  [FraudThrottling.SecretWord]: $localize`Wrong secret words`,
};
