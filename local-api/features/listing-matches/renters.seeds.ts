/*
 * Seeds renters who look for a home, and the wishes they look with. Three users are made here, and
 * a fourth wish belongs to a user from elsewhere, so that user has to be seeded, too. Each wish
 * starts from the same open limits, takes a place, and then sets rooms, pets and price. A false
 * pets_allowed asks for nothing, just as null does; only true rules homes out.
 */
import { UserRole } from '@app/core/user/user-role';
import { Bedrooms } from '@app/features/properties/api/unit-terms';
import { seeds } from '../../core/feature';
import type { User } from '../../core/user';
import { newAccount } from '../accounts/new-account';
import { users } from '../accounts/users';
import { type SearchPreferences, searchPreferences } from '../on-boarding/search-preferences';

/**
 * The new users get 9600, 9601 and 9602 out of the ten ids reserved, and the wishes refer to them
 * by the same sums.
 */
const FIRST = 9600;
/**
 * A user id, as wishes belong to users; it is not the id of a contact.
 */
const ETHAN = 4;

const renters = [
  ['Camille', 'Durand'],
  ['Jonas', 'Weber'],
  ['Amina', 'Yusuf'],
] as const;

/**
 * Every renter is an account of their own, with the same number for id and accountId.
 */
export const lookingRenters = seeds(users, [FIRST, FIRST + 9], (seeded) =>
  renters.map(([firstName, lastName], index): User => ({
    ...newAccount,
    id: FIRST + index,
    accountId: FIRST + index,
    role: UserRole.Tenant,
    firstName,
    lastName,
    email: `${firstName}.${lastName}@mail.test`.toLowerCase(),
    created_at: seeded.time(-60),
  })),
);

/**
 * Null sets no limit. It is spread first in each wish, so what a wish names itself wins.
 */
const open = { min_bathrooms: null, max_bathrooms: null, min_size: null, max_size: null, is_enabled: true, viewport_coordinates: null };

/**
 * The full address is put together from the parts, so the two can't differ.
 */
const around = (street_address: string, city: string, state: string, zip: string, county: string) => ({
  street_address,
  city,
  state,
  zip,
  county,
  country: 'US',
  address: `${street_address}, ${city}, ${state} ${zip}`,
});

/** Ethan fits two homes of a manager and Camille one, Jonas one of a landlord, and Amina looks where nobody has any. */
export const wishSeeds = seeds(searchPreferences, (): SearchPreferences[] => [
  {
    ...open,
    ...around('12 Lake Street', 'Chicago', 'IL', '60607', 'Cook County'),
    id: 1,
    userId: ETHAN,
    rentals: [],
    pets_allowed: null,
    min_bedrooms: Bedrooms.Two,
    max_bedrooms: Bedrooms.Three,
    min_price: 1200,
    max_price: 2350,
  },
  {
    ...open,
    ...around('200 Congress Avenue', 'Austin', 'TX', '78701', 'Travis County'),
    id: 2,
    userId: FIRST,
    rentals: [],
    pets_allowed: true,
    min_bedrooms: Bedrooms.One,
    max_bedrooms: Bedrooms.Two,
    min_price: 0,
    max_price: 1700,
  },
  {
    ...open,
    ...around('88 Barton Springs Road', 'Austin', 'TX', '78704', 'Travis County'),
    id: 3,
    userId: FIRST + 1,
    rentals: [],
    pets_allowed: false,
    min_bedrooms: Bedrooms.Three,
    max_bedrooms: null,
    min_price: 0,
    max_price: 1500,
  },
  {
    ...open,
    ...around('5 Larimer Street', 'Denver', 'CO', '80202', 'Denver County'),
    id: 4,
    userId: FIRST + 2,
    rentals: [],
    pets_allowed: false,
    min_bedrooms: null,
    max_bedrooms: null,
    min_price: 0,
    max_price: null,
  },
]);
