/*
 * Keeps what a tenant looks for, and decides whether landlords may see it. Changes are laid over
 * the saved row and judged as a whole before they are stored. Switching the search on also dates
 * the tenant's renter profile, whose id forms the public address. Other features ask here for a
 * wish or its address and get nothing while it is switched off or the account rests.
 */
import { Bathrooms, Bedrooms, UnitType } from '@app/features/properties/api/unit-terms';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { type Sent, allOptional, choice, list, nullable, number, numbersOf, text, yesNo } from '../../core/fields';
import type { Row, Rows } from '../../core/store';
import { isResting } from '../../core/user';
import { publicProfileOf, renterProfiles } from '../renter-profiles/renter-profiles';
import { siteUrl } from '../websites/site-address';

const line = nullable(text(200));
const bedrooms = nullable(choice(numbersOf(Bedrooms)));
const bathrooms = nullable(choice(numbersOf(Bathrooms)));
/**
 * From 0 to 10,000,000. Null takes a limit away.
 */
const price = nullable(number(0, 1e7));
/** In square feet. */
const size = nullable(number(0, 1e6));

/**
 * Every field may be left out, and only those sent are changed. The lower and upper limits are
 * each checked alone and not against one another.
 */
const fields = allOptional({
  address: line,
  street_address: line,
  city: line,
  state: line,
  zip: line,
  country: line,
  county: line,
  viewport_coordinates: nullable(list(number(-180, 180))),
  rentals: list(choice(numbersOf(UnitType))),
  pets_allowed: nullable(yesNo),
  min_bedrooms: bedrooms,
  max_bedrooms: bedrooms,
  min_bathrooms: bathrooms,
  max_bathrooms: bathrooms,
  min_price: price,
  max_price: price,
  min_size: size,
  max_size: size,
  is_enabled: yesNo,
});

/** What a tenant looks for. Each holds the fields that were saved so far. */
export type SearchPreferences = Row & { readonly userId: number } & Sent<typeof fields>;

/**
 * One row per user, which the route below adds on the first save.
 */
export const searchPreferences = table<SearchPreferences>('search_preferences');

/** For as long as the renter likes, and the account is open. */
export const isPublic = ({ is_enabled, userId }: SearchPreferences, store: Rows): boolean => !!is_enabled && !isResting(userId, store);

/** What a renter lets landlords know. */
export const publicWishOf = ({ store }: Pick<Call, 'store'>, userId: number | null | undefined): SearchPreferences | undefined =>
  store.by(searchPreferences, 'userId', userId).find((wish) => isPublic(wish, store));

/** Where landlords find it. */
export function publicProfileUrl(call: Call, userId: number | null | undefined): string | null {
  // Goes through publicWishOf, so the address appears and disappears together with the wish
  // itself.
  const wish = publicWishOf(call, userId);
  return wish ? `${siteUrl(call, 'www')}/renters/${publicProfileOf(call, wish.userId).id}` : null;
}

function preferencesOf(call: Call): object {
  const { me, store } = call;
  // Without a saved row the empty object stands in, and the answer holds nothing but public_url,
  // which is null then.
  const [{ id: _id, userId: _userId, ...saved } = {} as SearchPreferences] = store.by(searchPreferences, 'userId', me.id);
  return { ...saved, public_url: publicProfileUrl(call, me.id) };
}

export const searchPreferenceRoutes = routes((api) => {
  api.get('/tenant/rentals/nestora', preferencesOf);

  api.patch('/tenant/nestora', (call) => {
    const sent = call.body(fields);
    const [saved] = call.store.by(searchPreferences, 'userId', call.me.id);
    // Judged on the outcome and not on what was sent. An address saved earlier is enough to switch
    // on, and clearing the address of a search that is on is refused just as well.
    const { is_enabled, address } = { ...saved, ...sent };
    if (is_enabled && !address) throw invalid({ address: 'Required field' });
    if (saved) call.store.change(searchPreferences, saved.id, sent);
    else call.store.add(searchPreferences, { userId: call.me.id, ...sent });
    // Only the step from off to on sets the date, and a later save with is_enabled still true
    // keeps it. This relies on saved holding the values from before the change above.
    if (sent.is_enabled && !saved?.is_enabled) {
      call.store.change(renterProfiles, publicProfileOf(call, call.me.id).id, { activated_at: call.now });
    }
    // Read again from the store, so public_url already fits the new state.
    return preferencesOf(call);
  });
});
