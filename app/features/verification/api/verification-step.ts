/** What proves somebody's identity. The wizard's categories have the same names. */
export enum VerificationStep {
  Address = 'address',
  CreditCard = 'credit_card',
  Document = 'document',
  IdNumber = 'id_number',
  Phone = 'phone',
}

/** Done in the window of the payment provider, which sees the papers. */
export type SessionStep = VerificationStep.Address | VerificationStep.Document | VerificationStep.IdNumber;

/** Those of an identity check. */
export type IdentityStep = Exclude<VerificationStep, VerificationStep.CreditCard>;

export enum VerificationStripeStatus {
  RequiresInput = 'requires_input',
  Processing = 'processing',
  Verified = 'verified',
  Canceled = 'canceled',
  Abandoned = 'abandoned',
}

/** As the payment provider calls what went wrong. */
export enum VerificationSessionError {
  ConsentDeclined = 'consent_declined',
  CountryNotSupported = 'country_not_supported',
  DeviceNotSupported = 'device_not_supported',
  PhoneOtpDeclined = 'phone_otp_declined',
  SessionCancelled = 'session_cancelled',
  DataUnmatched = 'data_unmatched',
}

export interface VerificationStepData {
  /** The user has done it. */
  is_ready: boolean;
  /** It counts: the identity is verified. */
  is_verified: boolean;
  /** All attempts are used up. */
  is_limited: boolean;
  error_code: VerificationSessionError | null;
  status: VerificationStripeStatus | null;
}

export type VerificationSteps = Partial<Record<VerificationStep, VerificationStepData>>;

const { Address, Document, IdNumber, Phone } = VerificationStep;

export class VerificationConfig {
  static readonly VERIFICATION_DEFAULT_STEPS: readonly IdentityStep[] = [Document, Address, Phone];
  static readonly VERIFICATION_USA_STEPS: readonly IdentityStep[] = [Document, Address, IdNumber, Phone];
}

const { ConsentDeclined, CountryNotSupported, DeviceNotSupported } = VerificationSessionError;

/** After these, another attempt makes no sense: the user goes on without the step. */
const exceptions: Partial<Record<VerificationStep, readonly VerificationSessionError[]>> = {
  [Document]: [ConsentDeclined, CountryNotSupported, DeviceNotSupported],
  [Address]: [ConsentDeclined],
  [IdNumber]: [ConsentDeclined],
};

export const isException = (step: VerificationStep, code: VerificationSessionError | null | undefined): boolean =>
  !!code && !!exceptions[step]?.includes(code);

/** Nothing is left to do there: whoever couldn't prove it goes on, and staff will judge by the rest. */
export const isSettled = (step: VerificationStep, data: VerificationStepData | undefined): boolean =>
  !!data && (data.is_ready || data.is_limited || isException(step, data.error_code));
