import type { User } from '@app/core/user/user';
import { ProvettaStatusHelper } from '@app/features/verification/provetta/api/provetta-status.helper';
import type { MaintenanceBid } from './maintenance-bid';

/** How ready a service pro is to bid, named after what is missing. */
export enum MaintenanceBidDataState {
  VerifiedBusiness = 'verified-business',
  ProvettaBusiness = 'provetta-business',
  Business = 'business',
  Verified = 'verified',
  Provetta = 'provetta',
  Ready = 'ready',
}

/** What a service pro has done with a job. */
export enum MaintenanceBidCardStatus {
  New = 'new',
  Viewed = 'viewed',
  Submitted = 'submitted',
}

/** The same for client and host. */
export class MaintenanceBidHelper {
  static getDataState({ provetta, settings, verification }: Pick<User, 'provetta' | 'settings' | 'verification'>): MaintenanceBidDataState {
    const { Business, Provetta, ProvettaBusiness, Ready, Verified, VerifiedBusiness } = MaintenanceBidDataState;
    const hasProfile = !!settings?.website?.is_inited;
    if (!verification?.verified_at) return hasProfile ? Verified : VerifiedBusiness;
    if (!ProvettaStatusHelper.isVerified(provetta?.status)) return hasProfile ? Provetta : ProvettaBusiness;
    return hasProfile ? Ready : Business;
  }

  static getStatus({ meta: { has_bid_request, is_viewed } }: Pick<MaintenanceBid, 'meta'>): MaintenanceBidCardStatus {
    if (has_bid_request) return MaintenanceBidCardStatus.Submitted;
    return is_viewed ? MaintenanceBidCardStatus.Viewed : MaintenanceBidCardStatus.New;
  }
}
