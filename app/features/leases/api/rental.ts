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
