import type { ListChanges } from '@app/core/http/list-changes';
import type { UserClient } from '@app/features/contacts/contact/api/user-client';
import type { HomeRecord } from './home-records';

export enum FeeType {
  Percent = 'percent',
  Fixed = 'fixed',
}

export interface Fee {
  amount_type: FeeType;
  /** Nothing while the fee has never been charged. */
  amount: number | null;
}

export interface ManagementFee extends Fee {
  activate: boolean;
}

export interface PropertyOwner {
  id: number;
  owner_id: number;
  /** In percent. */
  ownership: number;
  user: Pick<UserClient, 'id' | 'name' | 'email' | 'phone' | 'relation_id' | 'avatar'>;
}

/** To whom a managed property belongs, what they get, and what they pay. */
export interface PropertyOwnership {
  owners: PropertyOwner[];
  owner_notes: string | null;
  is_net_distribution: boolean;
  netDistributionRecurring: { day: number } | null;
  /** Kept back: for each unit, or for the whole of a single-unit property. */
  reserve_amount: number | null;
  is_flat_distribution: boolean;
  flatDistributionRecurring: { amount: number; day: number; start_date: string; end_date: string | null } | null;
  ownerSettings: {
    id: number;
    management_fee_settings: { from_first_rent: ManagementFee; from_going_rent: ManagementFee };
    is_renewal_fee_enabled: boolean;
    renewal_fee_settings: Fee | null;
    is_service_fee_enabled: boolean;
    service_fee_settings: Fee | null;
  } | null;
}

/** What a form sends. */
export interface OwnershipChanges {
  owners?: readonly object[] | ListChanges;
  owner_notes?: string;
  is_flat_distribution?: boolean;
  flat_distribution_recurring?: { amount: number | null; day: number | null; start_date: string | null };
  is_net_distribution?: boolean;
  net_distribution_recurring?: { day: number | null };
  reserve_amount?: number | null;
  owner_settings?: object;
}

/** Who brings water or power to a building, and what that costs in a month. */
export interface UtilityProvider extends HomeRecord {
  professional: Pick<UserClient, 'id' | 'name' | 'email' | 'website' | 'phone'>;
  utility_category_id: number;
  amount: number | null;
}
