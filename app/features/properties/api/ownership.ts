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

type Recurring<Values> = { [Key in keyof Values]: Values[Key] | null } | null | undefined;

type OwnerSettings = Omit<NonNullable<PropertyOwnership['ownerSettings']>, 'id'> & { id?: number };

/** What a form sends. Older hosts read the owner settings under another name. */
export interface OwnershipChanges {
  id: number;
  owners: { owner_id: number | null; ownership: number | null; user?: PropertyOwner['user'] }[];
  is_assign_owners: boolean;
  owner_notes: string;
  is_flat_distribution: boolean;
  flatDistributionRecurring: Recurring<{ amount: number; day: number; start_date: string }>;
  is_net_distribution: boolean;
  netDistributionRecurring: Recurring<{ day: number }>;
  reserve_amount?: number | null;
  ownerSettings: OwnerSettings;
  owner_settings: OwnerSettings;
}

/** Who brings water or power to a building, and what that costs in a month. */
export interface UtilityProvider extends HomeRecord {
  professional: Pick<UserClient, 'id' | 'name' | 'email' | 'website' | 'phone'>;
  utility_category_id: number;
  amount: number | null;
}
