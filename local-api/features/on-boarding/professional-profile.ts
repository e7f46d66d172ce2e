/*
 * Keeps what service pros tell customers and whether their public page is open. The data lies in
 * two places: names, subdomain, zip codes and page settings on the account, the rest in a profile
 * row that is made on the first save. Reading lays the row over the account, and saving splits the
 * sent fields between the two. Opening or closing the page touches both, and then tells the team.
 */
import { UserRole } from '@app/core/user/user-role';
import { BusinessProfileConfig } from '@app/features/business-profile/api/business-profile-config';
import type { ProfessionalProfile as SavedProfile } from '@app/features/business-profile/api/professional-profile';
import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { allOptional, choice, list, nullable, numbersOf, text, whole, yesNo } from '../../core/fields';
import { merge } from '../../core/merge';
import type { Row } from '../../core/store';
import { mayDelete } from '../account-settings/profiles';
import { demandFreeSubdomain } from '../accounts/subdomains';
import { type Account, tellTeam, users } from '../accounts/users';
import { judged } from '../contacts/contact-fields';
import { fileSent, rowFiles } from '../files/row-files';

/** The account has some of them, and rows hold the others in their own way. */
type Elsewhere = 'avatar' | 'firstName' | 'lastName' | 'subcategories' | 'subdomain' | 'zip_codes';

/** What a service pro offers, and tells customers. Each holds the fields that were saved so far. */
export interface ProfessionalProfile extends Row, Omit<SavedProfile, Elsewhere> {
  /**
   * May be null or missing, as a profile can be saved before any are chosen.
   */
  subcategories?: readonly number[] | null;
  userId: number;
  /** Since when everybody sees it. */
  activated_at?: string;
}

export const professionalProfiles = table<ProfessionalProfile>('professional_profile');

/**
 * For fields of one line. Null is accepted and clears what was saved.
 */
const line = nullable(text(200));

/**
 * Every field may be left out, so a page can save just the part it shows. What is not sent stays
 * as it was.
 */
const fields = allOptional({
  firstName: text(32, 2),
  lastName: text(32, 2),
  category: nullable(choice(numbersOf(ProfessionalCategory))),
  subcategories: list(whole(1, 999)),
  other_text: nullable(text(127)),
  description: nullable(text(1000)),
  company: line,
  phone: nullable(text(30)),
  email: nullable(text(254)),
  address: line,
  city: line,
  state: line,
  zip: line,
  country: line,
  place_id: line,
  formatted_address: line,
  show_short_address: yesNo,
  subdomain: nullable(text(63, 2)),
  avatar: fileSent,
});

export const profilePictures = rowFiles(professionalProfiles.type);

/**
 * There is at most one row per user, because keep adds one only when this finds none.
 */
export const profileOf = ({ store }: Pick<Call, 'store'>, userId: number): ProfessionalProfile | undefined =>
  store.by(professionalProfiles, 'userId', userId)[0];

/**
 * Changes the row of the person who asks, or makes it on their first save. Returns the stored row
 * either way, so the caller has an id to hang pictures on.
 */
const keep = (call: Call, changes: Partial<ProfessionalProfile>): ProfessionalProfile => {
  const saved = profileOf(call, call.me.id);
  return saved
    ? call.store.change(professionalProfiles, saved.id, changes)
    : call.store.add(professionalProfiles, { userId: call.me.id, ...changes });
};

/** What a service pro tells customers. Until they say otherwise, they are reached as here. */
export function toldProfile(call: Call, user: Account) {
  const profile = profileOf(call, user.id);
  // The ids and the date of opening are taken off, so they do not slip into the answer with the
  // rest.
  const { id: _id, userId: _userId, activated_at: _since, ...saved } = profile ?? ({} as ProfessionalProfile);
  const { firstName, lastName, company, phone, email, subdomain = null, zip_codes = [] } = user;
  const avatar = profile ? profilePictures.one('avatar').made(profile, call) : null;
  // The order decides. Company, phone and email of the account come first and give way to saved
  // ones, even to a saved null. Names, subdomain and zip codes come after and are always those of
  // the account.
  return { company, phone, email, ...saved, firstName, lastName, subdomain, zip_codes, avatar };
}

const professionalProfile = (call: Call): object => ({
  ...toldProfile(call, call.store.find(users, call.me.id)!),
  meta: { rules: { canDelete: mayDelete(call, call.me) } },
});

/** Only its owner opens the public page. */
function show(call: Call, is_inited: boolean): void {
  const me = call.store.find(users, call.me.id)!;
  // The page is reached by its subdomain, so it cannot open without one. Closing needs none.
  if (is_inited && !me.subdomain) throw invalid({}, 'Choose the address of your page first.');
  // Opening adds was_active: true. Closing sends only is_inited: false and does not mention
  // was_active, so the merge has nothing to overwrite it with.
  const settings = merge(me.settings, { website: { is_inited, ...(is_inited && { was_active: true }) } });
  call.store.change(users, me.id, { settings });
  // Each opening sets the date anew, and closing leaves it in place, so the date alone does not
  // tell that the page is open.
  if (is_inited) keep(call, { activated_at: call.now });
  tellTeam(call, me.id);
}

/**
 * Text and not a number, so a leading zero survives: '02134' passes, '2134' does not.
 */
const zipCode = judged(5, 'Must have five digits.', (code) => /^\d{5}$/.test(code));

export const professionalProfileRoutes = routes((api) => {
  const access = { roles: [UserRole.Professional] };
  api.get('/professional/profile', professionalProfile);

  api.patch('/professional/profile', (call) => {
    // Whatever is left in sent goes into the profile row, so a new field that belongs to the
    // account has to be taken out here.
    const { avatar, firstName, lastName, subdomain, ...sent } = call.body(fields);
    // Comes before the first write, so a name that is taken leaves account and profile untouched.
    if (subdomain) demandFreeSubdomain(call, subdomain);
    // Empty values are skipped, so a subdomain sent as null is accepted but the old one stays.
    call.store.change(users, call.me.id, {
      ...(firstName && { firstName }),
      ...(lastName && { lastName }),
      ...(subdomain && { subdomain }),
    });
    // The inner keep runs first, since the picture needs the id of a row that may not exist
    // before.
    profilePictures.keep(call, keep(call, sent).id, { avatar });
    return professionalProfile(call);
  });

  api.post('/professional/profile/activation', access, (call) => show(call, true));
  api.delete('/professional/profile/activation', access, (call) => show(call, false));
  api.put('/professional/profile/zip_codes', access, (call) => {
    const { zip_codes } = call.body({ zip_codes: list(zipCode, BusinessProfileConfig.MAX_ZIP_ITEMS) });
    // Doubles are dropped and the first order is kept: 78704, 78702, 78704 is stored as 78704,
    // 78702. The limit above counts the list as it was sent.
    call.store.change(users, call.me.id, { zip_codes: [...new Set(zip_codes)] });
    tellTeam(call, call.me.id);
  });
});
