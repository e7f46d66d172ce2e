/*
 * Answers for one tenant whether insurance and signature are settled, and which wizard flow
 * completes the move-in.
 */
import { RentalWizardFlow } from '@app/features/insurance/api/rental-wizard';
import type { LeaseRoommate } from './lease';

type Roommate = Pick<LeaseRoommate, 'is_insurance_required' | 'is_signature_required' | 'meta'>;

/** What a tenant has done of all that the landlord has asked for. */
export class LeaseMoveInHelper {
  /**
   * What isn't required counts as done; a required one with its flag missing from `meta` doesn't.
   */
  static readonly hasProvidedInsurance = ({ is_insurance_required, meta }: Roommate) => !is_insurance_required || !!meta.has_insurance;
  static readonly hasSignedAgreement = ({ is_signature_required, meta }: Roommate) => !is_signature_required || !!meta.was_signed;

  /**
   * Without a tenant insurance is optional.
   */
  static readonly getCompleteMoveInWizardFlow = (roommate: Pick<Roommate, 'is_insurance_required'> | undefined) =>
    roommate?.is_insurance_required ? RentalWizardFlow.InsuranceRequired : RentalWizardFlow.InsuranceOptional;
}
