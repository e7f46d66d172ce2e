import type { ApplicantRecord } from '@app/features/applications/api/application';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { dependents, extend } from '../../core/feature';
import type { Row } from '../../core/store';
import { tenantIdOf } from './address-book';
import { type ApplicationRow, applications, mayChange, standsAlone } from './applications';
import { may } from './deciding';
import { applicationInvitations } from './invitations';
import { avatarOf, incomeOf, profileOf } from './profiles';

/** All others who apply together with somebody, or will live with them. The one who has added them comes first. */
export function othersOf({ id, root_id }: ApplicationRow, { store }: Call): ApplicationRow[] {
  const root = root_id ?? id;
  return [store.find(applications, root) ?? [], store.by(applications, 'root_id', root)].flat().filter((other) => other.id !== id);
}

/** Whether somebody may be taken out by whoever asks. */
export const isAdded = ({ root_id }: ApplicationRow, call: Call): boolean => {
  const root = call.seen(applications, root_id);
  return !!root && mayChange(root, call);
};

/** Nobody but the landlord reads what another one has filled in. */
export function tellApplicant(application: ApplicationRow, call: Call): Row & Frozen<ApplicantRecord['attributes']> {
  const { id, root_id, status, send_invitation, relation, user_id } = application;
  const { birthday, email, name, phone, ...profile } = profileOf(application, call);
  const [invitation] = call.store.by(applicationInvitations, 'application_id', id);
  const [isOpen, isOwn] = [call.sees(applications, application), isAdded(application, call)];
  // Of the application that they were added to. What stands there can be read for as long as it can.
  const isTold = isOpen || !!call.seen(applications, root_id);
  const seen = isOpen
    ? { birthday, email, phone, avatar: avatarOf(profile, call), income: incomeOf(profile.id, call.store) }
    : { birthday: null, email: (isTold && invitation?.email) || null, phone: null, avatar: null, income: null };
  return {
    id,
    root_id,
    status,
    send_invitation,
    relation: isTold ? relation : null,
    profile: { id: profile.id, name, ...seen },
    landlordTenant: tenantIdOf(application, call),
    invitation: invitation && !invitation.userId ? { id: invitation.id, rules: { cancel: { allowed: isOwn } } } : null,
    rules: {
      unlink_applicant: { allowed: isOwn && !!user_id },
      view: { allowed: isOpen && standsAlone(application) },
      approve: { allowed: may('approve', application, call) },
      move_in: { allowed: may('move_in', application, call) },
    },
  };
}

export const withApplicants = extend(applications, {
  relations: {
    applicants: {
      of: 'application_applicant',
      made: (application, call) => othersOf(application, call).map((other) => tellApplicant(other, call)),
    },
  },
});

/** Who has an application of their own keeps it when the first one goes. */
export const addedOnes = dependents({
  of: applications.type,
  table: applications,
  key: 'root_id',
  isStaying: (added) => !!(added as ApplicationRow).user_id,
});
