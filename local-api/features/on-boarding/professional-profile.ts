import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import type { Call } from '../../core/call';
import { routes, table } from '../../core/feature';
import { allOptional, choice, list, nullable, numbersOf, text, whole, yesNo } from '../../core/fields';
import { merge } from '../../core/merge';
import type { Row } from '../../core/store';
import { mayDelete } from '../account-settings/profiles';
import { demandFreeSubdomain } from '../accounts/subdomains';
import { users } from '../accounts/users';

/** What a service pro offers, and tells customers. Each holds the fields that were saved so far. */
interface ProfessionalProfile extends Row {
  userId: number;
  subdomain?: string | null;
  /** Since when everybody sees it. */
  activated_at?: string;
}

export const professionalProfiles = table<ProfessionalProfile>('professional_profile');

const line = nullable(text(200));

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
});

function professionalProfile(call: Call): object {
  const { me, store } = call;
  const [{ id: _id, userId: _userId, activated_at: _since, ...saved } = {} as ProfessionalProfile] = store.by(
    professionalProfiles,
    'userId',
    me.id,
  );
  const { firstName, lastName, company, phone, email } = store.find(users, me.id)!;
  return { company, phone, email, ...saved, firstName, lastName, meta: { rules: { canDelete: mayDelete(call, call.me) } } };
}

export const professionalProfileRoutes = routes((api) => {
  api.get('/professional/profile', professionalProfile);

  api.patch('/professional/profile', (call) => {
    const { store } = call;
    const { firstName, lastName, ...sent } = call.body(fields);
    const me = store.change(users, call.me.id, { ...(firstName && { firstName }), ...(lastName && { lastName }) });
    if (sent.subdomain) {
      demandFreeSubdomain(call, sent.subdomain);
      // With its address, the public page is there.
      const settings = merge(me.settings, { website: { is_inited: true, was_active: true } });
      store.change(users, me.id, { subdomain: sent.subdomain, settings });
    }
    const [saved] = store.by(professionalProfiles, 'userId', me.id);
    const changes = { ...sent, ...(sent.subdomain && { activated_at: call.now }) };
    if (saved) store.change(professionalProfiles, saved.id, changes);
    else store.add(professionalProfiles, { userId: me.id, ...changes });
    return professionalProfile(call);
  });
});
