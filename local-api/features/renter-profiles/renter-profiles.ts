import type { Call } from '../../core/call';
import { seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';

/** What a renter shows to landlords. */
export interface RenterProfile extends Row {
  userId: number;
  /** Since when landlords see it. */
  activated_at?: string;
}

export const renterProfiles = table<RenterProfile>('user_renter_profile');

/** Everybody has one, once it is asked for. */
export const publicProfileOf = ({ store }: Pick<Call, 'store'>, userId: number): RenterProfile =>
  store.by(renterProfiles, 'userId', userId)[0] ?? store.add(renterProfiles, { userId });

export const renterProfileSeeds = seeds(renterProfiles, () => [{ id: 1, userId: 4 }]);
