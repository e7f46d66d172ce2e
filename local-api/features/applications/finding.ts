import { ApplicationType } from '@app/features/applications/api/application';
import type { Call } from '../../core/call';
import { extend } from '../../core/feature';
import { containing, onDemand } from '../../core/rules';
import type { Row } from '../../core/store';
import { clients } from '../contacts/clients';
import { units } from '../properties/properties';
import { othersOf } from './applicants';
import { type ApplicationRow, applications, standsAlone } from './applications';
import { profileOf } from './profiles';

/** As lists show it: all who would live there. */
function textsOf(application: ApplicationRow, call: Call): (string | null)[] {
  const own = profileOf(application, call);
  const others = othersOf(application, call).map((other) => profileOf(other, call));
  return [...[own, ...others].map(({ name }) => [name.first, name.last].filter(Boolean).join(' ')), own.email];
}

/** Whoever is known by an account or an address. */
function isOfContact({ user_id, ...application }: ApplicationRow, asked: unknown, call: Call): boolean {
  const contact = call.seen(clients, Number(asked));
  if (!contact) return false;
  if (contact.relation_id) return contact.relation_id === user_id;
  const email = profileOf(application, call).email?.toLowerCase();
  return !!email && contact.email?.toLowerCase() === email;
}

export const whatLandlordsSeek = extend(applications, {
  filters: {
    search: containing(textsOf),
    application_type: ({ user_id }, asked) => asked === (user_id ? ApplicationType.Renter : ApplicationType.Landlord),
    contact_id: isOfContact,
  },
});

const ofUnit = ({ id }: Row, call: Call): number =>
  call.rows(applications, call.countFilter('applications'), call.store.by(applications, 'unit_id', id).filter(standsAlone)).length;

export const applicationsOfUnit = extend(units, {
  relations: { meta: { of: 'unit_meta', attributes: { applications_count: onDemand('applications', ofUnit) } } },
});
