import { DwellingType } from '@app/features/insurance/api/insurance-terms';
import { InsuranceHelper } from '@app/features/insurance/api/insurance.helper';
import { Country } from '@app/core/model/country';
import { usStateI18n } from '@app/ui/forms/options/us-state.options';
import type { LeaseInsuranceDetails, LeaseLossPayee, LeaseRoommate } from '../../api/lease';

/** What the tenants of a lease owe their landlord. */
export enum LeaseInsuranceStatus {
  Pending = 'pending',
  Active = 'active',
}

/** Policies have no room for more. */
export const LOSS_PAYEE_LIMIT = 50;

export type LossPayeeErrors = Partial<Record<keyof LeaseLossPayee, string[]>>;

/** As much of a lease as these rules need: of a stored one, or of one in a form. */
export interface InsuredLease {
  insurance_details?: Partial<LeaseInsuranceDetails> | null;
}

type Details = Partial<LeaseInsuranceDetails> | null | undefined;
type InsuredRoommate = Pick<LeaseRoommate, 'is_insurance_required' | 'meta'>;

export class LeaseInsuranceHelper {
  /** Nothing when nobody has to be insured. */
  static getInsuranceStatus(roommates: readonly InsuredRoommate[] = []): LeaseInsuranceStatus | null {
    const required = roommates.filter((roommate) => roommate.is_insurance_required);
    if (!required.length) return null;
    return required.every(({ meta }) => meta.has_insurance) ? LeaseInsuranceStatus.Active : LeaseInsuranceStatus.Pending;
  }

  static readonly isMobileHome = (details: Details): boolean => details?.isMobileHome ?? false;

  /** The insurer knows enough about the home. */
  static hasPropertyInsurance(details: Details): boolean {
    if (InsuranceHelper.hasConstructionType(details?.lossPayee?.state)) return details?.constructionTypeMasonry != null;
    return details?.dwellingType !== DwellingType.SingleFamily || details.isMobileHome != null;
  }

  /** The first thing that policies can't name so, by its field. */
  static getInsuranceLossPayeeError(payee: Partial<LeaseLossPayee> | null | undefined): LossPayeeErrors | undefined {
    if (!payee) return undefined;
    const { name, address1, city, state, zip, country } = payee;
    const tooLong = [$localize`May not be greater than ${LOSS_PAYEE_LIMIT}:limit: characters.`];
    if ((name ?? '').length > LOSS_PAYEE_LIMIT) return { name: tooLong };
    if ((address1 ?? '').length > LOSS_PAYEE_LIMIT) return { address1: tooLong };
    if (!city || !state || !zip || !country) return { address1: [$localize`Wrong address (required city, state, zip, country)`] };
    if (country !== (Country.USA as string) || !(state in usStateI18n)) {
      return { address1: [$localize`Address is not valid. Only US address allowed.`] };
    }
    return undefined;
  }
}
