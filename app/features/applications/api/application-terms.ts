import type { Application } from './application';

/** Else the service's own terms hold alone. */
export const applicationIsHasCustomAgreement = ({ agreement }: Pick<Application, 'agreement'>): boolean => !!agreement;

export const applicationIsSignatureRequired = ({ signature_required }: Pick<Application, 'signature_required'>): boolean =>
  signature_required;

/** Whether the applicant still has to accept the terms: what was submitted was submitted under them. */
export const checkTermsFormGroup = ({ submitted_at }: Pick<Application, 'submitted_at'>): boolean => !submitted_at;
