/*
 * Adds the filters by which applications are searched and narrowed down, and gives units a count
 * of their applications. The search works on texts gathered from the profiles of everybody on an
 * application, so a row can be found by the name of somebody added to it.
 */
import { ApplicationType } from '@app/features/applications/api/application';
import type { Call } from '../../core/call';
import { extend } from '../../core/feature';
import { containing, onDemand } from '../../core/rules';
import type { Row } from '../../core/store';
import { units } from '../properties/properties';
import { tenantIdOf } from './address-book';
import { othersOf } from './applicants';
import { type ApplicationRow, applications, standsAlone } from './applications';
import { profileOf } from './profiles';

/** As lists show it: all who would live there. */
function textsOf(application: ApplicationRow, call: Call): (string | null)[] {
  const own = profileOf(application, call);
  const others = othersOf(application, call).map((other) => profileOf(other, call));
  // Missing parts are dropped before joining, so Clara without a last name gives "Clara" with no
  // space after it. The email is taken from the application's own profile only, not from the
  // others.
  return [...[own, ...others].map(({ name }) => [name.first, name.last].filter(Boolean).join(' ')), own.email];
}

export const whatLandlordsSeek = extend(applications, {
  filters: {
    search: containing(textsOf),
    // The type isn't read from a field but follows from user_id: with a user it is Renter, without
    // one Landlord.
    application_type: ({ user_id }, asked) => asked === (user_id ? ApplicationType.Renter : ApplicationType.Landlord),
    contact_id: (application, asked, call) => String(tenantIdOf(application, call)) === String(asked),
  },
});

/**
 * Takes the unit's applications that stand alone and passes them through the caller's count
 * filter, so the number can differ between requests.
 */
const ofUnit = ({ id }: Row, call: Call): number =>
  call.rows(applications, call.countFilter('applications'), call.store.by(applications, 'unit_id', id).filter(standsAlone)).length;

export const applicationsOfUnit = extend(units, {
  relations: { meta: { of: 'unit_meta', attributes: { applications_count: onDemand('applications', ofUnit) } } },
});
