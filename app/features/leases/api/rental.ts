import type { ActionRuleResult } from '@app/features/payments/api/action-rule';
import type { Autopay } from '@app/features/rentals/api/autopay';
import type { LeaseViewDeposit, LeaseViewRecurring } from './lease-write';
import type { ContactTotal } from '@app/features/contacts/contact/api/user-client';
import type { PropertyType } from '@app/features/properties/api/property-terms';
import type { GeoAddress } from '@app/ui/forms/address/address-formatter';

/** A home that is let to the signed-in tenant, by a lease that is shared with them. */
export interface Rental {
  /** Of the unit. */
  id: number;
  name: string;
  property_id: number;
  property: { name: string; type: PropertyType; address: GeoAddress };
}

/** What the signed-in tenant owes to all their landlords, and what is held for them. */
export interface RentalBalance {
  balances: Record<'outstanding' | 'deposits' | 'credits', ContactTotal>;
}

/** The rent, or what else comes again and again, with what its tenant can do about it. */
export interface RentalRecurring extends LeaseViewRecurring {
  autopay: Autopay | null;
  can_setup_autopay: boolean;
  /** Nothing for what comes once. */
  can_post_next_invoice: ActionRuleResult | null;
}

/** What a lease costs the signed-in tenant: of what everybody pays by themselves, their own share. */
export interface RentalTransactions {
  rent: RentalRecurring | null;
  additional: RentalRecurring[];
  deposits: LeaseViewDeposit[];
}
